/*
 * Decides what a promotion's button says, whether it is disabled and what a press does. Each kind
 * of button is one object with a test, a text, a disabled rule and an action, and the list at the
 * end sets the order in which the tests are tried. The caller takes the first object whose test
 * passes and asks that same object for the rest, so an action can count on what its own test
 * found. The objects keep no state: what they know comes in with the promotion and the context.
 * Actions that report a press do so before they move the player on.
 */
import {
  Progress,
  StepType,
  type PromotionToken,
  type SportsbookPromotion,
} from '@varantis/reward-center-data/promotions';
import { bonusDetailPath, type RewardRoutes } from '@varantis/reward-center-data/routes';
import { buildGTMBonusCampaign, trackPromoCardCtaClick } from '../promoAnalytics';
import { getDepositStepProgress, getPromoCtaText, getTokenStep, getTokenType, stepsOf, viewBonusText } from './ctaType';
import { resolveCtaLink, resolveTokenRoute } from './links';
import { trackFSPromoCardCtaClick } from './tracking';

/** What a button must know of its player and its place. The card or sheet makes it anew for each press. */
export interface PromoCtaContext {
  /** On a card; else in the sheet with the details. */
  isPromoCard: boolean;
  isAuthenticated: boolean;
  isKycVerified: boolean;
  /**
   * While this holds, the opt-in button is disabled.
   */
  isOptingIn: boolean;
  hasOptedIn: boolean;
  isBonusPromo: boolean;
  tokenType: string;
  /**
   * Without a token the Bet Now strategy does not match.
   */
  token?: PromotionToken;
  location: string;
  primary_tab: string;
  secondary_tab?: string;
  router: { navigate(path: string): void; replace(path: string): void };
  routes: Pick<RewardRoutes, 'refer' | 'freeToPlay' | 'casinoStaticPromo'>;
  /**
   * Takes the way on as a callback, so the maker of the context decides how closing and navigating
   * follow each other.
   */
  dismissDetailSheet(then: () => void): void;
  persistAndHideForLogin(then: () => void): void;
  optInCallback(campaignId: string): void;
  /**
   * `bc` is the code found in the promotion's link, undefined when there is none.
   */
  openRegistration(bc?: string): void;
  openDeposit(): void;
}

type Read<T> = (promo: SportsbookPromotion, context: PromoCtaContext) => T;

/**
 * The caller runs `matches`, `text` and `disabled` while it draws the button, so they must have no
 * side effects. Only `action` waits for a press.
 */
interface PromoCtaStrategy {
  matches: Read<boolean>;
  text: Read<string>;
  disabled: Read<boolean>;
  action: Read<void>;
}

const never = () => false;

/** The promotion code in an editor's link, which may be a bare path. */
function promotionCodeIn(link: string | undefined): string | undefined {
  if (!link) return undefined;
  try {
    // The base is there so that a bare path can be parsed: `/join?bc=ABC` gives `ABC`. A full link
    // ignores the base. A link without `bc` gives undefined, not null.
    return new URL(link, 'https://app.invalid').searchParams.get('bc') ?? undefined;
  } catch {
    // A link that cannot be parsed counts as one without a code, so registration still opens.
    return undefined;
  }
}

/**
 * Sends two reports for one press: the campaign report, with a source made from place and button
 * (a deposit on a card gives `promo-card-deposit-button`), and the general button click.
 */
function trackCampaignButton(promo: SportsbookPromotion, context: PromoCtaContext, button: 'optin' | 'deposit'): void {
  const place = context.isPromoCard ? 'card' : 'detail';
  trackPromoCardCtaClick({
    ...buildGTMBonusCampaign({ promo, source: `promo-${place}-${button}-button` }),
    component: context.isPromoCard ? 'PromotionCard' : 'PromoDetailSheet',
    ctaText: promo.cta_text,
    location: context.location,
  });
  trackFSPromoCardCtaClick(promo, context);
}

const goTo = (path: string, { dismissDetailSheet, router }: PromoCtaContext) =>
  dismissDetailSheet(() => router.navigate(path));

const LOGIN = '/login';

const registrationStrategy: PromoCtaStrategy = {
  matches: ({ vertical }) => vertical === 'registration',
  text: ({ cta_text }) => cta_text || 'Register',
  disabled: never,
  action(promo, context) {
    trackFSPromoCardCtaClick(promo, context);
    const code = promotionCodeIn(promo.cta_link);
    context.dismissDetailSheet(() => context.openRegistration(code));
  },
};

const optInStrategy: PromoCtaStrategy = {
  // Without an `opt_in_status` this fails, and the promotion falls to the strategies below.
  matches: ({ opt_in_status: status }) => Boolean(status?.opt_in_available && !status.customer_opted_in),
  text: getPromoCtaText,
  // A running request locks the button, whatever kind of promotion it is.
  disabled: (_promo, { isOptingIn, hasOptedIn, isBonusPromo }) => isOptingIn || (hasOptedIn && !isBonusPromo),
  // The order of the checks matters: a guest goes to the login before verification is looked at, a
  // verified player joins at once, and the rest go to the check first.
  action(promo, context) {
    trackCampaignButton(promo, context, 'optin');
    if (!context.isAuthenticated) context.persistAndHideForLogin(() => context.router.navigate(LOGIN));
    else if (context.isKycVerified) context.optInCallback(promo.campaign_id ?? '');
    else goTo('/verification/check', context);
  },
};

