/**
 * Defines the errors by which authentication tells its failures apart, and the payload that
 * describes a refused login to the player. AuthServiceLoginError carries status, body and payload
 * side by side, each optional, so a reader must cope with one being there without the others.
 */
export interface LoginErrorPayload {
  /** Null when the failure has no HTTP status. */
  status: number | null;
  body: unknown;
  code: string;
  displayMessage: string;
  displaySubtext?: string;
}

export class AuthNotInitializedError extends Error {
  override name = 'AuthNotInitializedError';
  constructor() {
    super('Auth not initialized. Call init() first.');
  }
}

export class AuthAdapterTimeoutError extends Error {
  override name = 'AuthAdapterTimeoutError';
  constructor() {
    super('Auth adapter onLogout timed out');
  }
}

export class AuthValidationError extends Error {
  override name = 'AuthValidationError';
}

interface LoginErrorDetails {
  status?: number;
  body?: unknown;
  payload?: LoginErrorPayload;
}

export class AuthServiceLoginError extends Error {
  override name = 'AuthServiceLoginError';
  readonly status?: number;
  readonly body?: unknown;
  readonly payload?: LoginErrorPayload;

  constructor(message: string, details: LoginErrorDetails = {}) {
    super(message);
    this.status = details.status;
    this.body = details.body;
    this.payload = details.payload;
  }
}

/**
 * An Error comes back as the same object, with its class and stack; anything else becomes text, so
 * undefined gives the message 'undefined'.
 */
export const toError = (value: unknown): Error => (value instanceof Error ? value : new Error(String(value)));
