/*
 * Checks that the header shows "Cash Out" once when both legs are eligible, and not at all when
 * one of them isn't.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { render, screen } from '@testing-library/react-native';
import { fixture, straight } from '../gallery/fixtures';
import { ParlayHeader } from './ParlayHeader';

it.each([
  ['all its legs can', [true, true], 1],
  ['one leg can’t', [true, false], 0],
])('a parlay says that it can be cashed out when %s', (_when, eligible, marks) => {
  // The parlay's legs carry just an id and `included`, so eligibility has to be in the store
  // before rendering.
  const legs = eligible.map((cashoutEligible, index) => straight(`leg-${index}`, { cashoutEligible }));
  betslipStore$.straights.set(legs);
  render(
    <ParlayHeader
      parlay={{ ...fixture.parlays[0]!, legs: legs.map(({ selectionId }) => ({ selectionId, included: true })) }}
    />,
  );
  expect(screen.queryAllByText('Cash Out')).toHaveLength(marks);
});
