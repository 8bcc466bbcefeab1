import { messageBus } from '@varantis/core-data-stream';
import { useEffect, useState } from 'react';

import { boardDisplayed } from '../topics/boardDisplayed';

/** The name of the board that was shown last, for the page's header. */
export function useLeaderboardDisplayedTitle(): string | undefined {
  const [title, setTitle] = useState<string>();
  useEffect(() => messageBus.on(boardDisplayed, ({ boardName }) => setTitle(boardName)), []);
  return title;
}
