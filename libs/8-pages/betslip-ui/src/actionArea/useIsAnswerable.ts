import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 400;

/**
 * For a button that asks something where another one stood, or that asks something new. False for as long
 * as a press may be the second tap on what was there before.
 */
export function useIsAnswerable(question: string): boolean {
  const [answerable, setAnswerable] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setAnswerable(question), DOUBLE_TAP_MS);
    return () => {
      clearTimeout(timer);
      setAnswerable(undefined);
    };
  }, [question]);
  return answerable === question;
}
