/*
 * Draws the sheets that tell a player why and how to verify at a venue. They keep no state: a
 * parent passes `open`, and closing a venue sheet writes another view through tetheredRegActions,
 * so `open` has to follow that view for the sheet to go away. The help sheet leads on to the FAQs,
 * and both return to the list of locations, while the learn-more sheet returns to the bare map.
 * What is said about arriving depends on whether the state checks players in by beacon or at the
 * front desk. The sheet on accepted papers stands apart and calls its caller's onClose.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { ListRow } from '@varantis/ui/ListRow';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { getBrandMarkerIconName } from './brandSigns';
import { useIsBeaconFlow } from './places';
import { tetheredRegActions, type VenueView } from './tetheredReg';

/**
 * Shared by the FAQs and the learn-more sheet, so that both give the same reason.
 */
const WHY =
  'Gaming regulations require us to validate your identity and confirm that you are located at a property before approving your account.';

interface SheetProps {
  open: boolean;
}

interface HelpSheetProps extends SheetProps {
  /**
   * Goes to the sheet as its accessibility label; a visible title, where one is wanted, comes with
   * the children.
   */
  label: string;
  testID: string;
  /** Where closing it leads back to. */
  returnView: VenueView;
  /**
   * Centres the children as boxes. Text inside an Answer is centred by that component's own
   * isCentered, so a centred sheet sets both.
   */
  isCentered?: boolean;
  children: ReactNode;
}

/**
 * Acts only on a change to closed, and then writes returnView, so a dismissal ends in the same
 * place as the sheet's own closing button. Those buttons set their view themselves: change
 * returnView and the button's target together.
 */
const HelpSheet = ({ open, label, testID, returnView, isCentered = false, children }: HelpSheetProps) => (
  <SheetOverlay
    open={open}
    accessibilityLabel={label}
    onOpenChange={(isOpen) => !isOpen && tetheredRegActions.setView(returnView)}
  >
    <View className={`w-full gap-md pb-sm ${isCentered ? 'items-center' : ''}`} testID={testID}>
      {children}
    </View>
  </SheetOverlay>
);

/**
 * Returns a fragment, so the heading and the short rule beneath it become direct children of the
 * sheet's column and take its gap.
 */
const Title = ({ children, testID }: { children: string; testID: string }) => (
  <>
    <Heading size="lg-bold" role="heading" aria-level={2} color="fg-default" className="text-center" testID={testID}>
      {children}
    </Heading>
    <View className="h-[2px] w-10 self-center rounded-full bg-fg-minimal" />
  </>
);

interface AnswerProps {
  question: string;
  testID: string;
  /**
   * One paragraph each. The text serves as the React key, so two equal answers under one question
   * would clash.
   */
  answers: readonly string[];
  isCentered?: boolean;
}

const Answer = ({ question, testID, answers, isCentered = false }: AnswerProps) => {
  const align = isCentered ? 'text-center' : '';
  return (
    <View className="gap-xs">
      <Heading size="md-bold" color="fg-default" className={align} testID={testID}>
        {question}
      </Heading>
      {answers.map((answer) => (
        <Body key={answer} size="md" color="fg-default" className={align}>
          {answer}
        </Body>
      ))}
    </View>
  );
};

/**
 * The address is read from the settings at the press, not when the module loads. The view stays as
 * it is, unlike with the other row and the button of the help sheet.
 */
const openSupportChat = (): Promise<boolean> => openUrl(getSettings().supportChatLaunchUrl);

/**
 * Going on to the FAQs is a single change of view to mapAndFaq, so nothing here closes this sheet
 * first.
 */
export const HelpOverlay = ({ open }: SheetProps) => (
  <HelpSheet open={open} isCentered label="Need help?" testID="tethered-help-overlay" returnView="mapAndLocationsList">
    <Title testID="tethered-help-title">Need help?</Title>
    <View className="w-full">
      <ListRow
        label="FAQs"
        testID="tethered-help-faqs"
        icon={{ name: 'icon_ui_chevron_right' }}
        onPress={() => tetheredRegActions.setView('mapAndFaq')}
      />
      <ListRow
        label="Contact support"
        testID="tethered-help-contact-support"
        icon={{ name: 'icon_ui_chevron_right' }}
        showDivider={false}
        onPress={() => void openSupportChat()}
      />
    </View>
    <Button
      type="minimal"
      size="sm"
      className="self-center"
      text="Cancel"
      testID="tethered-help-cancel"
      onPress={() => tetheredRegActions.setView('mapAndLocationsList')}
    />
  </HelpSheet>
);

