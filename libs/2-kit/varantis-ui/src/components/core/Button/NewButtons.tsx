import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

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

const refuse = (event: Pick<Event, 'preventDefault' | 'stopPropagation'>) => {
  event.preventDefault();
  event.stopPropagation();
};

/** Around buttons that come up where others were: the second tap of a double tap, or a late one, does nothing. */
export function NewButtons({ question, ...props }: NewButtonsProps) {
  const isAnswerable = useIsAnswerable(question);
  const root = useRef<View>(null);
  // Keys and screen readers press without a pointer. On the web a view has no `onClickCapture`.
  useLayoutEffect(() => {
    if (isAnswerable || Platform.OS !== 'web') return undefined;
    const element = root.current as unknown as HTMLElement;
    element.addEventListener('click', refuse, true);
    return () => element.removeEventListener('click', refuse, true);
  }, [isAnswerable]);
  const onClick = { onClickCapture: isAnswerable ? undefined : refuse };
  return <View ref={root} {...props} {...onClick} pointerEvents={isAnswerable ? 'auto' : 'box-only'} />;
}
