/*
 * Offers help to a player whose national id is already on an account, as three menus inside one
 * sheet. The overlay holds which menu is shown: the main menu moves on through the setter it is
 * handed, and Cancel in the recovery menu leads back. Rows share one component, which reports the
 * press under the step of their menu before it acts. Recovery leads to support routes and an FAQ,
 * the update menu opens addresses from the settings, and a mismatch opens the live chat.
 */
import { getHelpTopicUrl } from '@varantis/account-flow/support';
import { getSettings } from '@varantis/core-buildtime-config';
import { openSupportLink } from '@varantis/core-deeplinking';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { OverlaySteps, trackCTAClick, trackFormFlow } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import liveChatService from '@varantis/live-chat';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { ListRow } from '@varantis/ui/ListRow';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

/**
 * A new menu needs an entry in steps, which the Record type enforces, and a branch in the
 * overlay's markup, which nothing enforces.
 */
type Menu = 'main' | 'recover' | 'update';

/**
 * One name per menu, used both when the menu is shown and for the presses made in it.
 */
const steps: Record<Menu, string> = {
  main: OverlaySteps.NATIONAL_ID_SUPPORT,
  recover: OverlaySteps.NATIONAL_ID_RECOVERY,
  update: OverlaySteps.NATIONAL_ID_UPDATE,
};

interface MenuRowProps {
  /**
   * The menu the row stands in, not the one it leads to; it picks the step the press is reported
   * under.
   */
  menu: Menu;
  label: string;
  description?: string;
  iconName: string;
  /**
   * Only the ending: "recover" becomes "national-id-help-recover".
   */
  testID: string;
  isLast?: boolean;
  onPress: () => void;
}

const MenuRow = ({ menu, label, description, iconName, testID, isLast = false, onPress }: MenuRowProps) => (
  <ListRow
    label={label}
    testID={`national-id-help-${testID}`}
    icon={{ name: iconName, size: 16 }}
    showDivider={!isLast}
    onPress={() => {
      // The reported text is made from the label, "Log in FAQs" becoming "log in faqs", so
      // rewording a label changes the reports too. It is sent first because onPress may take the
      // player out of the sheet.
      trackCTAClick({ ctaText: label.toLowerCase(), location: steps[menu] });
      onPress();
    }}
  >
    <Body size="md-bold">{label}</Body>
    {description ? (
      <Body size="md" color="fg-moderate">
        {description}
      </Body>
    ) : null}
  </ListRow>
);

/**
 * Keeps no state of its own. Choosing another menu makes the overlay render that one in its place.
 */
function MainMenu({ setMenu }: { setMenu: (menu: Menu) => void }) {
  return (
    <>
      <Heading size="xl-bold" role="heading" aria-level={2}>
        How can we help?
      </Heading>
      <View>
        <MenuRow
          menu="main"
          label="Recover my credentials"
          description="Retrieve your username or reset your password"
          iconName="icon_ui_unlocked"
          testID="recover"
          onPress={() => setMenu('recover')}
        />
        <MenuRow
          menu="main"
          label="Update my information"
          description="Change your email or mobile phone number"
          iconName="icon_ui_pencil"
          testID="update"
          onPress={() => setMenu('update')}
        />
        <MenuRow
          menu="main"
          label="This isn't my account"
          description="Report a mismatch and get assistance"
          iconName="icon_ui_chat"
          testID="not-my-account"
          isLast
          onPress={() => void liveChatService.open('registration-national-id')}
        />
      </View>
    </>
  );
}

function RecoverCredentialsMenu({ onCancel }: { onCancel: () => void }) {
  const router = useRouter();
  // Called while rendering, it only builds the handler; nothing closes or navigates until the row
  // is pressed.
  const leaveFor = (path: '/support/forgot-email-address' | '/support/forgot-password') => () => {
    // Closed before navigating, so that the support page doesn't open beneath a sheet that is
    // still up.
    flowActions.closeOverlay();
    router.navigate(path);
  };
  // Looks up the jurisdiction at the press and passes undefined as the code when there is none.
  // The overlay stays open, unlike with the two rows above it.
  const faq = () =>
    openSupportLink(
      getHelpTopicUrl('my-account#cannot-remember-account-login', getCurrentJurisdiction()?.jurisdictionCode),
    );
  return (
    <>
      <View>
        <Heading size="xl-bold" role="heading" aria-level={2}>
          Need help?
        </Heading>
        <Body size="md" color="fg-moderate">
          Let us help you log in
        </Body>
      </View>
      <View>
        <MenuRow
          menu="recover"
          label="I forgot my email address"
          iconName="icon_ui_chevron-right"
          testID="forgot-email"
          onPress={leaveFor('/support/forgot-email-address')}
        />
        <MenuRow
          menu="recover"
          label="I forgot my password"
          iconName="icon_ui_chevron-right"
          testID="forgot-password"
          onPress={leaveFor('/support/forgot-password')}
        />
        <MenuRow
          menu="recover"
          label="Log in FAQs"
          iconName="icon_ui_launch"
          testID="login-faqs"
          isLast
          onPress={faq}
        />
      </View>
      <Button
        fluid
        type="minimal"
        text="Cancel"
        testID="national-id-help-recover-cancel"
        onPress={() => {
          // Cancel is a plain Button and not a MenuRow, so it has to report its own press.
          trackCTAClick({ ctaText: 'cancel', location: steps.recover });
          onCancel();
        }}
      />
    </>
  );
}

function UpdateInformationMenu() {
  // Both rows open their address through openUrl and leave the sheet as it is, so the player finds
  // this menu again on coming back.
  const { identityChangeEmailUrl, identityChangePhoneUrl } = getSettings();
  return (
    <>
      <Heading size="xl-bold" role="heading" aria-level={2}>
        Update my information
      </Heading>
      <View>
        <MenuRow
          menu="update"
          label="Update my email address"
          iconName="icon_ui_launch"
          testID="update-email"
          onPress={() => void openUrl(identityChangeEmailUrl)}
        />
        <MenuRow
          menu="update"
          label="Update my mobile phone number"
          iconName="icon_ui_launch"
          testID="update-phone"
          isLast
          onPress={() => void openUrl(identityChangePhoneUrl)}
        />
      </View>
    </>
  );
}

/** Help for a player whose national id belongs to an account. */
export function ExistingNationalIdHelpOverlay() {
  // Starts at the main menu each time the overlay is mounted; an earlier choice isn't remembered.
  const [menu, setMenu] = useState<Menu>('main');
  // Depends on menu, so each change counts as a step: going from main to recover and back reports
  // main, recover and main again.
  useEffect(() => trackFormFlow({ currentStep: steps[menu] }), [menu]);
  return (
    <SheetOverlay
      open
      size="lg"
      textAlign="left"
      showClose={menu !== 'recover'}
      accessibilityLabel="Help with your account"
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
    >
      <View className="w-full gap-md pb-sm">
        {menu === 'main' && <MainMenu setMenu={setMenu} />}
        {menu === 'recover' && <RecoverCredentialsMenu onCancel={() => setMenu('main')} />}
        {menu === 'update' && <UpdateInformationMenu />}
      </View>
    </SheetOverlay>
  );
}