/**
 * Only the first paragraph of the second answer varies with the check-in flow; the request to stay
 * on the property holds for both.
 */
export function FaqOverlay({ open }: SheetProps) {
  const arrival = useIsBeaconFlow()
    ? "Once you arrive you'll be asked to take a photo of your document and a selfie to complete your in-app verification and start wagering."
    : "Let us know you've arrived by speaking with an employee at the sportsbook. They'll need to check your government-issued ID in order to verify your identity.";
  return (
    <HelpSheet open={open} isCentered label="FAQs" testID="tethered-faq-overlay" returnView="mapAndLocationsList">
      <Title testID="tethered-faq-title">FAQs</Title>
      <Answer isCentered testID="tethered-faq-q1" question="Why do I need to visit a sportsbook?" answers={[WHY]} />
      <Answer
        isCentered
        testID="tethered-faq-q2"
        question="What should I do when I get there?"
        answers={[arrival, 'Please be on the property during the entire verification process.']}
      />
      <Answer
        isCentered
        testID="tethered-faq-q3"
        question="When will my account be approved?"
        answers={[
          'Operator approval times may vary by location. You can check your account verification status any time from the app.',
        ]}
      />
      <Button
        fluid
        text="Got it"
        testID="tethered-faq-got-it"
        onPress={() => tetheredRegActions.setView('mapAndLocationsList')}
      />
    </HelpSheet>
  );
}

export function LearnMoreOverlay({ open }: SheetProps) {
  const isBeaconFlow = useIsBeaconFlow();
  // A list, because the beacon flow takes two paragraphs: how to check in from the app, then whom
  // to ask when that fails. The same flag picks the second icon below, so text and picture have to
  // be changed together.
  const arrival = isBeaconFlow
    ? [
        'Let us know you\'ve arrived by clicking the "I\'m at a Sportsbook" button. Make sure your bluetooth is turned on and you have an internet connection.',
        "If you have issues, speak to an employee at the Sportsbook's front desk.",
      ]
    : [
        "Let us know you've arrived by speaking with an employee at the Sportsbook. They'll need to check your government-issued ID in order to verify your identity.",
      ];
  return (
    <HelpSheet open={open} label="Learn more" testID="tethered-learn-more-overlay" returnView="map">
      <Icon name={getBrandMarkerIconName()} size="xl" color="fg-default" decorative />
      <Answer testID="tethered-learn-more-q1" question="Why do I need to visit to a sportsbook?" answers={[WHY]} />
      <Icon name={isBeaconFlow ? 'icon_ui_wifi' : 'icon_ui_id'} size="xl" color="fg-default" decorative />
      <Answer testID="tethered-learn-more-q2" question="What should I do when I get there?" answers={arrival} />
      <Button
        fluid
        text="Got it"
        testID="tethered-learn-more-got-it"
        onPress={() => tetheredRegActions.setView('map')}
      />
    </HelpSheet>
  );
}

/** Which papers the player has to bring along. */
export const KycAcceptableIds = ({ open, onClose }: SheetProps & { onClose: () => void }) => (
  <SheetOverlay
    open={open}
    showClose={false}
    ctaInline={false}
    repositionBottomOnMobile
    onOpenChange={(isOpen) => !isOpen && onClose()}
    content={{
      title: 'Government-issued ID',
      primaryCta: 'Got It',
      primaryButton: { testID: 'kyc-acceptable-ids-got-it', onPress: onClose },
    }}
  >
    <View className="gap-md">
      <Body size="md" testID="kyc-acceptable-ids-body-1">
        Gaming regulations require us to validate your identity against a valid government-issued photo ID in one of our
        locations before approving your account.
      </Body>
      <Body size="md" testID="kyc-acceptable-ids-body-2">
        {
          "Please have a valid driver's license, identity card, residency card or passport ready to complete your identity verification."
        }
      </Body>
    </View>
  </SheetOverlay>
);
