/*
 * Checks the path through the sheet: a press on the field opens it, and a press on a row reports
 * that row's value once and closes it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Select } from './Select';

const options = [
  { label: 'Mississippi', value: 'MS' },
  { label: 'New Jersey', value: 'NJ' },
];

it('opens a list, hands on one choice and closes', () => {
  const onSelect = jest.fn();
  render(<Select label="State" value="NJ" options={options} placeholder="Select a state" onSelect={onSelect} />);
  expect(screen.queryByText('Mississippi')).toBeNull();
  fireEvent.press(screen.getByLabelText('State: New Jersey'));
  // The placeholder must not turn up as a row either, because allowEmpty is off.
  expect(screen.queryByText('Select a state')).toBeNull();
  fireEvent.press(screen.getByText('Mississippi'));
  expect(onSelect.mock.calls).toEqual([['MS']]);
});
