/*
 * Renders the header with differing props and checks which parts appear and that each control
 * calls its own handler.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ModalContentHeader } from './ModalContentHeader';

it('shows only what it is given', () => {
  const onBack = jest.fn();
  const onClose = jest.fn();
  const { rerender, toJSON } = render(<ModalContentHeader title="" showCloseButton={false} />);
  // An empty title counts as none, so nothing is left to draw.
  expect(toJSON()).toBeNull();

  rerender(<ModalContentHeader title="Log in" onClose={onClose} />);
  expect(screen.getByRole('header')).toHaveTextContent('Log in');
  expect(screen.queryByLabelText('Go back')).toBeNull();
  fireEvent.press(screen.getByLabelText('Close'));

  rerender(<ModalContentHeader title="Log in" showBackButton onBack={onBack} showCloseButton={false} />);
  // The same title turns to capitals as soon as the back button is there.
  expect(screen.getByRole('header')).toHaveTextContent('LOG IN');
  fireEvent.press(screen.getByLabelText('Go back'));
  expect([onBack, onClose].map((each) => each.mock.calls.length)).toEqual([1, 1]);
});
