/*
 * Runs the service against a mocked `ApiGatewayClient.post`, so no request leaves the test.
 * `answerWith` sets the answer and `ask` sends one fixed request, whose player ID has a slash to
 * show that it is escaped in the URL.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { PamTetheredRegistrationService } from './tetheredRegistration';

const ask = () =>
  new PamTetheredRegistrationService('https://pam.test').getRegistrationDetails({
    universe: 'bq-ms',
    playerId: '10/01',
    geoComplyPacket: 'packet',
  });

const answerWith = (status: number, body: string) =>
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => {
    const response = new Response(body, { status });
    // A status outside 200–299 must throw, since the service reads the status and body from this
    // error.
    if (!response.ok) throw new ResponseNotOKError(response);
    return response;
  });

test('the packet goes as plain text, and no beacon is no failure', async () => {
  // `more` is in no schema and must still come through.
  const answer = { playerId: '10/01', universe: 'bq-ms', details: null, more: 1 };
  const post = answerWith(200, JSON.stringify(answer));
  expect(await ask()).toEqual(answer);
  expect(post).toHaveBeenCalledWith(
    'https://pam.test/geocomply-tethered-registration/1/bq-ms/10%2F01/registration-details',
    'packet',
    { 'Content-Type': 'text/plain' },
  );
});

// "{}" is JSON of the wrong shape, while "<html>" already fails in `response.json()`. Of 300
// characters 200 are kept, and an empty body leaves out the colon.
test.each([
  [200, '{}', 'Invalid tethered registration response'],
  [200, '<html>', 'Failed to get tethered registration details'],
  [403, '{"code":"No","message":"Never"}', 'Tethered registration failed (403): code No message: Never'],
  [500, 'x'.repeat(300), `Tethered registration failed (500): ${'x'.repeat(200)}`],
  [502, '', 'Tethered registration failed (502)'],
])('failure %#, with status %d, says what went wrong', async (status, body, message) => {
  answerWith(status, body);
  await expect(ask()).rejects.toMatchObject({ message, errorCause: 'NETWORK_UNREACHABLE' });
});
