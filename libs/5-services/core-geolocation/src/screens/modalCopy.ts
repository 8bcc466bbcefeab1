/*
 * Supplies the words of the location modal: a fixed text for each scenario, adjusted for New
 * Jersey and then by the caller, and the vendor's hints read out of a check's metadata.
 * resolveModalCopy layers its sources from the general to the particular, while
 * extractTroubleshooterMessages takes input of unknown shape and answers a mismatch with an empty
 * list. Neither keeps any state.
 */
import { z } from 'zod';
import type { GeoModalScenarioType } from '../store/scenarios';
import { normalizePlcRegion } from './helpLinks';

interface ModalCopy {
  title: string;
  body: string;
  /**
   * Null leaves the modal without a main button.
   */
  primaryCta: string | null;
  secondaryCta: string;
}

export type ModalCopyOverrides = Partial<Record<GeoModalScenarioType, Partial<ModalCopy>>>;

/**
 * The Record type makes the compiler ask for a text as soon as a scenario is added.
 */
const MODAL_CONFIG: Record<GeoModalScenarioType, ModalCopy> = {
  'permission-denied': {
    title: 'Please allow Precise Location',
    body: 'Failure to enable Precise Location will restrict you from placing bets. We need to verify that you are located in one of our licensed states.',
    primaryCta: 'Allow Precise Location',
    secondaryCta: 'Close',
  },
  'location-services-off': {
    title: 'Device location is off',
    body: "Update your device's location settings as well as the app's location permissions to allow us to verify where you are. Precise location also needs to be allowed in order to bet.",
    primaryCta: 'Open Location Settings',
    secondaryCta: 'Close',
  },
  'software-unavailable': {
    title: 'Player Location Check must be installed in order to place bets.',
    body: '',
    primaryCta: 'Download',
    secondaryCta: 'Not Right Now',
  },
  'network-error': {
    title: 'We can not verify your location.',
    body: 'Check your connection and try again.',
    primaryCta: 'Retry',
    secondaryCta: 'Close',
  },
  unknown: {
    title: "We're having trouble verifying your location",
    body: 'We were unable to verify your location. Please press the "Retry" button to recheck your location.',
    primaryCta: 'Retry',
    secondaryCta: 'Close',
  },
  'unknown-exhausted': {
    title: 'We can not verify your location.',
    body: 'Ensure that your Precise Location setting is enabled in the settings of your device.',
    primaryCta: null,
    secondaryCta: 'Close',
  },
  'out-of-bounds': {
    title: 'You are located out of state.',
    body: 'You must be located in a state where online gambling is legal. Once allowed, please retry.',
    primaryCta: 'Retry',
    secondaryCta: 'Close',
  },
};

const NEW_JERSEY_BODY =
  'We have detected that you are attempting to wager from outside the State of New Jersey. This conduct is in violation of New Jersey state law N.J.S.A. 5:12-95.23a. Immediately cease and desist from attempting to wager outside New Jersey. We have retained your user information and future attempts could result in enforcement action. If you are located within New Jersey, click below to try again.';

export function resolveModalCopy(
  type: GeoModalScenarioType,
  jurisdictionCode: string | null,
  overrides: ModalCopyOverrides = {},
): ModalCopy {
  // The code may be "NJ-pam", "nj" or null, hence the normalizing; null becomes an empty string
  // and gets the common text.
  const isNewJersey = type === 'out-of-bounds' && normalizePlcRegion(jurisdictionCode ?? '') === 'nj';
  // Spreading false adds nothing. The caller's copy comes last, so an overriding title keeps the
  // New Jersey body, while an overriding body replaces it.
  return { ...MODAL_CONFIG[type], ...(isNewJersey && { body: NEW_JERSEY_BODY }), ...overrides[type] };
}

const troubleshooterSchema = z.object({ messages: z.array(z.object({ value: z.string() })) });
const hintsSchema = z.object({ data: z.object({ transaction: z.object({ troubleshooter: troubleshooterSchema }) }) });

/** The vendor's hints at what the player can do about a rejection. */
export function extractTroubleshooterMessages(metadata: unknown): string[] {
  // Metadata of another shape gives an empty list, and so does a single message without a text
  // value, since the schema accepts the whole or nothing.
  const messages = hintsSchema.safeParse(metadata).data?.data.transaction.troubleshooter.messages ?? [];
  return messages.map(({ value }) => value).filter(Boolean);
}
