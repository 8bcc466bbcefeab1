/*
 * Checks the tile's number formatting, progress bounds, turning, game buttons and wheel forwarding
 * by what is rendered, called or returned. Each test sets up its own data and shares nothing with
 * the others.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { CasinoPromoTileFlipper, CtaButtonGroup, PrimaryCtaButton, ProgressBar } from '.';
import { RecommendedGames } from './blocks';
import { formatWageringValue } from './formatWageringValue';
import { clearScrollSurface, forwardWheelEvent, setScrollSurface, useScrollForwarder } from './scrollForwarder';

// 1.999 is rounded to 2.00 and then loses its zeros, and (100 - 25) * 0.5 gives 37.50. An
// undefined multiplier lets the default of 1 apply. The cast is needed because 'as const' makes
// the rows readonly tuples of differing lengths.
it.each([
  [[0.333], '0.33x'],
  [[0.25, undefined, 3], '0.75x'],
  [[1.999], '2x'],
  [[0.5, 'monetary', undefined, 100, 25], '$37.50'],
  [[1, 'monetary', undefined, 1500], '$1,500'],
  [[-1, 'monetary', undefined, 25], '-$25'],
  [[1, 'monetary', undefined, 10.004], '$10.00'],
  [[1, 'monetary'], '$0'],
] as const)('writes %j as %s', (given, text) =>
  expect(formatWageringValue(...(given as unknown as Parameters<typeof formatWageringValue>))).toBe(text),
);

it('keeps progress within its track', () => {
  render(
    <>
      {[-10, 44.5, 250].map((progress) => (
        <ProgressBar key={progress} testId="front" progress={progress} />
      ))}
    </>,
  );
  // The children compare as whole strings because ProgressBar builds its label from one template
  // literal.
  expect(screen.getAllByText(/^Progress/).map(({ props }) => props.children)).toEqual([
    'Progress 0%',
    'Progress 45%',
    'Progress 100%',
  ]);
});

it('leaves only the side that is up within reach', () => {
  const optIn = jest.fn();
  render(
    <CasinoPromoTileFlipper
      frontProps={{
        bannerTitle: 'Bonus',
        primaryActionSlot: (
          <PrimaryCtaButton testId="a" index={0} text="Opt In" accessibilityLabel="" onPress={optIn} />
        ),
      }}
      backSlot={<CtaButtonGroup ctas={[{ text: 'Play', type: 'primary', onPress: jest.fn() }]} />}
    />,
  );
  // A function, so that the tree is searched anew after each turn.
  const reachable = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  // A press on a control of the front must run that control once and leave the front up.
  fireEvent.press(screen.getByRole('button', { name: 'Opt In' }));
  expect(optIn).toHaveBeenCalledTimes(1);
  expect(reachable()).toEqual(['Turn over: Bonus', 'Opt In']);
  fireEvent.press(screen.getByRole('button', { name: 'Turn over: Bonus' }));
  expect(reachable()).toEqual(['Play', 'Turn back: Bonus']);
  fireEvent.press(screen.getByRole('button', { name: 'Turn back: Bonus' }));
  expect(reachable()).toEqual(['Turn over: Bonus', 'Opt In']);
});

it('offers three games at most, and no press where there is nothing to open', () => {
  const onPress = jest.fn();
  // Only 'a' has a handler. Three of the four games get a button, and pressing all three must add
  // up to one call.
  const games = ['a', 'b', 'c', 'd'].map((gameId) => ({
    gameId,
    name: gameId,
    onPress: gameId === 'a' ? onPress : undefined,
  }));
  render(<RecommendedGames games={games} />);
  const buttons = screen.getAllByRole('button');
  buttons.forEach((button) => fireEvent.press(button));
  expect([buttons.length, onPress.mock.calls.length]).toEqual([3, 1]);
});

it('leaves scrolling to the phone', () => {
  const page = {};
  renderHook(useScrollForwarder);
  setScrollSurface(page);
  // Even with a surface set, false tells the caller that the event went nowhere.
  expect(forwardWheelEvent({ deltaY: 10 })).toBe(false);
  clearScrollSurface(page);
});
