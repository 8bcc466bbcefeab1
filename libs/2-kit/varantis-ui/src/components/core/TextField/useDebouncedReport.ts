/*
 * Delays a callback until typing pauses, holding one waiting text with its timer. `send` replaces
 * what waits, `flush` reports it early and `cancel` drops it.
 */
import { useEffect, useRef } from 'react';

/** Reports the last text once typing pauses; `flush` reports a waiting one now. */
export const useDebouncedReport = (report: ((text: string) => void) | undefined, delay: number) => {
  const latest = useRef(report);
  const waiting = useRef<{ text: string; timer: ReturnType<typeof setTimeout> } | undefined>(undefined);

  // Runs after each render, so a timer started earlier still calls the newest callback.
  useEffect(() => {
    latest.current = report;
  });
  // Unmounting drops a waiting text without reporting it.
  useEffect(() => () => clearTimeout(waiting.current?.timer), []);

  const cancel = () => {
    clearTimeout(waiting.current?.timer);
    waiting.current = undefined;
  };
  const flush = () => {
    // Read before `cancel` clears it. The check below is against undefined, so an emptied field is
    // reported too.
    const text = waiting.current?.text;
    cancel();
    if (text !== undefined) latest.current?.(text);
  };
  const send = (text: string) => {
    cancel();
    // With a delay of 300, "a" and then "ab" 100 ms later gives one report, "ab", 400 ms after the
    // first.
    if (delay <= 0) latest.current?.(text);
    else waiting.current = { text, timer: setTimeout(flush, delay) };
  };
  return { send, flush, cancel };
};
