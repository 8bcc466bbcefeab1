/**
 * Carries the HTTP status as a field, which `normalizeMfaError` reads.
 */
export class ApiError extends Error {
  override name = 'ApiError';
  readonly status: number;

  constructor(status: number, message = `API error ${status}`) {
    super(message);
    this.status = status;
  }
}
