import { useEffect, useRef } from 'react';

// Time for the owner to answer a dismissal by closing. Past it, the owner has chosen to stay open.
export const ANSWER_TIME = 100;

interface Dismissal {
  open: boolean;
  /** Tells the owner; runs once however many ways out the player hits at the same time. */
  report: () => void;
  /** The owner stays open: whatever a swipe has moved away must come back into view. */
  onKept: () => void;
}

/** Reports each dismissal by the player once, and never one by the owner. */
export function useDismissal({ open, report, onKept }: Dismissal): () => void {
  const waiting = useRef<ReturnType<typeof setTimeout> | null>(null);
  const kept = useRef(onKept);
  useEffect(() => {
    kept.current = onKept;
  });

  useEffect(
    () => () => {
      if (waiting.current) clearTimeout(waiting.current);
      waiting.current = null;
    },
    [open],
  );

  return () => {
    if (!open || waiting.current) return;
    waiting.current = setTimeout(() => {
      waiting.current = null;
      kept.current();
    }, ANSWER_TIME);
    report();
  };
}
