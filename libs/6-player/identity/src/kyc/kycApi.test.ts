/*
 * Checks how the calls of the identity service turn answers into results, errors and reports.
 * Spies stand in for the gateway, so each case decides what the service says.
 */
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { monitoring } from '@varantis/core-monitoring';
import { postKYC, submitAdhocDocuments, submitSSN } from './kycApi';

beforeEach(() => jurisdiction$.jurisdictionCode.set('ms'));

const refuse = (status: number, body: object) =>
  jest.spyOn(ApiGatewayClient, 'post').mockRejectedValueOnce(new ResponseNotOKError(Response.json(body, { status })));

// A reason that the app doesn't know restricts the account at 403 only. At 400 the same
// 'self-excluded' lets the gateway's own error through, which still has its `response`.
it.each([
  [403, 'self-excluded', { name: 'KycProhibitedError', reason: 'unknown' }],
  [400, 'suspended', { name: 'KycProhibitedError', reason: 'suspended' }],
  [400, 'self-excluded', { response: { status: 400 } }],
])('takes a %s for "%s" as it is meant', async (status, underlyingReason, expected) => {
  refuse(status, { details: { underlyingReason } });
  await expect(postKYC()).rejects.toMatchObject(expected);
});

it('keeps a response that repeats the number out of reports', async () => {
  const report = jest.spyOn(monitoring, 'captureError');
  // The type makes this 400 a business rule, and the body carries the number that the report must
  // leave out.
  refuse(400, { type: 'SentToManualReview', ssn: '123456789' });
  await expect(submitSSN('123456789')).rejects.toThrow();
  expect(report.mock.calls[0]?.[1]).toMatchObject({ metric: 'submit_ssn', result: 'Failed-BusinessRules' });
  expect(JSON.stringify(report.mock.calls)).not.toContain('123456789');
});

it('asks for the status when the answer to a requested document is empty', async () => {
  // The single space is trimmed to nothing, so the upload falls back to `postKYC`, which the
  // second spy answers.
  const upload = jest.spyOn(ApiGatewayClient, 'postFormData').mockResolvedValue(new Response(' '));
  jest.spyOn(ApiGatewayClient, 'post').mockResolvedValueOnce(Response.json({ result: { status: 'awaiting-review' } }));
  await expect(submitAdhocDocuments('r/1', 'Selfie', new FormData())).resolves.toMatchObject({
    status: 'awaiting-review',
  });
  // Unescaped, the slash in 'r/1' would make two segments. 'Selfie' is no wire type, so no query
  // follows the id.
  expect(upload.mock.calls[0]?.[0]).toMatch(/\/provide\/docs\/adhoc\/r%2F1$/);
});

// Odd values beside a good status do no harm, while a status that differs only in case is unknown.
it.each([
  [{ status: 'approved', kycResolutionType: null, reviewStartedAt: null, questions: 'none' }, 'approved'],
  [{ status: 'Approved' }, 'unknown'],
  [{ status: 'approved-pending' }, 'unknown'],
  [{ status: null }, 'unknown'],
  [{}, 'unknown'],
])('lets the status alone of %j decide', async (result, status) => {
  jest.spyOn(ApiGatewayClient, 'post').mockResolvedValueOnce(Response.json({ result }));
  await expect(postKYC()).resolves.toMatchObject({ status });
});
