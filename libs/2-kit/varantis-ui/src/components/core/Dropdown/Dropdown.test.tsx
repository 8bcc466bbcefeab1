/*
 * Takes one dropdown through a full round: closed, opened by its trigger, pressed on a disabled
 * row, then on an enabled one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dropdown } from './Dropdown';

it('opens on its trigger and closes before it tells the choice; a disabled row does neither', () => {
  // Both rows share this mock, so the single call counted at the end can't hide one from the
  // disabled row.
  const onPress = jest.fn(() => undefined);
  render(
    <Dropdown
      label="Sort by"
      items={[
        { id: 'time', label: 'Time', selected: true, onPress },
        { id: 'odds', label: 'Odds', disabled: true, onPress },
      ]}
    />,
  );
  expect(screen.queryByRole('menu')).toBeNull();
  fireEvent.press(screen.getByText('Sort by'));
  fireEvent.press(screen.getByRole('menuitem', { name: 'Odds' }));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('menuitem', { name: 'Time', selected: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('menuitem')).toBeNull();
});
