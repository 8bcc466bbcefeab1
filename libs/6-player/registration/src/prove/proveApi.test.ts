/*
 * Checks how the growth calls treat refusals, lost connections and good answers.
 * `ApiGatewayClient.post` is replaced by a spy, so the tests decide each response and can read the
 * body that was sent.
 */
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { requestProveOtp, validateProveOtp, validateRewardsJwt } from './proveApi';

let post: jest.SpyInstance;
beforeEach(() => {
  setCurrentJurisdiction('ms');
  post = jest.spyOn(ApiGatewayClient, 'post');
});

const refusal = (status: number, body: string) => new ResponseNotOKError(new Response(body, { status }));
const request = () => requestProveOtp({ phoneNumber: '+16015550134' });

// The first two bodies hold no usable error: '<html>' is not JSON and an empty list fails the
// minimum of one, so an entry is built from the HTTP status. The third is passed on with both
// codes in order.
it.each([
  [503, '<html>', [{ code: 'http.503', message: 'HTTP 503 Service Unavailable' }]],
  [400, '{"errors":[]}', [{ code: 'http.400', message: 'HTTP 400 Bad Request' }]],
  [422, '{"errors":[{"code":20},{"code":31}]}', [{ code: 20 }, { code: 31 }]],
])('hands back a refusal with %i %s as a value', async (status, body, errors) => {
  post.mockRejectedValueOnce(refusal(status, body));
  expect(await request()).toEqual({ errors });
});

it('rejects without an answer, and whenever an invitation is refused', async () => {
  // `RequestFailedError` carries no response, so it is thrown on instead of becoming a value.
  post.mockRejectedValueOnce(new RequestFailedError());
  await expect(request()).rejects.toThrow('Network');
  post.mockRejectedValueOnce(refusal(400, '{}'));
  await expect(validateRewardsJwt({ rewardsJwt: 'x' })).rejects.toThrow('HTTP 400');
});

it('asks for the number without the country’s code, and reads who it belongs to', async () => {
  post.mockResolvedValueOnce(Response.json({ email: ['a•••@b.test', 'second'], isDuplicate: true }));
  const answer = await validateProveOtp({ phoneNumber: '+16015550134', dob: '04/12/1990', otp: '123456' });
  expect(JSON.parse(post.mock.lastCall![1] as string)).toEqual({
    origin: 'registration',
    phoneNumber: '6015550134',
    dob: '04/12/1990',
    password: '123456',
  });
  // The missing profile comes back as null, and of the two addresses the first is kept.
  expect(answer).toMatchObject({ profile: null, isDuplicate: true, maskedEmail: 'a•••@b.test' });
});
