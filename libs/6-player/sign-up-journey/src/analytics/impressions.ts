import { useEffect, useRef } from 'react';

/** Tells once that a screen or a sheet was shown, however often it is drawn. Mounted anew, it tells again. */
export function useImpression(report: () => void): void {
  const latest = useRef(report);
  const isReported = useRef(false);
  useEffect(() => {
    latest.current = report;
  });
  useEffect(() => {
    if (isReported.current) return;
    isReported.current = true;
    latest.current();
  }, []);
}

const reportedKeys = new Set<string>();

/** The same once for each key, whichever screen shows it. */
export function useKeyedImpression(key: string | null | undefined, report: () => void): void {
  const latest = useRef(report);
  useEffect(() => {
    latest.current = report;
  });
  useEffect(() => {
    if (!key || reportedKeys.has(key)) return;
    reportedKeys.add(key);
    latest.current();
  }, [key]);
}

export const resetKeyedImpressions = (): void => reportedKeys.clear();
