/*
 * Renders a price, then rerenders it with another value, since a move exists only between two
 * drawings of the same component. The results are read from the spoken label and from the test ids
 * of the flash and the arrow. The last test covers the crossed-out price on its own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Price, Was } from './Price';

/**
 * Queries may pass over elements hidden from screen readers, so hidden ones are included;
 * otherwise a false could mean hidden instead of absent.
 */
const drawn = (testID: string) => screen.queryByTestId(testID, { includeHiddenElements: true }) !== null;

it('flashes for 400 ms on a move and keeps the arrow until the next one', () => {
  render(<Price value="-110" />);
  screen.getByLabelText('Odds value is -110.');
  screen.rerender(<Price value="+100" />);
  expect(drawn('price-flash')).toBe(true);

  act(() => jest.advanceTimersByTime(400));
  screen.getByLabelText('Odds value increased to +100.');
  expect([drawn('price-flash'), drawn('price-up')]).toEqual([false, true]);

  screen.rerender(<Price value="-105" />);
  screen.getByLabelText('Odds value decreased to -105.');
});

// Each new value is higher than -155, so an arrow that wrongly appeared would point up; checking
// price-up is enough.
it.each([
  ['a change of format', { value: '1.65' }],
  ['a struck-through price', { value: '+100', strikethrough: true }],
  ['a price without indicators or animation', { value: '+100', hideIndicators: true, animation: false }],
])('shows no move for %s', (_, props) => {
  render(<Price value="-155" />);
  screen.rerender(<Price {...props} />);
  expect([drawn('price-flash'), drawn('price-up')]).toEqual([false, false]);
});

it('compares a line by its own value, shows a status and reports a press with its id', () => {
  const onClick = jest.fn();
  render(<Price id="leg-1" type="line" value="-2.5" />);
  screen.rerender(<Price id="leg-1" type="line" value="-1.5" status="suspended" onClick={onClick} />);
  screen.getByText('Suspended');
  // The name must say "Line" and "increased": -1.5 is above -2.5 as a plain number. The second
  // argument stands in for the press event, which the handler passes on ahead of the id.
  fireEvent.press(screen.getByRole('button', { name: 'Line value increased to -1.5.' }), 'event');
  expect(onClick).toHaveBeenCalledWith('event', 'leg-1');
});

it('shows the previous price of a boost only', () => {
  render(<Was variant="boost">+120</Was>);
  screen.getByLabelText('Previous price: +120');
  // Without the boost variant nothing at all is drawn, so the whole tree is null.
  screen.rerender(<Was>+120</Was>);
  expect(screen.toJSON()).toBeNull();
});
