import { render, screen, fireEvent } from '@testing-library/react-native';
import { SwipeOptions } from '../SwipeOptions/SwipeOptions';

test('a swipe option reports its id, or its place', () => {
  const onClick = jest.fn();
  render(
    <SwipeOptions options={[{ text: 'A' }, { id: 7, text: 'B', onClick }, { text: 'C', bgColor: 'odd', onClick }]} />,
  );
  fireEvent.press(screen.getByLabelText('B'));
  fireEvent.press(screen.getByLabelText('C'));
  expect(onClick.mock.calls.map(([press]) => press.id)).toEqual(['7', '2']);
  expect(screen.getByLabelText('C').props.className ?? 'bg-bg-base').toContain('bg-bg-base');
});
