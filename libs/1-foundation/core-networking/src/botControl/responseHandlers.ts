import { ResponseCondition, type ResponseHandler } from '../client/ResponseCondition';

/** A silent challenge looks like a success and carries nothing that was asked for. */
export class TokenInvalidResponseHandler implements ResponseHandler {
  static readonly RESPONSE_CHALLENGED_STATUS = 202;

  /** The clock of a browser may stand still while the device sleeps, and take an old token for a good one. */
  constructor(private readonly dropToken: () => void) {}

  async handle(response: Response): Promise<ResponseCondition> {
    if (response.status !== TokenInvalidResponseHandler.RESPONSE_CHALLENGED_STATUS) return ResponseCondition.OK;
    this.dropToken();
    return ResponseCondition.NOT_OK;
  }
}

export class PuzzleChallengeResponseHandler implements ResponseHandler {
  static readonly WAF_CHALLENGE_STATUS = 405;

  constructor(private readonly challengeHandler: { handleChallenge(response: Response): Promise<void> }) {}

  async handle(response: Response, canRepeat = true): Promise<ResponseCondition> {
    if (response.status !== PuzzleChallengeResponseHandler.WAF_CHALLENGE_STATUS) return ResponseCondition.OK;
    if (!canRepeat) return ResponseCondition.NOT_OK;
    console.info(`WAF challenge detected (${response.status}) - triggering CAPTCHA flow`);
    await this.challengeHandler.handleChallenge(response);
    return ResponseCondition.REPEAT;
  }
}
