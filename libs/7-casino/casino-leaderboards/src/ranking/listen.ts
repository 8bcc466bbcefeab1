import { messageBus, routeStateTopic, type Topic, type TopicPayload } from '@varantis/core-data-stream';

import type { ZodType } from 'zod';

import type { VisibleRange } from './store';

/** Fast scrolling asks once, when it rests. */
const DEBOUNCE_MS = 100;

/** Passes on the last of several reports of the rows in view. */
export function onRangeAtRest(topic: Topic<ZodType<VisibleRange>>, act: (range: VisibleRange) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const unsubscribe = messageBus.on(topic, (range) => {
    clearTimeout(timer);
    timer = setTimeout(() => act(range), DEBOUNCE_MS);
  });
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

const isPageOf = (boardId: string, route: TopicPayload<typeof routeStateTopic> | undefined): boolean =>
  !route || route.pathname.split('/').includes(encodeURIComponent(boardId));

/** Whether the player sees a page of this board. It may lie below a game, a login or another page. */
export const isBoardOnShow = (boardId: string): boolean => isPageOf(boardId, messageBus.last(routeStateTopic));

/** Each time that the board comes to the top. */
export function onBoardShown(boardId: string, act: () => void): () => void {
  let wasOnShow = isBoardOnShow(boardId);
  return messageBus.on(routeStateTopic, (route) => {
    const isOnShow = isPageOf(boardId, route);
    if (isOnShow && !wasOnShow) act();
    wasOnShow = isOnShow;
  });
}
