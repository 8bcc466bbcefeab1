/*
 * Checks how the size is settled before anything is drawn, and what is then announced and shown.
 */
import { render, screen } from '@testing-library/react-native';
import { Loading } from './Loading';
import { useLoading } from './useLoading';

it.each([
  [{}, 'spinner', 'md', 'xs-bold'],
  [{ type: 'dots', size: 'xl' }, 'dots', 'md', 'xs-bold'],
  [{ type: 'spinner', size: '3xl' }, 'spinner', 'md', 'xs-bold'],
  [{ size: 'xl' }, 'spinner', 'xl', 'sm-bold'],
  [{ size: '2xl' }, 'spinner', '2xl', 'md-bold'],
])('%o is a %s of size %s with a caption in %s', (props, type, size, labelSize) => {
  // The cast to `never` lets "3xl" through, which the type forbids: it has to end as "md", as "xl"
  // does for dots.
  expect(useLoading(props as never)._props).toMatchObject({ type, size, _labelSize: labelSize });
});

it('announces the same words whatever the caller says, and never captions dots', () => {
  render(<Loading type="dots" size="xl" label="Saving" accessibilityLabel="Something else" />);
  const row = screen.getByRole('progressbar', { name: 'Loading content' });
  expect(screen.queryByText('Saving')).toBeNull();
  // One child for each dot, so no caption has slipped into the row.
  expect(row.children).toHaveLength(3);

  // The same caption without a type falls to the spinner, which has to show it.
  screen.rerender(<Loading label="Saving" />);
  expect(screen.getByRole('progressbar', { name: 'Loading content' })).toBeTruthy();
  expect(screen.getByText('Saving')).toBeTruthy();
});
