/*
 * Follows one launcher's posts through two pages of a game and on to the next game, noting which
 * page hears what.
 */
import { iframePostMessageTopic, messageBus } from '@varantis/core-data-stream';

import { createPagePosts } from './pagePosts';

const say = (data: string) => messageBus.emit(iframePostMessageTopic, { data, targetOrigin: '*' });

it('tells each page that loads what was said before the first, and the next game none of it', () => {
  const posts = createPagePosts();
  let isOpen = false;
  const stop = posts.listen(() => isOpen);
  const heard: unknown[] = [];
  const load = (page: string) => posts.deliverTo((data) => heard.push(`${page} ${data}`));
  say('meant for the game of another launcher');
  isOpen = true;
  say('tell me of the way back');
  load('first');
  // Said while a page is there, so it is passed on but not kept, and the second page does not hear
  // it.
  say('ready');
  load('second');
  posts.forget();
  load('next game');
  expect(heard).toEqual(['first tell me of the way back', 'first ready', 'second tell me of the way back']);
  stop();
});
