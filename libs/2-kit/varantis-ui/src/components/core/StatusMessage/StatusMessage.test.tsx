/*
 * Checks the status message and its list of requirements, and also how field groups and
 * descriptions name and style themselves. The cases render the components and query them mostly as
 * a screen reader would, by label; one calls the group's hook directly and compares the ids it
 * returns.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { Description } from '../Description/Description';
import { FieldGroup } from '../FieldGroup/FieldGroup';
import { useFieldGroup } from '../FieldGroup/useFieldGroup';
import { StatusMessage } from './StatusMessage';
import type { StatusMessageDetailProps } from './StatusMessageDetail';
import { StatusMessageValidation } from './StatusMessageValidation';

test('a message without a text draws nothing; children win over the text', () => {
  const { rerender, toJSON } = render(<StatusMessage status="pending" />);
  expect(toJSON()).toBeNull();
  rerender(
    <StatusMessage text="one" status="pending" icon="icon_ui_error">
      two
    </StatusMessage>,
  );
  expect(screen.getByText('two')).toBeOnTheScreen();
  // The pending status shows its spinner even though an icon was passed as well.
  expect(screen.getByLabelText(/loading/i)).toBeOnTheScreen();
});

test('requirements follow their observable list', () => {
  const details$ = observable<StatusMessageDetailProps[]>([]);
  const { toJSON } = render(<StatusMessageValidation details={details$} />);
  // An empty list draws nothing at all, not an empty container.
  expect(toJSON()).toBeNull();
  // The list is changed from outside React, so act makes sure that the resulting render is done
  // before the queries run.
  act(() =>
    details$.set([
      { label: 'A digit', state: 'failure' },
      { label: 'A letter', state: 'success' },
      { label: 'A sign' },
    ]),
  );
  // The third requirement has no state and is read out as not completed, which differs from a
  // failed one.
  for (const label of ['A digit — not met', 'A letter — met', 'A sign — requirement not completed']) {
    expect(screen.getByLabelText(label)).toBeOnTheScreen();
  }
});

// Only parts that have an id are joined: an error without errorId adds nothing, and with no ids
// the result is undefined rather than an empty string.
test.each([
  [{ description: 'd', descriptionId: 'd1', error: 'e', errorId: 'e1' }, 'd1 e1'],
  [{ description: 'd', descriptionId: 'd1', error: 'e' }, 'd1'],
  [{ error: 'e' }, undefined],
])('a group with %j is described by %j', (props, ids) => expect(useFieldGroup(props)._props._describedBy).toBe(ids));

test('a group is named by its label, else by the given name', () => {
  const { rerender } = render(<FieldGroup role="group" ariaLabel="Choices" />);
  expect(screen.getByLabelText('Choices')).toBeOnTheScreen();
  rerender(<FieldGroup role="group" ariaLabel="Choices" label="Limits" labelId="l1" />);
  // The visible label has taken over, so the given name must be gone.
  expect(screen.queryByLabelText('Choices')).toBeNull();
});

test('a raw colour of a description goes into its style', () => {
  render(<Description description="Hint" textColor="hsl(0 100% 50%)" />);
  expect(screen.getByText('Hint')).toHaveStyle({ color: 'hsl(0 100% 50%)' });
});
