/*
 * Takes over the reference of whoever sent the player and keeps it in the form and in the offer
 * store. An affiliate's reference is kept unchecked, while a friend's code goes to the service
 * first and is then kept, dropped or left alone. Staleness is asked again once the answer is in,
 * so a late one changes nothing for a registration that has moved on.
 */
import { getRuntimeEnv, pamApiOrigin } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackRegistrationError,
} from '@varantis/sign-up-journey/analytics';
import { forgetLinkCode } from '@varantis/sign-up-journey/attribution';
import {
  flowActions,
  ID,
  rafStatus$,
  registrationFormState,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { getRafBrandKey } from '@varantis/sign-up-journey/offerContent';
import { z } from 'zod';

const ALTERNATE_REFERENCE_MAX_LENGTH = 12;
const REFERRAL_MARK = 'RAF-';
const RAF_VALIDATION = 'raf_validation';

/** "Usable", "Unusable" or "DoesNotExist"; anything else changes nothing. */
export const ReferrerSchema = z.object({ usability: z.string() });

/**
 * A reference of up to 12 characters stays whole, so "RAF-VERA2026" just fits.
 */
const truncateAlternateReference = (reference: string): string => reference.slice(0, ALTERNATE_REFERENCE_MAX_LENGTH);

async function validateRafCode(code: string): Promise<string> {
  const state = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const query = Object.entries({ referralCode: code, state, brand: getRafBrandKey() })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  const url = `${pamApiOrigin(getRuntimeEnv())}/rfp/api/v1/referrer/code?${query}`;
  const answer = await fetchChecked(() => ApiGatewayClient.get(url), ReferrerSchema);
  // Throwing sends a failed check to the catch in resolveRaf, apart from a code that the service
  // turned down.
  if (answer.kind !== 'ok') throw answer.error;
  return answer.data.usability;
}

function keepReference(reference: string): void {
  // Cut once for both stores, so that they hold the same text.
  const kept = truncateAlternateReference(reference);
  registrationFormState.values[ID.AR].set(kept);
  welcomeOfferActions.setRawArParam(kept);
}

function dropReferral(errorMessage: string, isRefused: boolean): void {
  rafStatus$.set('invalid');
  registrationFormState.values[ID.AR].delete();
  trackRegistrationError({
    errorCategory: isRefused ? 'user_validation' : 'system_failure',
    errorField: 'none',
    errorType: isRefused ? 'unmapped_error' : 'system_error',
    errorCode: 'none',
    errorMessage,
    errorLocation: Locations.INVALID_RAF,
  });
}

/** Takes over who sent the player: a friend, whose code is checked first, or an affiliate. Never rejects. */
export async function resolveRaf(ar: string | null | undefined, isStale: () => boolean): Promise<void> {
  if (!ar) return;
  // The mark counts anywhere in the text, but in capitals alone.
  if (!ar.includes(REFERRAL_MARK)) {
    if (!isStale()) keepReference(ar);
    return;
  }
  const startedAt = startRegistrationJourney();
  try {
    const usability = await validateRafCode(ar);
    if (isStale()) return;
    if (usability === 'Usable') {
      rafStatus$.set('valid');
      keepReference(ar);
    } else if (usability === 'Unusable' || usability === 'DoesNotExist') {
      dropReferral(`RAF code ${usability.toLowerCase()}`, true);
      // Forgotten just after a definite no. The catch below leaves the code on the device, since
      // it may still be good.
      forgetLinkCode('ar', ar);
      flowActions.showOverlay({ kind: 'invalid-raf' });
    }
    // Success means that the check was answered, so refused codes are reported this way too.
    reportRegistrationJourney(RAF_VALIDATION, 'Success', startedAt);
  } catch (error) {
    if (isStale()) return;
    dropReferral((error instanceof Error && error.message) || 'RAF validation failed', false);
    reportRegistrationJourney(RAF_VALIDATION, 'Failed-UnexpectedError', startedAt, error);
    flowActions.showOverlay({ kind: 'raf-error', referral: ar });
  }
}
