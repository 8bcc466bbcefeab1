/*
 * Turns a tracked step of a promotion into the line and icon that a player sees. getStepLabel
 * looks up a text by kind and progress; when that text is a function, wordsOf first turns the
 * offer's cents and counts into phrases for it to fill in. Whatever has no text gets an empty
 * label, and visibleSteps relies on that to drop the step. The lookups tolerate kinds and
 * progresses outside the table, since steps can hold values that the types don't list.
 */
import { formatCurrency } from '@varantis/core-jurisdiction';
import { centsToDollars } from '@varantis/platform';
import {
  StepType,
  type Progress,
  type TrackingOffer,
  type TrackingStep,
} from '@varantis/reward-center-data/promotions';
import { tokenCTAsByType } from '../promotions/ctaType';

const NUMBERS = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten'];
/**
 * Counts from 0 to 10 have a word; anything else, such as 11, misses the array and is written in
 * digits.
 */
export const numberToWord = (count: number): string => NUMBERS[count] ?? String(count);

/** What a campaign asks for and gives, in words. */
interface StepWords {
  getBetAmount: () => string;
  getBetFrequency: () => string;
  credits: string;
  deposit: string;
  value: string;
  noun: string;
}

type StepText = string | ((words: StepWords) => string);
/**
 * Partial, because a missing progress has a meaning: no label, so no row.
 */
type StepTexts = Partial<Record<Progress, StepText>>;

const bet: StepText = ({ getBetAmount }) => `Bet ${getBetAmount()}`;
const bets: StepText = ({ getBetFrequency }) => `Place ${getBetFrequency()}`;
const credits: StepText = (words) => `Get ${words.credits}`;
const deposit: StepText = (words) => `Deposit at least ${words.deposit}`;
const token: StepText = ({ value, noun }) => `Get ${value} ${noun}`;
const PERIOD = 'on cash wagers placed and settled in the specified period';
const multiplier: StepText = ({ value, noun }) => `Get ${value} ${noun} ${PERIOD}`;

/** A step reads by its kind and by how far the player has come. */
const stepsByTypeAndProgress: Readonly<Record<StepType, StepTexts>> = {
  activate: { pending: 'Activate', completed: 'Activated', failed: 'Activate' },
  'bet-placement': {
    pending: bet,
    completed: bet,
    failed: bet,
    'pending-settlement': bet,
    'pending-frequency': bets,
    'completed-frequency': bets,
    'failed-frequency': bets,
  },
  credit: {
    incomplete: credits,
    'incomplete-settlement': credits,
    pending: credits,
    failed: credits,
    'pending-settlement': (words) => `Get ${words.credits} (Pending)`,
    completed: (words) => `Congrats your ${words.credits} are ready!`,
  },
  deposit: { pending: deposit, completed: deposit, failed: deposit },
  multiplier: {
    incomplete: multiplier,
    'incomplete-settlement': multiplier,
    pending: multiplier,
    failed: multiplier,
    'pending-settlement': ({ value, noun }) => `Get ${value} ${noun} ${PERIOD} (Pending)`,
    completed: ({ value, noun }) => `Receive ${value} ${noun} ${PERIOD}`,
  },
  'opted-in': { pending: 'Opt In', completed: 'Opted In', failed: 'Opt In' },
  token: {
    incomplete: token,
    'incomplete-settlement': token,
    pending: token,
    failed: token,
    'pending-settlement': ({ value, noun }) => `Get ${value} ${noun} (Pending)`,
    // The verb hangs on the progress and the noun on the reward's count, so the plural sentence
    // needs its own progress below.
    completed: ({ value, noun }) => `Congrats your ${value} ${noun} is ready!`,
    'completed-plural': ({ value, noun }) => `Congrats your ${value} ${noun} are ready!`,
  },
};

/** Stands under a step that gives credits. */
export const CREDITS_NOTE =
  'It may take up to 24 hours for Reward Credits and Tier Credits to appear in your account following bet settlement.';

