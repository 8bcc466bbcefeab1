/*
 * Stands between the terms and the creation of the account where a player must first read about
 * limits. The sheet opens on a warning; its main button closes the sheet and starts the sign-up,
 * while "Learn more" swaps the content for contacts and links. A local flag decides which of the
 * two is shown. Leaving the sheet in another way, by "Cancel" or by dismissing it, closes it
 * without signing up.
 */
import { getResponsibleGamingUrl } from '@varantis/account-flow/support';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { OverlaySteps, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { ListRow } from '@varantis/ui/ListRow';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { getHelpContacts } from '../sheets/helpContacts';
import { useSignUp } from '../signUp/useSignUp';

/**
 * Each value serves twice, as the step in the form-flow events and as the location of clicks, so
 * views and clicks of one screen can be matched.
 */
const WARNING = OverlaySteps.GAME_RESPONSIBLY;
const HELP = OverlaySteps.GAME_RESPONSIBLY_HELP;
/**
 * Prefix of the test IDs on both screens. Tests that look elements up by ID depend on it.
 */
const id = 'registration-rg';

function Warning({ onLearnMore }: { onLearnMore: () => void }) {
  const signUp = useSignUp();
  return (
    <View className="w-full gap-md pb-sm">
      <Icon name="icon_ui_warning" size="3xl" color="status-alert" decorative />
      <Heading size="lg-bold" role="heading" aria-level={2} className="text-center" testID={`${id}-warning-title`}>
        Please Game Responsibly
      </Heading>
      <Body size="md">For the purposes of responsible gaming, our app allows you to set limits on your activity.</Body>
      <Body size="md">
        If you are interested in implementing responsible gaming limits such as deposit, loss, and time limits, as well
        as cooling off periods or self-exclusion from online gaming, please look for the responsible gaming logo or the
        responsible gaming page for additional information.
      </Body>
      <Body size="md">
        <Link inline size="md-bold" testID={`${id}-warning-learn-more`} onPress={onLearnMore}>
          Learn more
        </Link>{' '}
        about responsible gaming options.
      </Body>
      <Button
        fluid
        text="Got It"
        testID={`${id}-warning-continue-cta`}
        onPress={() => {
          // The click is tracked and the sheet closed before the sign-up starts. The sign-up isn't
          // awaited, so the sheet doesn't stay open for its outcome.
          trackCTAClick({ ctaText: 'got it', location: WARNING });
          flowActions.closeOverlay();
          void signUp();
        }}
      />
    </View>
  );
}

function Help() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The contacts depend on the jurisdiction. Texting isn't offered in each of them, and its row is
  // left out when there is no such entry.
  const { phone, text, website } = getHelpContacts(jurisdictionCode);
  const commitment = 'Commitment to Responsible Gaming';
  // Labels are lowercased for analytics, so "Commitment to Responsible Gaming" is sent as
  // "commitment to responsible gaming". The labels on screen keep their capitals.
  const track = (label: string) => trackCTAClick({ ctaText: label.toLowerCase(), location: HELP });
  return (
    <View className="w-full pb-sm">
      <Heading size="xl-bold" role="heading" aria-level={2}>
        Need help?
      </Heading>
      <Body size="md" color="fg-moderate" className="mb-sm">
        Let us help you gamble responsibly
      </Body>
      <ListRow
        label={phone.label}
        testID={`${id}-help-phone`}
        icon={{ name: 'icon_ui_phone', size: 16 }}
        onPress={() => void openUrl(phone.link)}
      />
      {text ? (
        <View className="min-h-[52px] flex-row items-center gap-sm border-b border-fg-minimal">
          <Body size="md-bold" className="flex-1">
            {text.label}
          </Body>
          <Icon name="icon_ui_chat" size={16} decorative />
        </View>
      ) : null}
      <ListRow
        label={commitment}
        testID={`${id}-help-responsible-gaming`}
        icon={{ name: 'icon_ui_launch', size: 16 }}
        onPress={() => {
          // Tracked before the link opens, as opening it may take the player out of the app. The
          // website row below keeps the same order.
          track(commitment);
          openSupportLink(getResponsibleGamingUrl(jurisdictionCode));
        }}
      />
      <ListRow
        label={website.label}
        testID={`${id}-help-website`}
        icon={{ name: 'icon_ui_launch', size: 16 }}
        showDivider={false}
        onPress={() => {
          track(website.label);
          void openUrl(website.link);
        }}
      />
      <Button
        fluid
        size="sm"
        type="minimal"
        text="Cancel"
        testID={`${id}-help-cancel`}
        onPress={() => {
          track('cancel');
          // Closes the whole sheet and doesn't lead back to the warning. To sign up, the player
          // has to confirm the terms again.
          flowActions.closeOverlay();
        }}
      />
    </View>
  );
}

/** How players can limit themselves. Its "Got It" opens the account. */
export function ResponsibleGamingOverlay() {
  // Starts on the warning each time the sheet is mounted. Nothing here sets it back to false, so
  // the help screen is left by closing.
  const [isHelp, setIsHelp] = useState(false);
  // Reports the warning alone. The help screen is a change of content within the same sheet, so
  // its view is reported by the press that opens it.
  useImpression(() => trackFormFlow({ currentStep: WARNING }));
  return (
    <SheetOverlay
      open
      showClose={false}
      textAlign="left"
      accessibilityLabel={isHelp ? 'Need help?' : 'Please Game Responsibly'}
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
    >
      {isHelp ? (
        <Help />
      ) : (
        <Warning
          onLearnMore={() => {
            // The click belongs to the warning and the step after it to the help screen, so both
            // are sent before the content changes.
            trackCTAClick({ ctaText: 'learn more', location: WARNING });
            trackFormFlow({ currentStep: HELP });
            setIsHelp(true);
          }}
        />
      )}
    </SheetOverlay>
  );
}