const referralStrategy: PromoCtaStrategy = {
  // A referral with a link of its own is passed over here, so that a later strategy can follow the
  // link.
  matches: ({ vertical, cta_link }) => vertical === 'referral' && !cta_link,
  text: ({ cta_text }) => cta_text || 'Refer a Friend',
  disabled: never,
  action(promo, context) {
    trackFSPromoCardCtaClick(promo, context);
    goTo(context.isAuthenticated ? context.routes.refer : LOGIN, context);
  },
};

const depositStrategy: PromoCtaStrategy = {
  // Joining must be done or not on offer, and the deposit step still pending. A missing
  // `opt_in_status` counts as not on offer. Once the step is no longer pending, the promotion
  // falls to the strategies below, such as Bet Now.
  matches: (promo) =>
    promo.campaign_type === 'deposit' &&
    Boolean(promo.opt_in_status?.customer_opted_in || !promo.opt_in_status?.opt_in_available) &&
    getDepositStepProgress(promo) === Progress.Pending,
  text: ({ cta_text }) => cta_text || 'Deposit Now',
  disabled: never,
  action(promo, context) {
    trackCampaignButton(promo, context, 'deposit');
    if (context.isAuthenticated) context.dismissDetailSheet(() => context.openDeposit());
    else goTo(LOGIN, context);
  },
};

const betNowStrategy: PromoCtaStrategy = {
  // One fitting step is enough: a pending bet, a completed multiplier, or a credit whatever its
  // progress. A multiplier that is still pending does not count by itself.
  matches: (promo, { token }) =>
    Boolean(token) &&
    !promo.cta_link &&
    !promo.expired &&
    stepsOf(promo).some(
      ({ type, progress }) =>
        (type === StepType.BetPlacement && progress === Progress.Pending) ||
        type === StepType.Credit ||
        (type === StepType.Multiplier && progress === Progress.Completed),
    ),
  text: () => 'Bet Now',
  disabled: never,
  action(promo, context) {
    trackFSPromoCardCtaClick(promo, context);
    goTo(resolveTokenRoute(context.token), context);
  },
};

const bonusStrategy: PromoCtaStrategy = {
  // Needs the sheet, a completed token step and an id to link to. A missing status passes as
  // active; with another status the promotion is left to the next strategy.
  matches(promo, { isPromoCard }) {
    const step = getTokenStep(stepsOf(promo));
    const status = step?.value?.status;
    return (
      !isPromoCard &&
      step?.progress === Progress.Completed &&
      Boolean(step.value?.id) &&
      (!status || status === 'active')
    );
  },
  text: (promo) => viewBonusText(getTokenType(getTokenStep(stepsOf(promo)))),
  disabled: never,
  action(promo, { isPromoCard, dismissDetailSheet, router }) {
    if (isPromoCard) return;
    const bonusId = getTokenStep(stepsOf(promo))?.value?.id ?? '';
    // Replaces the current route, where `goTo` would navigate to a new one.
    dismissDetailSheet(() => router.replace(bonusDetailPath(bonusId)));
  },
};

const isFreeGame = ({ vertical, game_provider, slug_url }: SportsbookPromotion) =>
  vertical === 'games' && Boolean(game_provider || slug_url);

const navigateStrategy: PromoCtaStrategy = {
  // A free game needs no link. Deposit campaigns are kept out of the link rule, so one whose
  // deposit step is no longer pending gets no button from its link alone.
  matches: (promo) => isFreeGame(promo) || (Boolean(promo.cta_link) && promo.campaign_type !== 'deposit'),
  text: ({ cta_text }) => cta_text ?? 'Learn More',
  disabled: never,
  action(promo, context) {
    trackFSPromoCardCtaClick(promo, context);
    const game = isFreeGame(promo)
      ? context.routes.freeToPlay({
          ...(promo.game_provider && { game_provider: promo.game_provider }),
          ...(promo.slug_url && { slug_url: promo.slug_url }),
        })
      : undefined;
    // The game's path is encoded so that its own `?` and `&` stay inside `redirectTo`: `/play?a=1`
    // becomes `/login?redirectTo=%2Fplay%3Fa%3D1`. A guest with an ordinary link goes to the plain
    // login.
    if (!context.isAuthenticated) goTo(game ? `${LOGIN}?redirectTo=${encodeURIComponent(game)}` : LOGIN, context);
    else if (game) goTo(game, context);
    else resolveCtaLink(promo.cta_link ?? '', context.router);
  },
};

/** The first that matches makes the button: an offer to join comes before whatever else a promotion can do. */
export const strategies: readonly PromoCtaStrategy[] = [
  registrationStrategy,
  optInStrategy,
  referralStrategy,
  depositStrategy,
  betNowStrategy,
  bonusStrategy,
  navigateStrategy,
];
