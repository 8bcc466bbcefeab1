/** The platform refused an account change; the body's `code` tells why. */
export class PamApiHttpError extends Error {
  override name = 'PamApiHttpError';
  readonly status: number;
  readonly body?: unknown;
  readonly data?: unknown;

  constructor(message = 'MFA required', details: { status: number; body?: unknown; data?: unknown }) {
    super(message);
    this.status = details.status;
    this.body = details.body;
    this.data = details.data;
  }
}