const dollars = (cents: number): string => formatCurrency(centsToDollars(cents), { stripZeros: true });

/** Nothing in place of a number that wasn't sent: a wrong amount would be a promise. */
function wordsOf(offer: TrackingOffer | undefined, step: TrackingStep): StepWords {
  // Only undefined counts as not sent. An empty minimum makes the bet read "Bet on any sport" and
  // leaves the "of ... or more" out of the frequency.
  const minimum = offer?.minimumBetCents === undefined ? '' : dollars(offer.minimumBetCents);
  const count = offer?.numberOfBets ?? 1;
  // A credit amount of zero is dropped like a missing one. With 1500 and 20 the result is "1,500
  // Reward Credits and 20 Tier Credits"; with neither it is plain "credits".
  const amounts = [
    offer?.rewardCredits && `${offer.rewardCredits.toLocaleString('en-US')} Reward Credits`,
    offer?.tierCredits && `${offer.tierCredits.toLocaleString('en-US')} Tier Credits`,
  ].filter(Boolean);
  const { reward } = offer ?? {};
  const isPlural = (reward?.count ?? 1) > 1;
  // The count comes first, and only when above one, which is also what makes the assertions on it
  // hold: two rewards of 500 cents give "two $5".
  const value = [
    isPlural && numberToWord(reward!.count!),
    reward?.amountCents !== undefined && dollars(reward.amountCents),
    reward?.percentage !== undefined && `${reward.percentage}%`,
    reward?.multiple !== undefined && `${reward.multiple}x`,
  ].filter(Boolean);
  // The offer's reward type wins over the type on the step's own value. The s is added for a
  // plural only if the noun lacks one, so "Reward Credits" stays as it is.
  const noun = tokenCTAsByType[reward?.type ?? step.value?.type ?? ''] ?? 'Bonus';
  return {
    getBetAmount: () => (minimum ? `${minimum} or more` : 'on any sport'),
    getBetFrequency: () =>
      `${numberToWord(count)} ${count === 1 ? 'bet' : 'bets'}${minimum && ` of ${minimum} or more`}`,
    credits: amounts.join(' and ') || 'credits',
    deposit: offer?.minimumDepositCents === undefined ? 'the minimum' : dollars(offer.minimumDepositCents),
    value: value.join(' ') || 'your',
    noun: isPlural && !noun.endsWith('s') ? `${noun}s` : noun,
  };
}

/** Nothing for a progress that the kind of step doesn't know. */
export function getStepLabel(step: TrackingStep, offer?: TrackingOffer): string {
  const text = stepsByTypeAndProgress[step.type]?.[step.progress];
  return (typeof text === 'function' ? text(wordsOf(offer, step)) : text) ?? '';
}

const ICONS: Record<StepType, string> = {
  [StepType.Activate]: 'icon_ui_boost',
  [StepType.BetPlacement]: 'icon_ui_ticket',
  [StepType.Credit]: 'ui_coins',
  [StepType.Deposit]: 'ui_deposit',
  [StepType.Multiplier]: 'icon_ui_boost',
  // A tick would say that it is done.
  [StepType.OptIn]: 'icon_ui_promotions',
  [StepType.Token]: 'icon_ui_gift',
};

/**
 * Covers "completed-frequency" and "completed-plural" too. It needs a progress to be there, which
 * holds for steps that came through visibleSteps.
 */
const isDone = ({ progress }: TrackingStep) => progress.startsWith('completed');

export const getStepIcon = (step: TrackingStep): { name: string; color: string } =>
  isDone(step)
    ? { name: 'ui_checkmark_circle_filled', color: 'status-positive' }
    : { name: ICONS[step.type] ?? 'icon_ui_promotions', color: 'fg-moderate' };

/** The steps that are asked of this player. A progress that this version has no words for would be an empty row. */
export const visibleSteps = (steps: readonly TrackingStep[] | undefined): readonly TrackingStep[] =>
  (steps ?? []).filter((step) => getStepLabel(step) !== '');
