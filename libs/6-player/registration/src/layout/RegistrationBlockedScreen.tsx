/*
 * Tells a visitor that sign-up is closed for now and offers the ways home and to the login. It
 * takes no props and reads nothing of the form or the flow, so `RegistrationLayout` can return it
 * in place of the whole stack of steps. On desktop web the brand's panel stands beside the text,
 * with its default picture because it gets no children.
 */
import { useExitNavigation } from '@varantis/identity/exits';
import { DESKTOP_CONTENT_WIDTH, DESKTOP_FORM_WIDTH } from '@varantis/sign-up-journey/flow';
import { ResponsibleGamingFooter } from '@varantis/sign-up-journey/views';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useInsets } from '@varantis/ui/Layer';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { DesktopPanel } from './DesktopArea';

/** In place of the steps while nobody can open an account. */
export default function RegistrationBlockedScreen() {
  const { exit, login } = useExitNavigation();
  // Added to a fixed 24, so a top inset of 47 gives 71 and a screen without insets still keeps
  // some space.
  const { top, bottom } = useInsets();
  // Renders again when the window is resized, so the panel keeps the width that the form's column
  // leaves.
  const { width } = useWindowDimensions();
  const isDesktop = useIsDesktopWeb();
  // `grow` stretches the content to the height of the scroll view, which gives `justify-center`
  // room to centre in; on a low screen the content is taller and scrolls instead.
  return (
    <View className="flex-1 flex-row bg-bg-default">
      <ScrollView className="flex-1" contentContainerClassName="grow justify-center">
        <View
          className="w-full items-center gap-xl self-center px-lg"
          style={{ maxWidth: DESKTOP_FORM_WIDTH, paddingTop: top + 24, paddingBottom: bottom + 24 }}
        >
          <View className="size-24 items-center justify-center rounded-full bg-status-informational-minimal">
            <Icon name="icon_ui_gear" size={48} color="status-informational-strong" decorative />
          </View>
          <View className="gap-xs">
            <Heading size="2xl-bold" role="heading" aria-level={1} className="text-center">
              Sign-up is taking a break
            </Heading>
            <Body size="md" color="fg-moderate" className="text-center">
              We are working on it and will be back soon. If you have an account already, you can log in as usual.
            </Body>
          </View>
          <View className="w-full gap-sm">
            <Button fluid size="lg" text="Back to Home" testID="registration-blocked-home" onPress={exit} />
            <Button fluid size="lg" type="minimal" text="Log In" testID="registration-blocked-login" onPress={login} />
          </View>
          <ResponsibleGamingFooter />
        </View>
      </ScrollView>
      {isDesktop && (
        <DesktopPanel
          aria-hidden
          testID="registration-blocked-panel"
          style={{ width: width - DESKTOP_CONTENT_WIDTH }}
        />
      )}
    </View>
  );
}
