/** What a response handler thinks of a response. */
export const ResponseCondition = {
  /** No objection. */
  OK: 'OK',
  /** Counts as not OK, whatever its status. */
  NOT_OK: 'NOT_OK',
  /** Send the request again. */
  REPEAT: 'REPEAT',
} as const;
export type ResponseCondition = (typeof ResponseCondition)[keyof typeof ResponseCondition];

export interface ResponseHandler {
  /** `canRepeat` is false on the last attempt: preparing another one would be in vain. */
  handle(response: Response, canRepeat: boolean): Promise<ResponseCondition>;
}

/** The mark is the response's own `ok`, so that whoever only looks there isn't misled. */
export function markNotOk(response: Response): Response {
  Object.defineProperty(response, 'ok', { value: false, configurable: true });
  return response;
}
