/*
 * Runs `classifyClosureError` over a table of failures, each with the reason and code it should
 * give. The message is not compared.
 */
import { classifyClosureError } from './classifyClosureError';

/**
 * The message 'no' matches none of the searched words, so the status must decide.
 */
const answer = (status: number) => Object.assign(new Error('no'), { response: { status } });
/**
 * The message is empty by default, which leaves the decision to the name.
 */
const named = (name: string, message = '') => Object.assign(new Error(message), { name });

it.each([
  [answer(408), 'timeout', 408],
  [answer(504), 'timeout', 504],
  [answer(404), 'client_error', 404],
  [answer(503), 'server_error', 503],
  [answer(302), 'server_error', 302],
  [named('AbortError'), 'timeout', null],
  [named('RequestFailedError'), 'network_error', null],
  [new Error('Network is gone'), 'network_error', null],
  [undefined, 'unknown', null],
])('%s is %s', (failure, failure_reason, error_code) => {
  expect(classifyClosureError(failure)).toMatchObject({ failure_reason, error_code });
});
