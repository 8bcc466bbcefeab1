/*
 * Checks what the login reports send to analytics and to monitoring. The analytics logger is a
 * mock whose calls are read back as events, and the error capture is a spy that sends nothing.
 * Most tests look for what is left out, since an empty value must not appear as a field.
 */
import { logEvent } from '@varantis/core-analytics';
import { monitoring } from '@varantis/core-monitoring';
import { trackErrorEvent, trackLoginFormOpened, trackLoginSuccess, trackOneTimePasscode } from './loginAnalytics';

jest.mock('@varantis/core-analytics', () => ({ logEvent: jest.fn() }));

const events = () => jest.mocked(logEvent).mock.calls.map(([event]) => event);
let captureError: jest.SpyInstance;
beforeEach(() => {
  jest.mocked(logEvent).mockClear();
  captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => undefined);
});
/**
 * Reads the first captured error only. The context arrives as JSON text and is parsed for
 * comparison.
 */
const reported = () => {
  const [error, attributes] = captureError.mock.calls[0];
  return { message: error.message, context: JSON.parse(attributes.context) };
};

const failure = {
  errorLocation: 'credentials',
  errorMessage: 'Invalid',
  errorType: 'api',
  errorCode: 'CREDENTIALS_INVALID',
};

// The second row shows the backend's text replacing the given one in the message. In the last row
// the status is a string and the code is empty, so only 'Invalid' remains.
test.each([
  [{ ...failure, httpStatus: 401 }, 'HTTP 401 · CREDENTIALS_INVALID · Invalid', { http_status: '401' }],
  [{ ...failure, httpStatus: 401, backendError: 'no' }, 'HTTP 401 · CREDENTIALS_INVALID · no', { http_status: '401' }],
  [failure, 'CREDENTIALS_INVALID · Invalid', {}],
  [{ ...failure, httpStatus: '401', errorCode: '' }, 'Invalid', {}],
])('a refused login %j is reported as "%s"', (given, message, status: object) => {
  trackErrorEvent(given);
  // The status is taken out first, so that its absence can be compared with an empty object.
  const { http_status, ...rest } = events()[0]!.parameters!;
  expect({ ...(http_status === undefined ? {} : { http_status }) }).toEqual(status);
  expect('error_code' in rest).toBe(Boolean(given.errorCode));
  expect(reported().message).toBe(message);
  // Monitoring gets the numeric status exactly when the event gets its text form.
  expect('httpStatus' in reported().context).toBe('http_status' in status);
});

test('a failed code without a text has one in monitoring; what is empty is left out', () => {
  trackOneTimePasscode({ otpStatus: 'validated', screenName: 'mfa' });
  expect(captureError).not.toHaveBeenCalled();
  trackOneTimePasscode({ otpStatus: 'failed', screenName: 'mfa', errorMessage: '', httpStatus: null });
  // The empty text and the null status leave no key behind, while the message falls back to a
  // fixed one.
  expect(reported()).toEqual({ message: 'OTP validation failed', context: { otp_status: 'failed' } });
});

test('a success without session and last login names neither', () => {
  trackLoginSuccess({ playerId: '1', loginMethod: 'manual', pamSessionId: null, lastLogin: '' });
  // With a single name in the list, the negated match fails as soon as that key exists.
  expect(Object.keys(events()[0]!.parameters!)).not.toEqual(expect.arrayContaining(['pam_session_id']));
  expect(Object.keys(events()[0]!.parameters!)).not.toEqual(expect.arrayContaining(['last_login']));
});

test('the opened form is told twice, "login" first', () => {
  trackLoginFormOpened();
  expect(events().map(({ name }) => name)).toEqual(['login', 'form_open']);
});
