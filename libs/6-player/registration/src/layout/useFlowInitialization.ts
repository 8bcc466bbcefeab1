import { trackRegistrationFormStarted, trackRegStart } from '@varantis/sign-up-journey/analytics';
import type { GlobalParam } from '@varantis/sign-up-journey/attribution';
import {
  flowActions,
  ID,
  initializedJurisdiction$,
  isRewardsRegistrationEnabled,
  rafStatus$,
  registrationFormState,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { prefetchCampaigns } from '@varantis/identity/success';
import { useEffect, useEffectEvent, useRef } from 'react';
import { validateBcParam } from '../offers/promoCodeApi';
import { resolveRaf } from '../offers/referral';
import { resolveInitialPromo, showBcFailureOverlay } from '../offers/startingPromo';
import { registrationPrefillEmail$ } from '@varantis/sign-up-journey/prefillEmail';

interface FlowInitialization {
  jurisdiction: string | null;
  /** The flags are known, and so is what the link brought: a late answer must start nothing anew. */
  isReady: boolean;
  params: Partial<Record<GlobalParam, string>>;
  showWelcomeOfferChoice: boolean;
  isUnavailable: boolean;
  onStart: () => void;
}

/** The journey's first promotion is not settled yet. A player who left meanwhile finds it when they return. */
let isPromoOpen = false;
let journeys = 0;
/** The reference and the invitation that this journey has dealt with, whatever came of them. */
let handledReferral: string | undefined;
let handledInvite: string | undefined;

/** Starts a journey for the state that the player is in, unless one is under way. */
export function useFlowInitialization(inputs: FlowInitialization): void {
  const { jurisdiction, isReady, params } = inputs;
  /** The state that this layout has dealt with: a journey that ends under it is not begun anew. */
  const handled = useRef<string | null>(null);
  const isReported = useRef(false);
  /** A newer link, or leaving, makes what is under way count no more. */
  const work = useRef<object | null>(null);

  async function settlePromo(bc: string | undefined) {
    const own = {};
    work.current = own;
    const isStale = () => work.current !== own;
    isPromoOpen = true;
    welcomeOfferActions.setRawBcParam(bc ?? null);
    try {
      const { valid, promoCode, error } = bc ? await validateBcParam(bc) : { valid: false, promoCode: null };
      if (isStale()) return;
      // Whoever chooses among offers gets none before.
      if (!inputs.showWelcomeOfferChoice || (valid && promoCode)) {
        await resolveInitialPromo(bc, valid, promoCode, isStale, error);
      } else if (bc) {
        showBcFailureOverlay(bc, error);
      }
    } catch (error) {
      console.warn('[registration] The starting promotion could not be applied:', error);
    }
    if (isStale()) return;
    isPromoOpen = false;
    // An earlier link's code may have been on its way when this one took over.
    welcomeOfferActions.setIsPromoCodeLoading(false);
  }

  function settleReferral(code: string) {
    const { ar } = params;
    const own = journeys;
    handledReferral = ar;
    rafStatus$.set(null);
    void resolveRaf(ar, () => own !== journeys || handledReferral !== ar || initializedJurisdiction$.peek() !== code);
  }

  function reportStart(registeredState: string) {
    if (isReported.current) return;
    isReported.current = true;
    flowActions.markRegistrationStarted();
    if (inputs.isUnavailable) return;
    const start = { registeredState, registrationPromo: params.bc };
    trackRegStart(start);
    if (!inputs.showWelcomeOfferChoice) trackRegistrationFormStarted(start);
  }

  function start(code: string) {
    if (initializedJurisdiction$.peek()) {
      welcomeOfferActions.clear();
      flowActions.setInitState('hydrating');
    }
    reportStart(code);
    journeys += 1;
    const own = journeys;
    const { invite, tier: tierParam, bc } = params;
    handledReferral = params.ar;
    handledInvite = invite;
    if (invite && isRewardsRegistrationEnabled(code)) {
      void prefetchCampaigns();
      const isStale = () => own !== journeys;
      void import('../rewards/resolveRewardsInvite').then(({ resolveRewardsInvite }) =>
        resolveRewardsInvite({ invite, tierParam, bc, jurisdiction: code, isStale }),
      );
      return;
    }
    flowActions.initialize({ jurisdiction: code, showWelcomeOfferChoice: inputs.showWelcomeOfferChoice });
    // Which campaigns are asked for depends on whether this journey offers a choice.
    void prefetchCampaigns();
    // After the form was emptied, which holds the reference.
    settleReferral(code);
    const email = registrationPrefillEmail$.peek();
    if (email) {
      registrationFormState.values[ID.EMAIL].set(email);
      flowActions.setPrefilledEmail(email);
      registrationPrefillEmail$.set(null);
    }
    flowActions.setInitState('ready');
    void settlePromo(params.bc);
    inputs.onStart();
  }

  const run = useEffectEvent(() => {
    if (!jurisdiction || !isReady) return;
    const isOther = initializedJurisdiction$.peek() !== jurisdiction && handled.current !== jurisdiction;
    handled.current = jurisdiction;
    const isNewCode = Boolean(params.bc) && params.bc !== welcomeOffer$.rawBcParam.peek();
    const { ar, invite } = params;
    const isNewInvite = Boolean(invite) && invite !== handledInvite && isRewardsRegistrationEnabled(jurisdiction);
    if (isOther || isNewInvite || registrationPrefillEmail$.peek()) {
      start(jurisdiction);
      return;
    }
    // A link that comes during the journey, or between two visits to it.
    if (ar && ar !== handledReferral) settleReferral(jurisdiction);
    if (isNewCode || (isPromoOpen && !work.current)) void settlePromo(params.bc);
  });
  useEffect(() => run(), [jurisdiction, isReady, params.ar, params.bc, params.invite]);

  useEffect(
    () => () => {
      work.current = null;
    },
    [],
  );
}
