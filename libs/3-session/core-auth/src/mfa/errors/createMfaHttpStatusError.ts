import { ApiError } from './ApiError';

export const createMfaHttpStatusError = (status: number, message = `HTTP ${status}`): ApiError =>
  new ApiError(status, message);

/** The platform answers a wrong code with success and `succeeded` false: it must fail like a refusal. */
export const incorrectCode = () => createMfaHttpStatusError(404, 'Incorrect authentication code');
