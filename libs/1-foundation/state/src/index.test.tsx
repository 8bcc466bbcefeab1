/*
 * Counts the renders of a component that reads one field, to show that a change to its sibling
 * leaves it alone.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { observable, useValue } from './index';

it('re-renders a reader when the field it reads changes, and only then', () => {
  const store$ = observable({ price: 1, name: 'a' });
  let renders = 0;
  function Price() {
    renders += 1;
    return <Text className="text-lg">{useValue(store$.price)}</Text>;
  }
  render(<Price />);
  act(() => store$.name.set('b'));
  // Still the first render: the reader tracks `price` alone.
  expect(renders).toBe(1);
  act(() => store$.price.set(2));
  expect(screen.getByText('2')).toBeTruthy();
});
