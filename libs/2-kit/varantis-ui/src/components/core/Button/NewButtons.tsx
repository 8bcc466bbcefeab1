import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

const UNREAD_MS = 400;

/** False for a moment after a question came up or changed: a press may be meant for what was there before. */
export function useIsAnswerable(question = '', afterMs = UNREAD_MS): boolean {
  const [answerable, setAnswerable] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setAnswerable(question), afterMs);
    return () => {
      clearTimeout(timer);
      setAnswerable(undefined);
    };
  }, [question, afterMs]);
  return answerable === question;
}

interface NewButtonsProps extends ViewProps {
  /** What has to be read before a press. When it changes, the buttons are new again. */
  question?: string;
}

/** Around buttons that come up where others were: the second tap of a double tap, or a late one, does nothing. */
export const NewButtons = ({ question, ...props }: NewButtonsProps) => (
  <View {...props} pointerEvents={useIsAnswerable(question) ? 'auto' : 'box-only'} />
);
