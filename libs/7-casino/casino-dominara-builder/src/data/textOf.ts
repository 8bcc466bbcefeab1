import { decodeEntities } from '@varantis/casino-ui/html';

/** The words of a short text that an editor wrote as HTML. */
export const textOf = (html = ''): string =>
  decodeEntities(html.replace(/<[^>]*>/g, ' '))
    .replace(/[ \t\r\n]+/g, ' ')
    .trim();
