import { PageView, type PageViewHandle, readJson } from '@varantis/platform';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface ProviderPageHandle<Token> {
  /** Rejects with what the page says, or with the reason of `cancel`. */
  tokenize: () => Promise<Token>;
  cancel: () => void;
}

/** How the page answers `tokenize()`. The rest of what it says goes to `onMessage`. */
type Answer<Token> = { token: Token } | { failure: string };

export const CANCELLED = 'CANCELLED';

interface ProviderPageProps<Token> {
  html: string;
  title: string;
  /** Reads a message of the page; undefined for those that answer nothing. */
  readMessage: (message: unknown) => Answer<Token> | undefined;
  ref?: Ref<ProviderPageHandle<Token>>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * A page of ours that runs a provider's script, and gives a token for how the player pays. Apart from the
 * app, so that neither the script sees the session nor the app a card number.
 */
export function ProviderPage<Token>({ html, title, readMessage, ref, style, testID }: ProviderPageProps<Token>) {
  const page = useRef<PageViewHandle>(null);
  const waiting = useRef<{ resolve: (token: Token) => void; reject: (error: Error) => void } | undefined>(undefined);
  const end = (answer: Answer<Token>) => {
    const asked = waiting.current;
    waiting.current = undefined;
    if ('token' in answer) asked?.resolve(answer.token);
    else asked?.reject(new Error(answer.failure));
  };

  useImperativeHandle(ref, () => ({
    tokenize: () =>
      new Promise<Token>((resolve, reject) => {
        end({ failure: CANCELLED });
        waiting.current = { resolve, reject };
        page.current?.run('tokenize()');
      }),
    cancel: () => end({ failure: CANCELLED }),
  }));
  useEffect(() => () => waiting.current?.reject(new Error(CANCELLED)), []);

  return (
    <PageView
      ref={page}
      html={html}
      isOwnPage
      title={title}
      scrollEnabled={false}
      // It has no links. What its scripts would lead to is told by a message, which is checked.
      onNavigate={() => false}
      onMessage={({ data }) => {
        const answer = readMessage(readJson(data));
        if (answer) end(answer);
      }}
      style={style}
      testID={testID}
    />
  );
}
