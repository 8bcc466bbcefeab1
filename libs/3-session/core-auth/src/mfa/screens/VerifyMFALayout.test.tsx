/*
 * Plays the player on the code screen: digits are typed, buttons pressed, and the calls to the
 * flow's operations compared. The screen gets its operations and state from VerifyDeviceProvider,
 * so each test changes the provider's props and leaves the layout's alone. The mocks are shared by
 * all tests, and their calls are cleared before each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { VerifyDeviceProvider, type VerifyDeviceProviderProps } from './VerifyDeviceProvider';
import { VerifyMFALayout } from './VerifyMFALayout';

/**
 * Prints its source, so that a test can see both that the link is drawn and what it was given.
 */
const parts = { NeedHelpLink: ({ source }: { source: string }) => <Text>{`Need Help? ${source}`}</Text> };

const onClose = jest.fn();
const onVerify = jest.fn(async (_code: string): Promise<unknown> => undefined);
// Clears the recorded calls but keeps onVerify's default answer, which accepts the code.
beforeEach(() => jest.clearAllMocks());

/**
 * The given props come last and so win over the defaults. The contact has no "@", so the screen
 * starts on the phone.
 */
const view = (props: Partial<VerifyDeviceProviderProps> = {}) => (
  <VerifyDeviceProvider
    contact="601-555-0101"
    onVerify={onVerify}
    onResend={async () => true}
    displayError={null}
    isRateLimited={false}
    isLoading={false}
    {...props}
  >
    <VerifyMFALayout onBack={jest.fn()} onClose={onClose} parts={parts} />
  </VerifyDeviceProvider>
);
/**
 * The async act lets the promises that typing sets off settle before the test looks on.
 */
const type = (code: string) => act(async () => fireEvent.changeText(screen.getByTestId('mfa-code-input'), code));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const INCOMPLETE = 'Please enter the complete 6-digit code.';

test('five digits are refused here; the sixth sends the code and closes the flow', async () => {
  render(view());
  expect(screen.getByText('VERIFY IDENTITY')).toBeOnTheScreen();
  await type('12345');
  await press('Verify');
  expect(screen.getByText(INCOMPLETE)).toBeOnTheScreen();
  expect(onVerify).not.toHaveBeenCalled();
  await type('123456');
  expect(screen.queryByText(INCOMPLETE)).toBeNull();
  // The sixth digit alone sent the code, as "Verify" was pressed only while five stood there.
  expect(onVerify.mock.calls).toEqual([['123456']]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a refused code stays typed and opens nothing', async () => {
  const onSuccess = jest.fn();
  onVerify.mockRejectedValueOnce(new Error('wrong'));
  const { rerender } = render(view({ onSuccess }));
  await type('111111');
  // The message comes from the flow through displayError and not from the rejection, so the test
  // passes it in by hand.
  rerender(view({ onSuccess, displayError: 'Incorrect code. Please try again.' }));
  expect(screen.getByText('Incorrect code. Please try again.')).toBeOnTheScreen();
  expect(screen.getByTestId('mfa-code-input').props.value).toBe('111111');
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
});

test('a flow with a step to follow stays open, and one code is sent once', async () => {
  const onSuccess = jest.fn();
  // Takes over the promise's resolve, which keeps the request open while "Verify" is pressed. The
  // second press must add no call to onVerify.
  let accept = (_answer?: unknown) => {};
  onVerify.mockReturnValueOnce(
    new Promise((resolve) => {
      accept = resolve;
    }),
  );
  render(view({ onSuccess, dismissRootFlowOnSuccess: false }));
  await type('123456');
  await press('Verify');
  await act(async () => accept());
  expect(onVerify).toHaveBeenCalledTimes(1);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();
});

test('the channel changes only once the code went out on it', async () => {
  // The first change is refused and later ones succeed.
  const onChangeChannel = jest.fn(async (): Promise<unknown> => undefined).mockRejectedValueOnce(new Error('no'));
  render(view({ onChangeChannel }));
  await type('123');
  await press('Send code by email instead');
  // After the refusal the digits stay and email is still on offer, so the channel in force has not
  // moved.
  expect(screen.getByTestId('mfa-code-input').props.value).toBe('123');
  await press('Send code by email instead');
  expect(onChangeChannel).toHaveBeenLastCalledWith('email');
  expect(screen.getByText('Send code by text instead')).toBeOnTheScreen();
  expect(screen.getByText(/sent to the email on file/)).toBeOnTheScreen();
  expect(screen.getByTestId('mfa-code-input').props.value).toBe('');
});

test('while a request runs there is no entry and no help', () => {
  const { rerender } = render(view());
  expect(screen.getByText('Need Help? verify-mfa')).toBeOnTheScreen();
  // An empty contact counts as email, but sentToNewContact picks the text that is looked for
  // below.
  rerender(view({ isLoading: true, sentToNewContact: true, contact: '' }));
  expect(screen.queryByText(/Need Help/)).toBeNull();
  expect(screen.getByTestId('mfa-code-input').props.editable).toBe(false);
  expect(screen.getByText(/Enter the code to complete the change/)).toBeOnTheScreen();
});
