/*
 * Drives the component through renders and fake time, then reads the drawn text and searches the
 * serialised style for the rise colour.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { AnimatedNumber } from './AnimatedNumber';

const text = () => screen.getByTestId('number');
const isTinted = () => JSON.stringify(text().props.style).includes('#34D399');
// In small steps: what is drawn at the end of one starts the timers of the next.
const pass = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 20) act(() => jest.advanceTimersByTime(20));
};

it('counts to the new value and shows a rise, not a fall, for two seconds', () => {
  const value$ = observable<number | null>(null);
  render(<AnimatedNumber testID="number" value={value$} duration={250} upColor="#34D399" />);
  expect(text()).toHaveTextContent('$0.00');

  act(() => value$.set(1234.5));
  pass(100);
  // At 100 of 250 ms the eased run has done 1 - 0.6³, about 78%, so it shows roughly 968.
  expect(text()).not.toHaveTextContent('$1,234.50');
  expect(isTinted()).toBe(true);
  pass(200);
  expect(text()).toHaveTextContent('$1,234.50');
  pass(1500);
  // A second rise starts the hold anew.
  act(() => value$.set(2000));
  // The second run takes 250 ms and its hold 2000, so the tint is still there at 1900 ms and gone
  // at 2400.
  pass(1900);
  expect(isTinted()).toBe(true);
  pass(500);
  expect(isTinted()).toBe(false);

  act(() => value$.set(5));
  pass(100);
  // A fall replaces the rise at once, and without a downColor it has no tint.
  expect(isTinted()).toBe(false);
  pass(300);
  expect(text()).toHaveTextContent('$5.00');
});

it('shows the new value at once, and untinted, when not animated', () => {
  const draw = (value: number) => (
    <AnimatedNumber testID="number" value={value} format="integer" animated={false} upColor="#34D399" />
  );
  render(draw(1));
  screen.rerender(draw(1500));
  expect(text()).toHaveTextContent('1,500');
  expect(isTinted()).toBe(false);
});
