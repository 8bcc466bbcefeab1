/*
 * Ends the account menu with a responsible gaming button and the disclaimer for the player's
 * region. The disclaimer is told whether that region has the banner as well: its context is 'rest'
 * with one and 'footer' without.
 */
import { rgIconConfig } from '@varantis/global-header';
import { ResponsibleGamingDisclaimer } from '@varantis/responsible-gaming/footers/disclaimer';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';
import { hasResponsibleGamingBanner } from './injectResponsibleGamingBanner';

interface AccountFooterProps {
  regionCode: string;
  onRGIconPress: () => void;
}

/** What the law wants to be said below the account. */
export function AccountFooter({ regionCode, onRGIconPress }: AccountFooterProps) {
  // A code without an entry of its own gets the default icon, so the footer can be drawn before
  // the jurisdiction is known.
  const icon = rgIconConfig.jurisdictions[regionCode] ?? rgIconConfig.default;
  return (
    <View className="pt-lg">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Responsible Gaming help"
        className="size-[44px] items-center justify-center self-center"
        onPress={onRGIconPress}
      >
        <Icon name={icon} size={32} color="fg-moderate" decorative />
      </Pressable>
      <ResponsibleGamingDisclaimer
        regionCode={regionCode}
        showBrandAndState
        context={hasResponsibleGamingBanner(regionCode) ? 'rest' : 'footer'}
      />
    </View>
  );
}
