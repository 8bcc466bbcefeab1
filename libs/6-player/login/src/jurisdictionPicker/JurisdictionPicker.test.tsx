/*
 * Renders the picker and its ring and presses through them as a player would, finding most
 * elements by accessible name. The edition set for a test decides whether there are states to
 * choose from, and the observable jurisdiction shows what a pick changed. Both live outside the
 * components, so they carry over to the next test unless reset.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdiction$, resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { Text } from 'react-native';
import { GradientRing } from './GradientRing';
import { JurisdictionPicker } from './JurisdictionPicker';

afterAll(() => setSettingsForTests());
/**
 * Shares the code "nj" with the state's own row but has another key, which shows that selection
 * goes by key.
 */
const extraItems = [{ key: 'history-a', code: 'nj', label: '⏱ a' }];

test('with one jurisdiction there is nothing to pick, unless entries are added', () => {
  setSettingsForTests({ edition: 'varantis-mississippi' });
  resetJurisdictionForTests();
  const { rerender } = render(<JurisdictionPicker />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<JurisdictionPicker extraItems={extraItems} selectedKey="history-a" />);
  expect(screen.getByRole('button', { name: 'Select state, ⏱ a' })).toBeTruthy();
});

test('a pick closes the list, changes the jurisdiction and then tells its owner', () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  const seen: unknown[] = [];
  // Notes the stored code at the moment of the call, so a call made before the change would give a
  // different pair.
  const onSelect = (code: string) => seen.push([code, jurisdiction$.jurisdictionCode.peek()]);
  render(<JurisdictionPicker onSelect={onSelect} extraItems={extraItems} />);
  fireEvent.press(screen.getByText('Select your state'));
  fireEvent.press(screen.getByLabelText('Select New Jersey'));
  expect(seen).toEqual([['nj', 'nj']]);
  fireEvent.press(screen.getByLabelText('Select state, New Jersey'));
  expect(screen.getByLabelText('Select New Jersey')).toBeSelected();
  expect(screen.getByLabelText('Select ⏱ a')).not.toBeSelected();
});

test('the owner may take over the change of state', () => {
  const onCrossStateActivation = jest.fn();
  // Nothing is reset here: the edition and the "nj" picked in the previous test are still in
  // force, so this test can't run alone.
  render(<JurisdictionPicker onCrossStateActivation={onCrossStateActivation} />);
  fireEvent.press(screen.getByLabelText('Select state, New Jersey'));
  fireEvent.press(screen.getByLabelText('Select Pennsylvania'));
  expect(onCrossStateActivation).toHaveBeenCalledWith('pa');
  expect(jurisdiction$.jurisdictionCode.peek()).toBe('nj');
});

test('the ring waits for its size', () => {
  render(
    <GradientRing colors={['#000', '#fff']}>
      <Text>NJ</Text>
    </GradientRing>,
  );
  const ring = screen.getByTestId('gradient-ring');
  // Before the layout event just the content is there; the size of 100 by 44 brings the second
  // child.
  expect(ring.children).toHaveLength(1);
  fireEvent(ring, 'layout', { nativeEvent: { layout: { width: 100, height: 44 } } });
  expect(screen.getByTestId('gradient-ring').children).toHaveLength(2);
});
