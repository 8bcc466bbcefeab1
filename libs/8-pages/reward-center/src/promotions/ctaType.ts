/*
 * Decides what the button of a promotion says. getCtaType reads the tracking steps and the end of
 * the opt-in and names the next action; getPromoCtaText puts the state of the opt-in before that
 * and turns the result into a label. The token helpers find the bonus step, its type and whether
 * it can be used, and the bonus names here also serve the step labels.
 */
import { platformNow } from '@varantis/platform';
import {
  Progress,
  StepType,
  type SportsbookPromotion,
  type TrackingStep,
} from '@varantis/reward-center-data/promotions';
import type { PromoCtaContext } from './strategies';

const CTA_TYPE = {
  ACTIVATE: 'CTA_TYPE_ACTIVATE',
  OPT_IN: 'CTA_TYPE_OPT_IN',
  BET_NOW: 'CTA_TYPE_BET_NOW',
  DEPOSIT_NOW: 'CTA_DEPOSIT_NOW',
  BONUS: 'CTA_TYPE_BONUS',
  NONE: 'CTA_TYPE_NONE',
} as const;
type CtaType = (typeof CTA_TYPE)[keyof typeof CTA_TYPE];

/** What follows "View Your", by the type of the bonus. */
export const tokenCTAsByType: Readonly<Record<string, string | undefined>> = {
  BetReset: 'Bonus',
  CampaignToken: 'Bonus',
  VrnFreeBetToken: 'Bonus Bet',
  Default: 'Bonus',
  FreeBetToken: 'Bonus Bet',
  ProfitBoostToken: 'Profit Boost',
  RewardCreditsMultiplierToken: 'Reward Credits',
  TBD: 'TBD',
  TierCreditsMultiplierToken: 'Tier Credits',
  TieredProfitBoostToken: 'Parlay Escalator Profit Boost',
};

export const viewBonusText = (tokenType: string): string => `View Your ${tokenCTAsByType[tokenType] ?? 'Bonus'}`;

export const stepsOf = (promo: SportsbookPromotion | undefined): readonly TrackingStep[] =>
  promo?.playerPromotionTracking?.steps ?? [];

/**
 * Only the first step of a kind counts; later ones of the same kind are ignored.
 */
const firstStep = (steps: readonly TrackingStep[], type: StepType): TrackingStep | undefined =>
  steps.find((step) => step.type === type);

export const getTokenStep = (steps: readonly TrackingStep[]): TrackingStep | undefined =>
  firstStep(steps, StepType.Token);

/**
 * A missing type and the placeholder "TBD" both become "Default", which reads "View Your Bonus".
 */
export function getTokenType(step: TrackingStep | undefined): string {
  const type = step?.value?.type;
  return type && type !== 'TBD' ? type : 'Default';
}

/** The promotion has given a bonus that can still be used. */
export const isBonusPromo = (step: TrackingStep | undefined): boolean =>
  step?.progress === Progress.Completed && Boolean(step.value?.id) && step.value?.status === 'active';

export const getDepositStepProgress = (promo: SportsbookPromotion): Progress | undefined =>
  firstStep(stepsOf(promo), StepType.Deposit)?.progress;

/** Whole seconds from b to a; -1 when one of them is no date. */
function getTimeDifference(a: string, b: string): number {
  // Date.parse gives NaN for unreadable text, and NaN would fail the comparison in getCtaType; -1
  // makes such an end count as over.
  const milliseconds = Date.parse(a) - Date.parse(b);
  return Number.isNaN(milliseconds) ? -1 : Math.trunc(milliseconds / 1000);
}

export function getCtaType(promo: SportsbookPromotion | undefined): CtaType {
  // One reading of the clock serves both sides, so a missing end gives exactly 0 seconds, which is
  // over.
  const now = new Date(platformNow()).toISOString();
  // Without an end to its opt-in a promotion counts as over.
  const isOver = !promo || getTimeDifference(promo.opt_in_status?.endDate ?? now, now) <= 0;
  const steps = stepsOf(promo);
  const progressOf = (type: StepType) => firstStep(steps, type)?.progress;
  const multiplier = firstStep(steps, StepType.Multiplier);
  // The order matters: a pending opt-in hides the later steps, and betting comes before
  // depositing. A credit step leads to "Bet Now" at any progress, while a deposit must be pending.
  if (!isOver) {
    if (progressOf(StepType.OptIn) === Progress.Pending) return multiplier ? CTA_TYPE.ACTIVATE : CTA_TYPE.OPT_IN;
    if (progressOf(StepType.BetPlacement) === Progress.Pending || firstStep(steps, StepType.Credit))
      return CTA_TYPE.BET_NOW;
    if (progressOf(StepType.Deposit) === Progress.Pending) return CTA_TYPE.DEPOSIT_NOW;
    if (multiplier?.progress === Progress.Completed) return CTA_TYPE.BET_NOW;
  }
  // Also reached after the opt-in has ended, since a bonus already given can outlive it.
  return isBonusPromo(getTokenStep(steps)) ? CTA_TYPE.BONUS : CTA_TYPE.NONE;
}

const TEXTS: Partial<Record<CtaType, string>> = {
  [CTA_TYPE.OPT_IN]: 'Opt In',
  [CTA_TYPE.BET_NOW]: 'Bet Now',
  [CTA_TYPE.DEPOSIT_NOW]: 'Deposit Now',
  [CTA_TYPE.ACTIVATE]: 'Activate',
};

const getCtaText = (type: CtaType, tokenType: string): string =>
  type === CTA_TYPE.BONUS ? viewBonusText(tokenType) : (TEXTS[type] ?? '');

type LabelContext = Pick<PromoCtaContext, 'isOptingIn' | 'hasOptedIn' | 'isPromoCard' | 'isBonusPromo' | 'tokenType'>;

/** The label of the opt-in button, before, during and after. */
export function getPromoCtaText(promo: SportsbookPromotion, context: LabelContext): string {
  if (context.isOptingIn) return 'Opting In...';
  if (!context.hasOptedIn) return 'Opt In';
  if (!context.isPromoCard && context.isBonusPromo) return viewBonusText(context.tokenType);
  // The promotion's own text wins if it isn't empty. With no action left the label is empty.
  return promo.cta_text || getCtaText(getCtaType(promo), context.tokenType);
}
