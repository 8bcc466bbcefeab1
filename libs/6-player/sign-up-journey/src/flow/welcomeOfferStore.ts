import { jurisdictionScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import type { CampaignListResponse } from '../offerContent/campaignSchema';
import type { WelcomeOfferDetails } from '../offerContent/WelcomeOfferDetails';

/** "deepLink": from the link or chosen among offers. "default": what everybody gets. "manual": typed in. */
export type PromoEntryPoint = 'deepLink' | 'default' | 'manual';

interface WelcomeOfferState {
  /** The referral or affiliate reference that was accepted. */
  rawArParam: string | null;
  /** As the link had it, before it was checked. */
  rawBcParam: string | null;
  /** The code that the registration started with. */
  defaultPromoCode: string | null;
  /** The applied code. */
  lastValidatedPromo: string | null;
  validPromo: boolean;
  isValidatingPromo: boolean;
  /** The starting code is on its way; meanwhile nobody is asked for one. */
  isPromoCodeLoading: boolean;
  promoEntryPoint: PromoEntryPoint | null;
  /** What the applied code promises, as far as it is known. */
  welcomeOfferDetails: WelcomeOfferDetails | null;
  campaigns: CampaignListResponse | null;
  /** The state that the campaigns were asked for. */
  campaignsRegion: string | null;
  /** The journey has its code. Only a link with another one than this ("" for none) starts a new search. */
  settledFor: string | null;
  /** Nobody knows yet whether the new player gets what their code promised. */
  isClaimOpen: boolean;
  /** The account stands, but its welcome bonus could not be claimed. */
  pamClaimError: unknown;
}

const newState = (): WelcomeOfferState => ({
  rawArParam: null,
  rawBcParam: null,
  defaultPromoCode: null,
  lastValidatedPromo: null,
  validPromo: false,
  isValidatingPromo: false,
  isPromoCodeLoading: false,
  promoEntryPoint: null,
  welcomeOfferDetails: null,
  campaigns: null,
  campaignsRegion: null,
  settledFor: null,
  isClaimOpen: false,
  pamClaimError: null,
});

/** The welcome offer of the registration under way. The promotions of the sportsbook have a store of their own. */
export const welcomeOffer$ = observable<WelcomeOfferState>(newState());

const setter =
  <Field extends keyof WelcomeOfferState>(field: Field) =>
  (value: WelcomeOfferState[Field]): void => {
    welcomeOffer$.assign({ [field]: value });
  };

export const welcomeOfferActions = {
  setRawArParam: setter('rawArParam'),
  setRawBcParam: setter('rawBcParam'),
  setDefaultPromo: setter('defaultPromoCode'),
  setLastValidatedPromo: setter('lastValidatedPromo'),
  setValidPromo: setter('validPromo'),
  setValidating: setter('isValidatingPromo'),
  setIsPromoCodeLoading: setter('isPromoCodeLoading'),
  setPromoEntryPoint: setter('promoEntryPoint'),
  setWelcomeOfferDetails: setter('welcomeOfferDetails'),
  setCampaigns(campaigns: CampaignListResponse | null, campaignsRegion: string | null): void {
    welcomeOffer$.assign({ campaigns, campaignsRegion });
  },
  setSettledFor: setter('settledFor'),
  setIsClaimOpen: setter('isClaimOpen'),
  setPamClaimError: setter('pamClaimError'),
  clear: (): void => welcomeOffer$.set(newState()),
  /** What is left when a journey ends: the campaigns, which are nobody's own. */
  forgetJourney(): void {
    const { campaigns, campaignsRegion } = welcomeOffer$.peek();
    welcomeOffer$.set({ ...newState(), campaigns, campaignsRegion });
  },
};

// Offers differ from state to state.
jurisdictionScope.register({ name: 'welcome offer', reset: welcomeOfferActions.clear });
