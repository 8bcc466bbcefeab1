/*
 * Shows Ontario players what BetGuard is, who may enrol, and how to reach it by web or phone. SITE
 * and PHONE hold the two contacts, and each press goes through openExternalUrl, so nothing here
 * touches the player's own exclusion request. SelfExclusionView places it under the first step,
 * and only when the region code is 'on'.
 */
import { openExternalUrl } from '@varantis/account-flow/links';
import { helpline } from '@varantis/ui/Disclaimer';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { SELF_EXCLUSION_BRAND_LABEL } from './regions';

const SITE = { text: 'betguard.ca', url: 'https://betguard.ca/' };
/**
 * One helpline gives both forms of the number: display is the text on the link and in its label,
 * phone is what openExternalUrl opens.
 */
const PHONE = helpline('1-888-238-4827');

/** The province's own program, beside the operator's. */
export function BetGuardFooter() {
  const { mode } = useVUITheme();
  // Shared by the inline link and the logo, so both lead to the same address; the logo is
  // decorative, which is why its link needs a label.
  const openSite = () => openExternalUrl(SITE.url);
  return (
    <View className="mt-lg gap-md">
      <Body size="sm">
        {
          "BetGuard lets you opt out of all regulated online gambling in Ontario. It's your decision and it's both simple and secure."
        }
      </Body>
      <Body size="sm">
        {`BetGuard is available to those 19 or older. A player account is not required. Enrolling in BetGuard is separate from any self-exclusion you may have arranged directly with ${SELF_EXCLUSION_BRAND_LABEL}.`}
      </Body>
      <Body size="sm">
        {
          'BetGuard is a player support tool provided by iGaming Ontario, an agency of the Government of Ontario. If you have any questions, visit '
        }
        <Link
          inline
          size="sm"
          color="fg-primary"
          className="underline"
          accessibilityLabel={`Visit ${SITE.text}`}
          onPress={openSite}
        >
          {SITE.text}
        </Link>
        {' or call '}
        <Link
          inline
          size="sm"
          color="fg-primary"
          className="whitespace-nowrap underline"
          accessibilityLabel={`Call BetGuard at ${PHONE.display}`}
          onPress={() => openExternalUrl(PHONE.phone)}
        >
          {PHONE.display}
        </Link>
        {' (toll-free).'}
      </Body>
      <Link
        accessibilityLabel={`Visit ${SITE.text}`}
        className="mt-md min-w-11 items-center self-center"
        onPress={openSite}
      >
        <Icon name={`brand_betguard_color_${mode === 'dark' ? 'onDark' : 'onLight'}`} size="5xl" decorative />
      </Link>
    </View>
  );
}
