/*
 * Tells a player that they are refused, in four variants of one dialog. The exported components
 * supply only texts, a tracking location and perhaps a help page; `RestrictedAccount` adds the
 * name, reports the impression and wires up the presses. The link in the text opens the chat in
 * each variant, while the main button does so only where there is no help page.
 */
import { shortBrandName } from '@varantis/core-buildtime-config';
import { getHelpTopicUrl, getResponsibleGamingUrl } from '@varantis/account-flow';
import { useAuthState } from '@varantis/core-auth';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useLiveChat } from '@varantis/live-chat';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { exitToHome } from '../../exits/exits';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { capitalizeFirstLowerRest } from '@varantis/sign-up-journey/views';

/** Whoever is signing up is called as they wrote their name; else as their account does. */
function useRestrictedAccountName(): string {
  const typed = useValue(registrationFormState.values[ID.FIRST_NAME]);
  const { user } = useAuthState();
  // `||` lets a name made only of blanks, which is empty once trimmed, give way to the account's
  // name. With neither, the result comes from an empty string, and the title has a wording for
  // having no name.
  return capitalizeFirstLowerRest(typed?.trim() || user?.firstName || '');
}

function SupportChatLink({ onPress, label = 'chat with our support team' }: SupportChatLinkProps) {
  return (
    <Link inline size="md" color="fg-primary" testID="registration-support-chat-link" onPress={onPress}>
      {label}
    </Link>
  );
}
interface SupportChatLinkProps {
  onPress: () => void;
  label?: string;
}

interface Restriction {
  /**
   * One of the values of `Locations`, not a key. The impression and the presses carry the same
   * one, so they can be matched.
   */
  location: (typeof Locations)[keyof typeof Locations];
  /**
   * Each text also serves as the React key of its paragraph, so no two in a list may be equal.
   */
  paragraphs: string[];
  /** Around the link to the support team. */
  help: [before: string, after: string];
  /** The button leads to this help page; without one it opens the chat. */
  helpPage?: (jurisdictionCode: string | null) => string;
  /**
   * Used twice: it marks the main button, and it is what `openChat` receives from both the button
   * and the link. A new value therefore changes more than the tests.
   */
  testID: string;
}

/** The operator refuses the player, who is told why and where to turn. Closing it leads home. */
function RestrictedAccount({ location, paragraphs, help, helpPage, testID }: Restriction) {
  const router = useRouter();
  const name = useRestrictedAccountName();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { openChat } = useLiveChat();
  useImpression(() => trackFormFlow({ currentStep: location }));

  // The button and the link may open the same chat, so the caller passes the text that tells the
  // two apart in tracking.
  const chat = (ctaText: string) => {
    trackCTAClick({ ctaText, location });
    void openChat(testID);
  };
  const openHelp = () => {
    // The same condition picks the button's label below. The two must change together, or the
    // button would promise one thing and do another.
    if (!helpPage) return chat(CtaTexts.START_LIVE_CHAT);
    trackCTAClick({ ctaText: CtaTexts.MORE_INFO, location });
    // The jurisdiction may be null here and is passed on as it is; a `helpPage` has to cope with
    // that.
    openSupportLink(helpPage(jurisdictionCode));
  };
  return (
    <Overlay
      open
      type="modal"
      showClose
      ctaInline={false}
      onOpenChange={() => exitToHome(router)}
      content={{
        header: <Icon name="icon_ui_warning" size={44} color="status-alert" decorative />,
        title: name ? `${name}, we're unable to proceed` : "We're unable to proceed",
        primaryCta: helpPage ? 'More info' : 'Start live chat',
        primaryButton: { size: 'lg', testID, onPress: openHelp },
      }}
    >
      <View className="gap-sm">
        {paragraphs.map((text) => (
          <Body key={text} size="md" className="text-center">
            {text}
          </Body>
        ))}
        <Body size="md" className="text-center">
          {`${help[0]} `}
          <SupportChatLink onPress={() => chat(CtaTexts.NEED_HELP_ENTER_LIVE_CHAT)} />
          {` ${help[1]}`}
        </Body>
      </View>
    </Overlay>
  );
}

/**
 * The link goes between the halves, with a space added on each side: "…review our terms or chat
 * with our support team to learn more about your options." The halves therefore have no spaces at
 * their ends.
 */
const REVIEW_TERMS: Restriction['help'] = [
  "If this doesn't sound right, you can review our terms or",
  'to learn more about your options.',
];
const ASK: Restriction['help'] = ["If you think something's not right, you can", 'for more details.'];

/**
 * The wrapper around `getHelpTopicUrl` puts the topic in front, since `RestrictedAccount` passes
 * only the jurisdiction.
 */
export const ProhibitedOverlay = () => (
  <RestrictedAccount
    location={Locations.PROHIBITED}
    paragraphs={[
      "You're currently on a restricted list in your state, so we can't give you access at this time.",
      `This is usually determined by your state's gaming authority — not by ${shortBrandName}.`,
    ]}
    help={REVIEW_TERMS}
    helpPage={(code) => getHelpTopicUrl('my-account', code)}
    testID="registration-prohibited-more-info"
  />
);

/**
 * With no help page, the button and the link both open the chat, but they are reported under
 * different texts.
 */
export const AccountSuspendedOverlay = () => (
  <RestrictedAccount
    location={Locations.ACCOUNT_SUSPENDED}
    paragraphs={["Based on our verification checks, we're not able to give you access at this time."]}
    help={ASK}
    testID="registration-account-suspended-live-chat"
  />
);

/**
 * `getResponsibleGamingUrl` is passed without a wrapper, because the jurisdiction is the one
 * argument it gets.
 */
export const AccountSelfExcludedOverlay = () => (
  <RestrictedAccount
    location={Locations.ACCOUNT_SELF_EXCLUDED}
    paragraphs={["You have an active self-exclusion, so we can't give you access at this time."]}
    help={REVIEW_TERMS}
    helpPage={getResponsibleGamingUrl}
    testID="registration-account-self-excluded-more-info"
  />
);

/**
 * Behaves like the suspended variant, but its text gives the player no reason.
 */
export const AccountBlockedOverlay = () => (
  <RestrictedAccount
    location={Locations.ACCOUNT_BLOCKED}
    paragraphs={["We're not able to give you access at this time."]}
    help={ASK}
    testID="registration-account-blocked-live-chat"
  />
);
