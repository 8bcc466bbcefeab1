type MfaHttpStatusError = Error & { status: number };

export const createMfaHttpStatusError = (status: number, message = `HTTP ${status}`): MfaHttpStatusError =>
  Object.assign(new Error(message), { status });

/** The platform answers a wrong code with success and `succeeded` false: it must fail like a refusal. */
export const incorrectCode = () => createMfaHttpStatusError(404, 'Incorrect authentication code');
