/*
 * Follows the order that useStillOrder gives while items move, vanish and come back. The items are
 * the letters of a string, each its own id, and sight is switched through a mocked useIsFocused.
 */
import { renderHook } from '@testing-library/react-native';
import { useIsFocused } from 'expo-router';
import { useStillOrder } from './useStillOrder';

// useNavigation gives undefined here, so nothing counts as lying over the tabs.
jest.mock('expo-router', () => ({ useIsFocused: jest.fn(), useNavigation: jest.fn() }));

const setInFront = (isInFront: boolean) => jest.mocked(useIsFocused).mockReturnValue(isInFront);

it('keeps what is in sight in its place, and takes the new order once the page is covered', () => {
  setInFront(true);
  const view = renderHook(({ text }: { text: string }) => useStillOrder([...text], (letter) => letter).join(''), {
    initialProps: { text: 'abc' },
  });
  const show = (text: string) => {
    view.rerender({ text });
    return view.result.current;
  };
  expect(view.result.current).toBe('abc');
  // The known a, b and c stay put; d is new and goes last.
  expect(show('cdba')).toBe('abcd');
  expect(show('dca')).toBe('acd');
  // An empty list isn't stored as the order, so the next line still gets "acd".
  expect(show('')).toBe('');
  expect(show('dca')).toBe('acd');
  setInFront(false);
  expect(show('dca')).toBe('dca');
  setInFront(true);
  // "dca" was stored while the page was covered, and now holds.
  expect(show('acd')).toBe('dca');
  expect(show('xy')).toBe('xy');
});

it('takes the new order, and gives new items their places, when the player refreshes the page', () => {
  setInFront(true);
  const view = renderHook(
    ({ text, count }: { text: string; count: number }) => useStillOrder([...text], (letter) => letter, count).join(''),
    { initialProps: { text: 'abc', count: 0 } },
  );
  const show = (text: string, count: number) => {
    view.rerender({ text, count });
    return view.result.current;
  };
  expect(show('cdba', 0)).toBe('abcd');
  expect(show('cdba', 1)).toBe('cdba');
  // The count is still 1, so the order taken with it holds again.
  expect(show('abcd', 1)).toBe('cdba');
});
