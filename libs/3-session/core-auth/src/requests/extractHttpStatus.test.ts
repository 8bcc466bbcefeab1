/*
 * Checks where a status is read from, which source wins and how far causes are followed.
 */
import { extractHttpStatus } from './extractHttpStatus';

/**
 * caused(1) gives { cause: { response: { status: 401 } } }.
 */
const caused = (levels: number): unknown =>
  levels === 0 ? { response: { status: 401 } } : { cause: caused(levels - 1) };

it.each([
  ['it said http  409 today', 409],
  ['HTTP 4091', null],
  [new Error('HTTP 503 Service Unavailable'), 503],
  [{ response: { status: 401 }, status: 500 }, 401],
  [caused(3), 401],
  [caused(4), null],
  [null, null],
  [7, null],
])('reads %j as %s', (error, status) => {
  expect(extractHttpStatus(error)).toBe(status);
});
