import type { FetchAdapter } from '@varantis/core-monitoring';
import { RequestDeadline, type TimedRequestInit } from './fetchWithTimeout';
import { markNotOk, ResponseCondition, type ResponseHandler } from './ResponseCondition';

/** A back-end that challenges for ever would otherwise keep the player solving puzzles. */
const MOST_REPEATS = 3;

/** An adapter that looks at its responses, and may have the request sent again. All attempts share one time limit. */
export abstract class BaseFetchAdapter implements FetchAdapter {
  protected abstract readonly responseHandlers: readonly ResponseHandler[];

  /** Sends through `deadline`. */
  abstract performFetch(
    url: RequestInfo | URL,
    init: TimedRequestInit | undefined,
    deadline: RequestDeadline,
  ): Promise<Response>;

  async fetch(url: RequestInfo | URL, init?: TimedRequestInit): Promise<Response> {
    const deadline = new RequestDeadline(init);
    for (let repeats = 0; ; repeats += 1) {
      const response = await this.performFetch(url, init, deadline);
      const canRepeat = repeats < MOST_REPEATS;
      const condition = await deadline.waitUntimed(() => this.judge(response, canRepeat));
      if (condition === ResponseCondition.OK) return response;
      if (condition === ResponseCondition.NOT_OK || !canRepeat) return markNotOk(response);
    }
  }

  private async judge(response: Response, canRepeat: boolean): Promise<ResponseCondition> {
    for (const handler of this.responseHandlers) {
      const condition = await handler.handle(response, canRepeat);
      if (condition !== ResponseCondition.OK) return condition;
    }
    return ResponseCondition.OK;
  }
}
