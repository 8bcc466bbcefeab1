/*
 * Turns a verification status into all that KycStatusBanner needs: wording, icon, colour, button
 * style and the name used in reports. The messages are built anew on each call, because some
 * contain words that depend on the brand. Two presets supply icon and colour for most entries,
 * while 'awaiting-review' and 'tethered' spell out their own. A status without an entry yields
 * undefined, which hides the banner.
 */
import { getBrandWords, brandName } from '@varantis/core-buildtime-config';
import type { KycStatus } from '@varantis/core-kyc/store';

interface KycBannerMessage {
  heading: string;
  text: string;
  buttonText: string;
  /**
   * A plain string, so this type doesn't catch a misspelt icon name.
   */
  infoIcon: string;
  iconColor: 'status-alert' | 'status-informational' | 'status-negative';
  /** What reports know the banner by. */
  location: string;
  /**
   * Left out, the button is a primary one; just 'awaiting-review' sets it.
   */
  minimalButton?: boolean;
}

/**
 * Without "as const" the colour would widen to string and no longer fit the union in
 * KycBannerMessage once spread.
 */
const alert = { infoIcon: 'icon_ui_warning', iconColor: 'status-alert' } as const;
/**
 * Same icon as the alert, so the colour alone sets a refusal apart.
 */
const refusal = { infoIcon: 'icon_ui_warning', iconColor: 'status-negative' } as const;

/** What keeps the player from betting, and the way on; nothing when verification has nothing to ask. */
export function mapKycStatusToBannerMessage(status: KycStatus | null | undefined): KycBannerMessage | undefined {
  // Three forms for three places in a sentence: "start" takes the gerund, "deposit &" the verb,
  // and "be able to" the wager. Swapping them breaks the grammar.
  const { verb, gerund, wager } = getBrandWords();
  // Partial, so the compiler doesn't ask for an entry when KycStatus grows: a new status shows no
  // banner until it gets one here. 'approved' has none on purpose of the banner's rule that a
  // verified player sees nothing.
  const messages: Partial<Record<KycStatus, KycBannerMessage>> = {
    'awaiting-ssn': {
      ...alert,
      heading: 'We need your help to confirm your identity',
      text: 'For security purposes, we need you to provide your full Social Security Number.',
      buttonText: 'Confirm Identity',
      location: 'full social kyc alert',
    },
    'awaiting-docs': {
      ...alert,
      heading: "You're almost there!",
      text: 'We will ask you for a selfie and a picture of your ID to confirm your identity.',
      buttonText: 'Verify Now',
      location: 'document upload kyc alert',
    },
    'awaiting-dormancy-docs': {
      ...alert,
      heading: 'Reactivate your account',
      text: 'Your account was paused due to inactivity. Verify your identity to reactivate it.',
      buttonText: 'Verify Now',
      location: 'dormancy reactivation kyc alert',
    },
    'awaiting-kba': {
      ...alert,
      heading: 'We need you to answer a few questions',
      text: `We just need some additional info to verify your identity, so you can start ${gerund}.`,
      buttonText: 'Get Started',
      location: 'KBA kyc alert',
    },
    'awaiting-review': {
      heading: "We're reviewing your documents",
      text: `Once your identity is verified, you'll be able to deposit & ${verb}.`,
      buttonText: 'Learn more',
      infoIcon: 'icon_ui_info',
      iconColor: 'status-informational',
      location: 'pending review kyc alert',
      minimalButton: true,
    },
    rejected: {
      ...refusal,
      heading: "We're unable to verify your identity",
      text: `You won't be able to ${wager}, deposit, or withdraw until you provide more information.`,
      buttonText: 'Learn More',
      location: 'rejection kyc alert',
    },
    'awaiting-adhoc-docs': {
      ...refusal,
      heading: "We're unable to verify your identity",
      text: 'There was an issue with the selfie or picture of your ID',
      buttonText: 'Learn More',
      location: 'ad-hoc required docs alert',
    },
    tethered: {
      heading: 'Visit a sportsbook near you!',
      text: `Please visit a ${brandName} retail location with your government-issued ID to complete your registration.`,
      buttonText: 'Learn More',
      infoIcon: 'icon_ui_pin',
      iconColor: 'status-informational',
      location: 'tethered alert',
    },
    'device-verification': {
      ...refusal,
      heading: 'Something went wrong',
      text: 'We had trouble verifying your information. Please try again or contact support for help.',
      buttonText: 'Try Again',
      location: 'device verification kyc alert',
    },
    unknown: {
      ...alert,
      heading: 'Your verification needs another step',
      text: `Once your identity is verified, you'll be able to deposit & ${verb}.`,
      buttonText: 'Learn More',
      location: 'unknown status kyc alert',
    },
  };
  // Null and undefined mean that no status is there yet and give no banner, whereas 'unknown' is a
  // status of its own and has a message.
  return status ? messages[status] : undefined;
}
