/** The bot-control service has no token for the app, so the gateway would turn the request away. */
export class AwsWafTokenError extends Error {
  override readonly name = 'AwsWafTokenError';
}
