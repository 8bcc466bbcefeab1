/*
 * Tests the tile from outside: its role and spoken name, what a press reports, and which content
 * takes the place of which.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Tile } from './Tile';

it('is one button read by its texts, and reports the state a press asks for', () => {
  const onSelect = jest.fn();
  const draw = (props: object) => (
    <Tile id="parlay" title="Parlay" description="Several picks" onSelect={onSelect} {...props} />
  );
  render(draw({ selected: true }));
  // The name is title and description joined by a comma, as the texts themselves are hidden from
  // assistive technology.
  fireEvent.press(screen.getByRole('button', { name: 'Parlay, Several picks', selected: true }));
  // A selected tile asks to be unselected, hence false.
  expect(onSelect).toHaveBeenCalledWith({ id: 'parlay', selected: false });
  screen.rerender(draw({ disabled: true }));
  fireEvent.press(screen.getByRole('button', { disabled: true }));
  // Still the one call from before: the disabled tile passed no press on.
  expect(onSelect).toHaveBeenCalledTimes(1);
});

it('shows its children in place of the texts, and its placeholder in place of everything', () => {
  render(
    <Tile title="Parlay">
      <Text>own</Text>
    </Tile>,
  );
  expect(screen.getByText('own')).toBeTruthy();
  // Hidden elements are included because the title is hidden when drawn; without that the search
  // would find nothing in either case.
  expect(screen.queryByText('Parlay', { includeHiddenElements: true })).toBeNull();
  screen.rerender(
    <Tile title="Parlay" skeleton>
      <Text>own</Text>
    </Tile>,
  );
  expect(screen.getByLabelText('Loading tile')).toBeTruthy();
  expect(screen.queryByText('own')).toBeNull();
});
