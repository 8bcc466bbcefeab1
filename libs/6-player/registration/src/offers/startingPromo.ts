import { registrationDefaultWelcomeOffer } from '@varantis/core-buildtime-config';
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackPromoAdded,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
} from '@varantis/sign-up-journey/analytics';
import { forgetLinkCode } from '@varantis/sign-up-journey/attribution';
import {
  flowActions,
  ID,
  type PromoEntryPoint,
  registrationFormState,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { getWelcomeOfferCampaign } from '@varantis/identity/success';
import { settleWithin } from '@varantis/platform';
import { getDefaultPromoCode, isRefusal, type PromoFailure } from './promoCodeApi';

/** True once whoever asked has moved on. */
type IsStale = () => boolean;

const CAMPAIGN_WAIT_MS = 5000;
const PROMO_INFO = 'promo_info';

const usesDefaultWelcomeOffer = (): boolean => registrationDefaultWelcomeOffer;

/** The sign-up sends the form's code: without it there, an offer shows and is never claimed. */
export function setAppliedPromo(promoCode: string, entryPoint: PromoEntryPoint): void {
  welcomeOfferActions.setLastValidatedPromo(promoCode);
  welcomeOfferActions.setValidPromo(true);
  welcomeOfferActions.setPromoEntryPoint(entryPoint);
  registrationFormState.values[ID.PROMO].set(promoCode);
  // Nobody is shown what another code promised.
  if (welcomeOffer$.welcomeOfferDetails.peek()?.promoCode !== promoCode) {
    welcomeOfferActions.setWelcomeOfferDetails(null);
  }
}

/** Applies a code at once, and says what it promises as soon as that is known. */
export async function applyPromo(promoCode: string, entryPoint: PromoEntryPoint, isStale: IsStale): Promise<void> {
  if (isStale()) return;
  setAppliedPromo(promoCode, entryPoint);
  const startedAt = startRegistrationJourney();
  const isOver = () => isStale() || welcomeOffer$.lastValidatedPromo.peek() !== promoCode;
  let promotionName: string | undefined;
  try {
    const details = await getWelcomeOfferCampaign(promoCode);
    if (isOver()) return;
    welcomeOfferActions.setWelcomeOfferDetails(details);
    promotionName = details.homepageData?.homepageBannerHeadline;
    reportRegistrationJourney(PROMO_INFO, 'Success', startedAt);
  } catch (error) {
    if (isOver()) return;
    const result = isRefusal(error) ? 'Failed-BusinessRules' : 'Failed-UnexpectedError';
    reportRegistrationJourney(PROMO_INFO, result, startedAt, error);
  }
  if (entryPoint === 'deepLink') {
    trackPromoAdded({ entryPoint, location: Locations.WELCOME_OFFER_BANNER, promotionId: promoCode, promotionName });
  }
}

/** Tells why the link's code brought nothing. Without a reason there was no code, only blanks. */
export function showBcFailureOverlay(promoCode: string, failure?: PromoFailure): void {
  if (!failure) return;
  // One that could not be checked may still be good at the next visit.
  if (failure === 'invalid') forgetLinkCode('bc', promoCode);
  flowActions.showOverlay({
    kind: failure === 'error' ? 'welcome-offer-error' : 'welcome-offer-invalid',
    promoCode,
  });
}

const getLinkCode = () => welcomeOffer$.rawBcParam.peek() ?? '';

/** From here on only another link changes the code: what is still on its way comes too late. */
export const settlePromo = (): void => welcomeOfferActions.setSettledFor(getLinkCode());

/** A form that was begun anew has lost its code. */
const isPromoSettled = (): boolean =>
  welcomeOffer$.settledFor.peek() === getLinkCode() &&
  (registrationFormState.values[ID.PROMO].peek() ?? null) === welcomeOffer$.lastValidatedPromo.peek();

/** A player who left before their offer was known finds it when they return. */
async function describeSettledPromo(isStale: IsStale): Promise<void> {
  const { lastValidatedPromo, promoEntryPoint, welcomeOfferDetails } = welcomeOffer$.peek();
  if (!lastValidatedPromo || !promoEntryPoint || welcomeOfferDetails) return;
  await settleWithin(() => applyPromo(lastValidatedPromo, promoEntryPoint, isStale), CAMPAIGN_WAIT_MS, undefined);
}

async function startWith(promoCode: string, entryPoint: PromoEntryPoint, isStale: IsStale): Promise<void> {
  if (isPromoSettled()) {
    await describeSettledPromo(isStale);
    return;
  }
  welcomeOfferActions.setDefaultPromo(promoCode);
  const applied = applyPromo(promoCode, entryPoint, isStale);
  if (!isStale()) settlePromo();
  // A slow description holds up the banner only so long, and still gets there afterwards.
  await settleWithin(() => applied, CAMPAIGN_WAIT_MS, undefined);
}

async function startWithDefault(bc: string | null | undefined, isStale: IsStale, failure?: PromoFailure) {
  const startedAt = startRegistrationJourney();
  const promoCode = await getDefaultPromoCode();
  if (isStale()) return;
  if (promoCode) {
    await startWith(promoCode, 'default', isStale);
    if (bc && !isStale()) showBcFailureOverlay(bc, failure);
    return;
  }
  const errorMessage = 'error fetching default promo';
  const errorLocation = Locations.WELCOME_OFFER_BANNER;
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'none',
    errorType: 'system_error',
    errorCode: 'none',
    errorMessage,
    errorLocation,
  });
  trackRegistrationErrorLegacy({ errorLocation, errorMessage, errorType: 'backend' });
  const error = new Error('Default promo code not found');
  reportRegistrationJourney(PROMO_INFO, 'Failed-BusinessRules', startedAt, error);
}

/**
 * The code that a registration starts with: the link's, or else the product's own. The first four
 * come from `validateBcParam`.
 */
export async function resolveInitialPromo(
  bc: string | null | undefined,
  isValid: boolean,
  promoCode: string | null,
  isStale: IsStale,
  failure?: PromoFailure,
): Promise<void> {
  const ownCode = isValid ? promoCode : null;
  if (!ownCode && !usesDefaultWelcomeOffer()) return;
  welcomeOfferActions.setIsPromoCodeLoading(true);
  await (ownCode ? startWith(ownCode, 'deepLink', isStale) : startWithDefault(bc, isStale, failure));
  if (!isStale()) welcomeOfferActions.setIsPromoCodeLoading(false);
}
