/*
 * Checks that a new phone number is handed over once it is found to be free, and that the same
 * answer does nothing after the screen has been left.
 */
import { checkIdentifierUniqueness } from '@varantis/sign-up-journey/details';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AttestedDetails } from './attestation';
import { ChangePhoneNumber } from './changeScreens';

jest.mock('@varantis/sign-up-journey/details', () => ({ checkIdentifierUniqueness: jest.fn() }));

test.each([
  ['saved', false],
  ['given up by going back', true],
])('a number that is being checked is %s', async (_what, isLeft) => {
  // Holds the promise's resolver, so that the test can unmount the screen first and let the check
  // answer afterwards.
  let answer = (_isFree: boolean) => {};
  jest.mocked(checkIdentifierUniqueness).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const onSave = jest.fn();
  render(<ChangePhoneNumber current={{ mobileNumber: '6015550100' } as AttestedDetails} onSave={onSave} />);
  fireEvent.changeText(screen.getByTestId('attestation-change-phone'), '6015550142');
  fireEvent.press(screen.getByTestId('attestation-save-changes-button'));
  if (isLeft) screen.unmount();
  await act(async () => answer(true));
  expect(onSave.mock.calls).toEqual(isLeft ? [] : [[{ mobileNumber: '6015550142' }]]);
});
