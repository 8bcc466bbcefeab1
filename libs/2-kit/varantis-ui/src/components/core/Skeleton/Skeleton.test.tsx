/*
 * Checks which styles reach the view when only a height and a margin are passed.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Skeleton } from './Skeleton';

it('keeps the size that its classes give when none is passed, and hands the rest on', () => {
  render(<Skeleton data-testid="block" height={12} style={{ marginTop: 4 }} animation={false} />);
  const style = StyleSheet.flatten(screen.getByTestId('block').props.style);
  expect(style).toMatchObject({ height: 12, marginTop: 4 });
  // toMatchObject lets extra keys pass, so a width that is present but undefined has to be ruled
  // out by itself.
  expect('width' in style).toBe(false);
});
