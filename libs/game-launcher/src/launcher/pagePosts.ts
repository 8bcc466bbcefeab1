import { iframePostMessageTopic, messageBus } from '@varantis/core-data-stream';

type Send = (data: unknown) => void;

/**
 * What a studio's handler says to its page. Some speak as soon as the launch completes, when there is
 * no page yet: their words wait until it has loaded.
 */
export function createPagePosts() {
  let send: Send | undefined;
  let waiting: unknown[] = [];
  return {
    listen: () =>
      messageBus.on(iframePostMessageTopic, ({ data }) => {
        if (send) send(data);
        else waiting.push(data);
      }),
    /** The page has loaded, for the first time or anew. */
    deliverTo(next: Send): void {
      send = next;
      for (const data of waiting.splice(0)) next(data);
    },
    /** The page has gone, and with it whatever was meant for it. */
    forget(): void {
      send = undefined;
      waiting = [];
    },
  };
}

export type PagePosts = ReturnType<typeof createPagePosts>;
