import { act, render, renderAsync, screen } from '@testing-library/react-native';
import { Activity, Suspense, use } from 'react';
import { Text } from 'react-native';
import { observable, useValue, whileObserved } from './index';

const never = new Promise<void>(() => {});
const Never = () => use(never) ?? null;

/** A value, and how many observe it: like a price, it is followed for as long as somebody does. */
function followed() {
  const store$ = observable({ price: 1 });
  const followers = { count: 0 };
  whileObserved(store$.price, () => {
    followers.count += 1;
    return () => (followers.count -= 1);
  });
  const Price = () => <Text>{useValue(store$.price)}</Text>;
  return { store$, followers, Price };
}

const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

it('observes nothing for a render that React has dropped', async () => {
  const { followers, Price } = followed();
  await renderAsync(
    <Suspense fallback={<Text>Loading</Text>}>
      <Price />
      <Never />
    </Suspense>,
  );
  screen.getByText('Loading');
  await pass(10_000);
  expect(followers.count).toBe(0);
});

it('shows what changed while it was hidden, and follows again', async () => {
  const { store$, followers } = followed();
  const currency$ = observable('USD');
  const Price = () => <Text>{`${useValue(currency$)} ${useValue(store$.price)}`}</Text>;
  // As with the compiler: the page above draws nothing anew but what has changed.
  const price = <Price />;
  const page = (mode: 'visible' | 'hidden') => <Activity mode={mode}>{price}</Activity>;
  render(page('visible'));
  // Of values that were drawn again unchanged, React itself doesn't look whether they are still true.
  act(() => currency$.set('CAD'));
  screen.rerender(page('hidden'));
  await pass(10_000);
  expect(followers.count).toBe(0);

  act(() => store$.price.set(2));
  screen.rerender(page('visible'));
  screen.getByText('CAD 2');
  act(() => store$.price.set(3));
  screen.getByText('CAD 3');
  screen.unmount();
  await pass(10);
  expect(followers.count).toBe(0);
});
