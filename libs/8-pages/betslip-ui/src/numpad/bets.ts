import {
  type Bet,
  betslipStore$,
  type ParlayModel,
  type RoundRobinModel,
  selectOfferedRoundRobins,
  selectionsById$,
  type StraightModel,
  type TeaserModel,
} from '@varantis/betslip-data/store';
import { type Observable, useValue } from '@varantis/state';
import type { BetRef } from './target';

type Read = <T>(value$: Observable<T>) => T;

const peek: Read = (value$) => value$.peek() as never;
const watch: Read = (value$) => value$.get() as never;

const finders = {
  straight: (read: Read, id: string) => read(selectionsById$)[id],
  parlay: (read: Read, id: string) => read(betslipStore$.parlays).find((parlay) => parlay.id === id),
  roundRobin: (read: Read, id: string) => read(betslipStore$.roundRobins).find(({ type }) => type === id),
  teaser: (read: Read) => read(betslipStore$.teaser),
  wagerAll: () => undefined,
} satisfies Record<BetRef['betType'], (read: Read, id: string) => Bet | undefined>;

/** Handlers look the bet up at the moment of a press: it may have left the slip since the card was drawn. */
export const findBet = ({ betType, id }: BetRef): Bet | undefined => finders[betType](peek, id);

/** Its stake is the free bet's amount, whatever is typed. */
export const isPaidByFreebet = (bet: Bet): boolean =>
  Boolean((bet as Partial<StraightModel>).selectedToken ?? bet.freebetTokens?.selectedToken);

/** Only such a bet is offered a cash-out later. */
export const isPlainCashBet = (bet: Bet): boolean =>
  !isPaidByFreebet(bet) &&
  !bet.selectedBonus &&
  !(bet.rewardCreditsStakePerLine > 0) &&
  !(bet as Partial<ParlayModel>).flex?.enabled;

/** For computed values and observers. */
export const watchBet = ({ betType, id }: BetRef): Bet | undefined => finders[betType](watch, id);

// Each redraws its caller when this one bet changes: models are replaced, never changed in place.
export const useStraight = (id: string): StraightModel | undefined => useValue(() => finders.straight(watch, id));
/** A parlay can be cashed out when all its legs can. */
export const useCanCashOutAll = (ids: readonly string[]): boolean =>
  useValue(() => ids.length > 0 && ids.every((id) => finders.straight(watch, id)?.cashoutEligible === true));
export const useParlay = (id: string): ParlayModel | undefined => useValue(() => finders.parlay(watch, id));
export const useRoundRobin = (type: string): RoundRobinModel | undefined =>
  useValue(() => finders.roundRobin(watch, type));
export const useTeaser = (): TeaserModel | undefined => useValue(() => finders.teaser(watch));

/** The ids of a list of bets, which change only when a bet comes or goes. */
const useIds = (ids: () => string[]): string[] => {
  const key = useValue(() => ids().join('\n'));
  return key ? key.split('\n') : [];
};
export const useStraightSelectionIds = (): string[] =>
  useIds(() => watch(betslipStore$.straights).map(({ selectionId }) => selectionId));
export const useParlayIds = (): string[] => useIds(() => watch(betslipStore$.parlays).map(({ id }) => id));
export const useRoundRobinTypes = (): string[] =>
  useIds(() => selectOfferedRoundRobins({ roundRobins: watch(betslipStore$.roundRobins) }).map(({ type }) => type));
