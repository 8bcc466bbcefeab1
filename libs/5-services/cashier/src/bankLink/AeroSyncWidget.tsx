/*
 * Shows the bank-linking page in a PageView and turns its messages into calls of the props. A
 * message counts only when it is JSON that fits MessageSchema, and the first such message also
 * keeps the timer that starts on mount from reporting a page that never came up.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { openUrl, PageView, type PageMessage, readJson } from '@varantis/platform';
import { useEffect, useRef } from 'react';
import { z } from 'zod';

interface AeroSyncWidgetProps {
  token: string;
  environment: 'sandbox' | 'production';
  consumerId: string;
  deeplink: string;
  /** The player has linked an account. */
  onSuccess: (payload: unknown) => void;
  onError: (error: string) => void;
  onClose: () => void;
  testID?: string;
}

const MessageSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal('ready') }),
  z.object({ type: z.literal('linked'), payload: z.unknown().optional() }),
  z.object({ type: z.literal('closed') }),
  z.object({ type: z.literal('failed'), error: z.string().optional() }),
  z.object({ type: z.literal('open'), url: z.string() }),
]);

/** A page says that it is ready: a browser reports a page that failed as loaded. */
const READY_TIMEOUT_MS = 20_000;

const addressOf = ({ token, environment, consumerId, deeplink }: AeroSyncWidgetProps): string =>
  `${getSettings().bankLinkWidgetUrl}?${new URLSearchParams({ token, environment, consumerId, deeplink })}`;

/** The bank-linking provider's page, on which the player finds their bank. */
export function AeroSyncWidget(props: AeroSyncWidgetProps) {
  const latest = useRef(props);
  const isReady = useRef(false);
  // Without a dependency list this runs after every render, so the timer below calls the newest
  // onError and not the one from the first render.
  useEffect(() => {
    latest.current = props;
  });
  // One timer for each mount, 20 seconds long. Clearing it on unmount keeps a closed widget from
  // reporting an error.
  useEffect(() => {
    const timer = setTimeout(() => {
      if (!isReady.current) latest.current.onError('Your bank connection is taking too long to load.');
    }, READY_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const hear = ({ data }: PageMessage) => {
    const message = MessageSchema.safeParse(readJson(data)).data;
    if (!message) return;
    // Whatever message fits proves that the page runs, not just "ready".
    isReady.current = true;
    // "ready" has nothing more to do and falls through. An address to open must start with http:
    // or https:, so "tel:123" is dropped.
    if (message.type === 'linked') props.onSuccess(message.payload);
    else if (message.type === 'closed') props.onClose();
    else if (message.type === 'failed') props.onError(message.error ?? '');
    else if (message.type === 'open' && /^https?:/i.test(message.url)) void openUrl(message.url);
  };
  return (
    <PageView
      url={addressOf(props)}
      title="Connect your bank"
      testID={props.testID}
      privateMode
      onMessage={hear}
      onError={props.onError}
      style={{ flex: 1 }}
    />
  );
}
