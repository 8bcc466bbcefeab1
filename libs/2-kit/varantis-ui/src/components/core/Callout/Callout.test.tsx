/*
 * Checks the callout as a user meets it, by roles, names and text: what is shown, in which order,
 * and what a dismissal does. Most tests render once and then rerender with other props to compare
 * two cases.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Callout } from './Callout';

it('shows title and text unless told otherwise, and reports a dismissal without hiding itself', () => {
  const onClose = jest.fn();
  render(
    <Callout
      status="negative"
      title="Sorry"
      description="We could not cash out your bet."
      showDismiss
      onClose={onClose}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Dismiss' }));
  // The title is still there after the press, because hiding is left to the parent through the
  // visible prop.
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Sorry')).toBeTruthy();

  screen.rerender(<Callout title="Sorry" description="Why" showDescription={false} />);
  expect(screen.queryByText('Why')).toBeNull();
  // Without showDismiss and without actions there is no button at all.
  expect(screen.queryByRole('button')).toBeNull();
});

it('puts the secondary action before the primary one', () => {
  render(<Callout title="Ready?" primaryCta={{ text: 'Install' }} secondaryCta={{ text: 'Later' }} />);
  // Matches come back in tree order, so comparing the list checks the order on screen.
  expect(screen.getAllByText(/Install|Later/).map((node) => node.props.children)).toEqual(['Later', 'Install']);
});

it('has one dismiss control when inline, and one spinner when pending', () => {
  // Inline moves the dismiss control from the header to the actions, and the title puts the
  // spinner in the header.
  render(<Callout inline title="Ready to Bet?" status="pending" showDismiss primaryCta={{ text: 'Install' }} />);
  expect(screen.getAllByRole('button', { name: 'Dismiss' })).toHaveLength(1);
  expect(screen.getAllByRole('progressbar')).toHaveLength(1);
  // Without a title the spinner moves to the content, and there must still be just one.
  screen.rerender(<Callout status="pending" description="Cashing out" />);
  expect(screen.getAllByRole('progressbar')).toHaveLength(1);
});

it('draws nothing while hidden, unless it keeps its place', () => {
  render(<Callout title="Sorry" visible={false} />);
  expect(screen.toJSON()).toBeNull();
  screen.rerender(<Callout title="Sorry" visible={false} keepAlive testID="callout" />);
  // A hidden callout carries aria-hidden, so the query has to include hidden elements to find it.
  expect(screen.getByTestId('callout', { includeHiddenElements: true })).toBeTruthy();
});

it("draws the description in the colour it is given, not the status's", () => {
  render(<Callout status="negative" description="Try again." descriptionColor="status-negative" />);
  // Split into whole names, because "text-status-negative" is also the start of
  // "text-status-negative-strong".
  const classes = (screen.getByText('Try again.').props.className as string).split(' ');
  expect(classes).toContain('text-status-negative');
  expect(classes).not.toContain('text-fg-default');
});
