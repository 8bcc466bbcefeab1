/*
 * Shows the game's web page inside the app and ties it to the message bus. What happens to the
 * page (it loaded, failed to load or posted a message) goes out as topics, and a request to reload
 * comes in as one. Posts meant for the page travel through `posts`, which learns how to deliver
 * them only once the page has loaded.
 */
import {
  gameReloadRequestedTopic,
  iframeLoadedTopic,
  iframeLoadErrorTopic,
  messageBus,
  providerMessageTopic,
} from '@varantis/core-data-stream';
import { useUpdateHold } from '@varantis/core-updates';
import { PageView, type PageViewHandle } from '@varantis/platform';
import { useEffect, useRef } from 'react';

import type { GameLauncherStore } from '../launcher/launcherStore';
import type { PagePosts } from '../launcher/pagePosts';
import { FRAME_SHIM } from '../providers/frameShim';

interface GamePageProps {
  store: GameLauncherStore;
  posts: PagePosts;
  preventFullscreen?: boolean;
}

/** The studio's page with the game. Nothing but a new address builds it anew: that would end the round. */
export function GamePage({ store, posts, preventFullscreen = true }: GamePageProps) {
  const url = store.useLauncherUrl();
  const title = store.useGameName();
  const page = useRef<PageViewHandle>(null);

  useUpdateHold(true, 'game-open');
  // The ref is read when the request arrives, so the empty dependency list leaves no stale page
  // behind.
  useEffect(() => messageBus.on(gameReloadRequestedTopic, () => page.current?.reload()), []);
  // `forget` is handed to React as the cleanup, not called here: it runs on unmount or when
  // `posts` changes.
  useEffect(() => posts.forget, [posts]);

  // A function, so that the ids are those at the moment of the event and not those of the last
  // render.
  const told = () => ({ correlationId: store.state$.correlationId.peek(), gameId: store.state$.gameId.peek() });

  function handleLoad() {
    posts.deliverTo((data) => page.current?.post(data));
    messageBus.emit(iframeLoadedTopic, told());
  }

  return (
    <PageView
      ref={page}
      url={url}
      title={title || 'Game'}
      allow={preventFullscreen ? 'autoplay' : 'autoplay; fullscreen'}
      // The casino's address leads on to the studio's, whoever that is.
      allowedOrigins="any"
      opensWindowsOutside
      scriptBeforeLoad={FRAME_SHIM}
      onLoad={handleLoad}
      onError={() => messageBus.emit(iframeLoadErrorTopic, told())}
      onMessage={({ origin, data }) => messageBus.emit(providerMessageTopic, { origin, data })}
      style={{ flex: 1 }}
      testID="game-page"
    />
  );
}
