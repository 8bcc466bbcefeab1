import type { FetchAdapter } from '@varantis/core-monitoring';
import { markNotOk, ResponseCondition, type ResponseHandler } from './ResponseCondition';

/** A back-end that challenges for ever would otherwise keep the player solving puzzles. */
const MOST_REPEATS = 3;

/** An adapter that looks at its responses, and may have the request sent again. */
export abstract class BaseFetchAdapter implements FetchAdapter {
  protected abstract readonly responseHandlers: readonly ResponseHandler[];

  abstract performFetch(url: RequestInfo | URL, init?: RequestInit): Promise<Response>;

  async fetch(url: RequestInfo | URL, init?: RequestInit): Promise<Response> {
    for (let repeats = 0; ; repeats += 1) {
      const response = await this.performFetch(url, init);
      const condition = await this.judge(response);
      if (condition === ResponseCondition.OK) return response;
      if (condition === ResponseCondition.NOT_OK || repeats === MOST_REPEATS) return markNotOk(response);
    }
  }

  private async judge(response: Response): Promise<ResponseCondition> {
    for (const handler of this.responseHandlers) {
      const condition = await handler.handle(response);
      if (condition !== ResponseCondition.OK) return condition;
    }
    return ResponseCondition.OK;
  }
}
