/*
 * Checks the full betslip through presses and changes to the betslip store. The tests cover
 * presses while a bet is being placed, a teaser withdrawn during typing, and the segment chosen
 * when a parlay is priced late. They share one store, so each sets the state it relies on before
 * it renders.
 */
import { clearAll } from '@varantis/betslip-data';
import { setFullBetslipSegment, betslipStore$, placeWagerStore$ } from '@varantis/betslip-data/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment } from 'react';
import { fixture, straight } from '../gallery/fixtures';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { BetslipContainer } from './BetslipContainer';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

function renderSlip(hasNumpad = true) {
  // Fragment leaves the numpad's context empty, as on the desktop, and the container then has to
  // do without it.
  const Frame = hasNumpad ? NumpadProvider : Fragment;
  render(
    <Frame>
      <BetslipContainer
        isShown
        isAuthenticated
        geoStatus="in-bounds"
        onOddsSettingsPress={jest.fn()}
        onAction={jest.fn()}
      />
    </Frame>,
  );
}

it('a second press on "Place Bet" does nothing to the cards that have moved under the finger', () => {
  betslipStore$.straights.set([straight('lions'), straight('bears')]);
  setFullBetslipSegment('straight');
  renderSlip();
  // Looks the button up at each press, so the second press meets the cards as they then stand.
  const removeFirst = () => fireEvent.press(screen.getAllByRole('button', { name: /^Remove selection/ })[0]!);
  // The container now has pointerEvents 'none', which fireEvent respects on a parent too, so the
  // press is dropped and the count stays at 2.
  act(() => placeWagerStore$.placementState.set('placing'));
  removeFirst();
  expect(betslipStore$.selectionCount.peek()).toBe(2);
  act(() => placeWagerStore$.placementState.set('notPlacing'));
  removeFirst();
  expect(betslipStore$.selectionCount.peek()).toBe(1);
});

it('the numpad goes with a teaser that is withdrawn while its stake is typed', () => {
  betslipStore$.assign({ ...fixture, parlays: [], fullBetslipSegment: 'teasers' });
  renderSlip();
  fireEvent.press(screen.getByRole('button', { name: /^Wager, .*Teaser/ }));
  fireEvent.press(screen.getByRole('button', { name: '4' }));
  // The withdrawal changes the resolved segment, and the container answers by dismissing the
  // numpad. The 4 typed before has to survive that.
  act(() => betslipStore$.teaser.set({ ...betslipStore$.teaser.peek()!, bettable: false }));
  expect(screen.queryByRole('button', { name: '4' })).toBeNull();
  expect(betslipStore$.teaser.peek()?.userEnteredWagerString).toMatch(/4$/);
});

// Each row holds the title, whether there is a numpad, whether the player is typing, and the
// segment expected at the end.
it.each([
  ['is shown', true, false, 'parlay'],
  ['leaves a player alone who types into a straight bet', true, true, 'straight'],
  ['leaves a player alone who types on a desktop, without a numpad', false, true, 'straight'],
])('the parlay of a link that is priced late %s', (title, hasNumpad, isTyping, segment) => {
  clearAll();
  // Ids are all alike in tests, and for one slip the segment is chosen once.
  betslipStore$.assign({
    betslipStateId: title,
    straights: [straight('lions'), straight('bears')],
    isBetBuildingLoading: true,
  });
  renderSlip(hasNumpad);
  if (isTyping) fireEvent.press(screen.getAllByRole('button', { name: /^Wager, Boston/ })[0]!);
  // The parlay and the end of loading arrive together. Only then does the container choose: the
  // parlay if nobody types, otherwise it leaves the segment as it is.
  act(
    () => void betslipStore$.assign({ parlays: [{ ...fixture.parlays[0]!, flex: null }], isBetBuildingLoading: false }),
  );
  expect(betslipStore$.fullBetslipSegment.peek()).toBe(segment);
});
