/*
 * Reports a finished registration as one `sign_up` analytics event. The caller first takes the
 * start time and position from the live journey, then passes them in with the account and the
 * values that were sent. The remaining parameters, such as product, version and entry point, are
 * read when the event is fired.
 */
import { logEvent } from '@varantis/core-analytics';
import { getEntryPoint, getFlowPosition, Params, resolutionFromStatus } from '@varantis/sign-up-journey/analytics';
import { type FieldValues, ID, registrationStartedAt$ } from '@varantis/sign-up-journey/flow';
import { getProduct } from '@varantis/sign-up-journey/offerContent';
import { getRegistrationVersion } from '@varantis/sign-up-journey/registrationVersion';
import { generateUUID, platformNow } from '@varantis/platform';

interface SignedUp {
  playerId: string;
  globalId: string | null;
  jurisdictionCode: string;
  /** As they were sent. */
  values: FieldValues;
  startedAt: number | null;
  position: { totalSteps: number };
}

/** The journey's own facts, taken before it ends. */
export const getJourneyFacts = () => ({
  startedAt: registrationStartedAt$.peek(),
  position: getFlowPosition(),
});

/**
 * Rounds down before padding, so 5.6 becomes "05".
 */
const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** The registration counts for those who sent the player. */
export function fireSignUp(player: SignedUp, isInManualReview: boolean, kycStatus: string | null): void {
  const { playerId, globalId, jurisdictionCode, values, startedAt } = player;
  // Without a known start there is no duration: `time_to_register` is left out, while the
  // completion time is sent as null. A registration of 125.6 seconds gives "02:05" in the first
  // and 126 in the second.
  const seconds = startedAt === null ? null : (platformNow() - startedAt) / 1000;
  const promoCode = values[ID.PROMO] ?? '';
  // A missing code is sent as an empty text under `arCode`, but as null under Params.AR_CODE.
  const arCode = values[ID.AR] ?? '';
  logEvent({
    name: 'sign_up',
    parameters: {
      component: 'registration',
      eventId: generateUUID(),
      playerId,
      email: values[ID.EMAIL] ?? '',
      jurisdiction: jurisdictionCode,
      bonusCode: promoCode,
      arCode,
      globalId: globalId ?? '',
      registered_state: jurisdictionCode.toUpperCase(),
      registration_promo: promoCode,
      registration_product: getProduct(),
      registration_version: getRegistrationVersion(jurisdictionCode),
      PID: playerId,
      sent_to_manual_kyc: isInManualReview,
      ...(seconds !== null && { time_to_register: `${twoDigits((seconds / 60) % 60)}:${twoDigits(seconds % 60)}` }),
      [Params.PLAYER_ID]: playerId,
      [Params.GLOBAL_ID]: globalId,
      [Params.AR_CODE]: arCode || null,
      [Params.KYC_STATUS]: resolutionFromStatus(kycStatus),
      [Params.TIME_TO_COMPLETE_S]: seconds === null ? null : Math.round(seconds),
      [Params.ENTRY_POINT]: getEntryPoint(),
      [Params.STEP_COUNT]: player.position.totalSteps,
    },
  });
}
