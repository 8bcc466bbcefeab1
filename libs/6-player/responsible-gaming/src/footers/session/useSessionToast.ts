import { useUser } from '@varantis/core-auth';
import { createPersistentStorage } from '@varantis/storage';
import { useEffect, useState } from 'react';
import { useSessionTimer } from './useSessionTimer';

const storage = createPersistentStorage('session_timer_');
const keyOf = (playerId: string) => `toast_next_popup_${playerId}`;

const nextBoundary = (elapsed: number, frequency: number) => Math.ceil((elapsed + 1) / frequency) * frequency;

/** The stored boundary unless it is none, or of an earlier session: then the reminder would come too late. */
function readBoundary(stored: string | null | undefined, elapsed: number, frequency: number): number {
  const boundary = Number(stored);
  const isOwn = boundary > 0 && boundary % frequency === 0 && boundary <= nextBoundary(elapsed, frequency);
  return isOwn ? boundary : frequency;
}

/** Due after each full stretch of session time, until it is tapped away. */
export function useSessionToast(frequencySeconds = 1800) {
  const timer = useSessionTimer();
  const playerId = useUser().user?.id;
  const [stored, setStored] = useState<{ playerId: string; text: string | null | undefined } | null>(null);

  useEffect(() => {
    if (!playerId) return undefined;
    let isWanted = true;
    const show = (text: string | null | undefined) => {
      if (isWanted) setStored({ playerId, text });
    };
    storage.get(keyOf(playerId)).then(show, () => show(null));
    return () => {
      isWanted = false;
      // The player has left: their next session begins anew.
      storage.remove(keyOf(playerId)).catch(() => undefined);
    };
  }, [playerId]);

  const isKnown = timer.isActive && stored !== null && stored.playerId === playerId;
  const isOpen = isKnown && timer.elapsed >= readBoundary(stored.text, timer.elapsed, frequencySeconds);
  return {
    ...timer,
    isOpen,
    dismiss: (): void => {
      if (!playerId) return;
      const text = String(nextBoundary(timer.elapsed, frequencySeconds));
      setStored({ playerId, text });
      storage.set(keyOf(playerId), text).catch(() => undefined);
    },
  };
}
