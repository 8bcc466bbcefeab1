/*
 * Shows a callout that offers the app until it is dismissed or pressed. That choice is local state
 * and isn't stored, so a new mount shows the callout again.
 */
import { generateOneLink } from '@varantis/identity/webExits';
import { openUrl } from '@varantis/platform';
import { Callout } from '@varantis/ui/Callout';
import { useVUITheme } from '@varantis/ui/theme';
import { useState } from 'react';
import { View } from 'react-native';

/**
 * Handles its own failure by logging it with the link, which is why the caller can leave the
 * promise unawaited.
 */
async function install() {
  const link = generateOneLink(undefined, { deep_link_value: 'registration', c: 'NAT_SBK', pid: 'national' });
  try {
    await openUrl(link, { browser: 'system' });
  } catch (error) {
    console.error('[InstallAndPlayBanner] Failed to open app link', link, error);
  }
}

/** Invites who visits in a browser to install the app. */
export function InstallAndPlayBanner() {
  const [isHidden, setIsHidden] = useState(false);
  const { mode } = useVUITheme();
  if (isHidden) return null;
  return (
    <View className="bg-bg-default p-xs">
      <Callout
        inline
        icon={mode === 'dark' ? 'brand_vrn_goblet_app_color_onDark' : 'brand_vrn_goblet_app_color_onLight'}
        title="Ready to Bet?"
        showDismiss
        onClose={() => setIsHidden(true)}
        primaryCta={{
          text: 'Install and Play',
          type: 'primary',
          fluid: true,
          onPress: () => {
            // Hidden before the link opens, so the banner stays away even when opening fails.
            setIsHidden(true);
            void install();
          },
        }}
      />
    </View>
  );
}
