import type { Bets } from '../store/betslipStore';
import { getSlipSymbol } from '../store/currency';
import type { ParlayModel } from '../store/models';

export const NO_WAGER = 'No wager entered';

const isStaked = ({ wager }: { wager: number }): boolean => wager > 0;

/** What the back-end would refuse anyway. */
export function validateBeforePlacement(snapshot: Bets): { isValid: boolean; errors: string[] } {
  const { straights, parlays, roundRobins, teaser } = snapshot;
  const usable = new Set(straights.filter(({ isSuspended }) => !isSuspended).map(({ selectionId }) => selectionId));
  const lacksLegs = ({ legs }: ParlayModel) =>
    Boolean(legs?.length) &&
    legs!.filter(({ selectionId, included }) => included !== false && usable.has(selectionId)).length < 2;

  const rules: [isBroken: boolean, text: string][] = [
    [![...straights, ...parlays, ...roundRobins, ...(teaser ? [teaser] : [])].some(isStaked), NO_WAGER],
    [
      straights.some(({ isSuspended }) => isSuspended) || Boolean(teaser && isStaked(teaser) && teaser.isSuspended),
      'One or more selections are suspended',
    ],
    [
      straights.some((straight) => isStaked(straight) && straight.bettable === false),
      'One or more selections are not bettable',
    ],
    [
      parlays.some((parlay) => isStaked(parlay) && lacksLegs(parlay)),
      'One or more parlays have insufficient valid legs',
    ],
  ];
  const errors = rules.filter(([isBroken]) => isBroken).map(([, text]) => text);
  return { isValid: errors.length === 0, errors };
}
