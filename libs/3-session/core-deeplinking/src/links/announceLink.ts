import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';

/** Before the page of a link opens. Its parameters are nobody's business. */
export const announceLink = (route: string): void =>
  messageBus.emit(linkOpenedTopic, { pathname: route.replace(/[?#].*$/s, '') });
