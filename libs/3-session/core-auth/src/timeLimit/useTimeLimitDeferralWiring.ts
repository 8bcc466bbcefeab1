/*
 * Turns game messages from the bus into one open-or-closed flag, kept both as React state for the
 * caller and in the time-limit service. Closing matters most there: it releases a logout that was
 * held back during play.
 */
import type { messageBus, Topic } from '@varantis/core-data-stream';
import { useEffect, useState } from 'react';
import { timeLimitDeferralService } from './timeLimitDeferral';

type Bus = Pick<typeof messageBus, 'on'>;

interface GameTopics {
  launchCompletedTopic: Topic;
  gameClosedTopic: Topic;
  launchFailedTopic: Topic;
  iframeLoadErrorTopic: Topic;
}

/** Tells the time-limit logout whether a game is open. Leaving the game screen counts as closing it. */
export function useTimeLimitDeferralWiring(bus: Bus, topics: GameTopics): boolean {
  const [isOpen, setIsOpen] = useState(false);
  const { launchCompletedTopic, gameClosedTopic, launchFailedTopic, iframeLoadErrorTopic } = topics;

  useEffect(() => {
    // Returns a handler, so the message's content is ignored and its topic alone decides.
    const tell = (open: boolean) => () => {
      setIsOpen(open);
      timeLimitDeferralService.setGameSessionActive(open);
    };
    const subscriptions = [
      bus.on(launchCompletedTopic, tell(true)),
      bus.on(gameClosedTopic, tell(false)),
      bus.on(launchFailedTopic, tell(false)),
      bus.on(iframeLoadErrorTopic, tell(false)),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
      // Runs on unmount, but also when the bus or a topic changes identity, so callers should pass
      // stable ones.
      timeLimitDeferralService.setGameSessionActive(false);
    };
  }, [bus, launchCompletedTopic, gameClosedTopic, launchFailedTopic, iframeLoadErrorTopic]);

  return isOpen;
}
