/*
 * Checks the cash-out label in the heads of parlays and straights, and the reason that a locked
 * flex switch gives. The heads look up their legs in the shared store, so each cash-out test sets
 * `straights` before it renders. The flex tests pass all they need as props.
 */
import { betslipStore$, type ParlayModel, type StraightModel } from '@varantis/betslip-data/store';
import { render, screen } from '@testing-library/react-native';
import { fixture, straight } from '../gallery/fixtures';
import { FlexParlaySection } from '../flex/FlexParlaySection';
import { StraightHead } from '../straights/StraightsCard';
import { ParlayHeader } from './ParlayHeader';

// One mark stands for the whole parlay, not one for each leg: two eligible legs give 1, and a
// single leg that isn't eligible brings it to 0.
it.each([
  ['all its legs can', [true, true], 1],
  ['one leg can’t', [true, false], 0],
])('a parlay says that it can be cashed out when %s', (_when, eligible, marks) => {
  const legs = eligible.map((cashoutEligible, index) => straight(`leg-${index}`, { cashoutEligible }));
  betslipStore$.straights.set(legs);
  render(
    <ParlayHeader
      parlay={{ ...fixture.parlays[0]!, legs: legs.map(({ selectionId }) => ({ selectionId, included: true })) }}
    />,
  );
  expect(screen.queryAllByText('Cash Out')).toHaveLength(marks);
});

// The leg in the store stays eligible in each case, so it is the offer spread over the bet that
// takes the label away.
it.each([
  ['a bonus bet', { selectedToken: { id: 'token' }, freebetTokens: { selectedToken: { id: 'token' } } }],
  ['a boosted bet', { selectedBonus: { id: 'boost' } }],
  ['a bet on credits', { rewardCreditsStakePerLine: 500 }],
  ['a flex parlay', { cashoutEligible: false, flex: { ...fixture.parlays[0]!.flex!, enabled: true } }],
])('%s promises no cash-out, and nothing moves up for it', (_which, offer) => {
  const leg = straight('leg', { cashoutEligible: true });
  betslipStore$.straights.set([leg]);
  const legs = [{ selectionId: 'leg', included: true }];
  render(
    <>
      <ParlayHeader parlay={{ ...fixture.parlays[0]!, legs, ...offer } as ParlayModel} />
      <StraightHead straight={{ ...leg, ...offer } as StraightModel} />
    </>,
  );
  // The two queries belong together: no label may be in sight, yet at least one must still be in
  // the tree as a hidden element. That is what keeps the room for it, so that nothing below moves
  // up.
  expect(screen.queryByText('Cash Out')).toBeNull();
  expect(screen.getAllByText('Cash Out', { includeHiddenElements: true })).not.toHaveLength(0);
});

// The switch is locked in both cases; only `errors` differs.
it.each([
  ['the back-end’s reason', [{ message: 'Not with these markets' }], 'Not with these markets'],
  ['its own, where there is none', null, 'Not enough selections for a Flex Parlay'],
])('a locked flex switch gives %s', (_which, errors, reason) => {
  const [parlay] = fixture.parlays;
  render(<FlexParlaySection parlay={parlay!} flex={{ ...parlay!.flex!, bettable: false, errors }} />);
  expect(screen.getByRole('switch')).toBeDisabled();
  expect(screen.getByText(reason)).toBeTruthy();
});
