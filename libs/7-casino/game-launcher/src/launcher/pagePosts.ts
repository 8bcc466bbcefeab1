import { iframePostMessageTopic, messageBus } from '@varantis/core-data-stream';

type Send = (data: unknown) => void;

/**
 * What a studio's handler says to its page. Some speak as soon as the launch completes, when there is
 * no page yet: their words wait until it has loaded. A page that loads anew has forgotten them, and is
 * told again.
 */
export function createPagePosts() {
  let send: Send | undefined;
  let introduction: unknown[] = [];
  return {
    /** `isOpen` tells whether the game is this launcher's: every launcher hears all words. */
    listen: (isOpen: () => boolean) =>
      messageBus.on(iframePostMessageTopic, ({ data }) => {
        if (!isOpen()) return;
        if (send) send(data);
        else introduction.push(data);
      }),
    /** The page has loaded, for the first time or anew. */
    deliverTo(next: Send): void {
      send = next;
      for (const data of introduction) next(data);
    },
    /** The page has gone, and with it whatever was meant for it. */
    forget(): void {
      send = undefined;
      introduction = [];
    },
  };
}

export type PagePosts = ReturnType<typeof createPagePosts>;
