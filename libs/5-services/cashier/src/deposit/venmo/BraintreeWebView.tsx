import { openUrl } from '@varantis/platform';
import { useState, type Ref } from 'react';
import { z } from 'zod';
import { CANCELLED, ProviderPage, type ProviderPageHandle } from '../forms/ProviderPage';
import { buildBraintreeHtml } from './buildBraintreeHtml';

const BraintreePageMessageSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal('ready') }),
  z.object({ type: z.literal('navigate'), url: z.string() }),
  z.object({ type: z.literal('success'), nonce: z.string().min(1), deviceData: z.string() }),
  z.object({ type: z.literal('cancelled') }),
  z.object({ type: z.literal('error'), error: z.string() }),
]);

interface VenmoTokenizeResult {
  nonce: string;
  deviceData: string;
}

export type BraintreeWebViewHandle = ProviderPageHandle<VenmoTokenizeResult>;

interface BraintreeWebViewProps {
  clientToken: string;
  deepLinkScheme: string;
  returnPath: string;
  onReady: () => void;
  /** It could not start. */
  onFailed: () => void;
  /** The address at which the player approves. */
  onNavigate: (url: string) => void;
  ref?: Ref<BraintreeWebViewHandle>;
}

/** Venmo is a web page or its own app. Whatever else a script asks for stays shut. */
const isVenmoAddress = (url: string): boolean => /^(https?:\/\/|venmo:)/i.test(url);

/** Works unseen: what the player sees of Venmo is Venmo's own app. */
export function BraintreeWebView(props: BraintreeWebViewProps) {
  const { clientToken, deepLinkScheme, returnPath, onReady, onFailed, onNavigate, ref } = props;
  const [html] = useState(() => buildBraintreeHtml(`${deepLinkScheme}://${returnPath}`, clientToken));
  const [isReady, setReady] = useState(false);

  const readMessage = (data: unknown) => {
    const message = BraintreePageMessageSchema.safeParse(data).data;
    switch (message?.type) {
      case 'ready':
        setReady(true);
        onReady();
        // Where the phone has loaded the page again, nobody who asked the one before gets an answer any more.
        return { failure: 'The page was loaded again' };
      case 'navigate':
        if (isVenmoAddress(message.url)) {
          onNavigate(message.url);
          void openUrl(message.url, { browser: 'system' });
        }
        return undefined;
      case 'success':
        return { token: { nonce: message.nonce, deviceData: message.deviceData } };
      case 'cancelled':
        return { failure: CANCELLED };
      case 'error':
        if (!isReady) onFailed();
        return { failure: message.error };
      default:
        return undefined;
    }
  };

  return (
    <ProviderPage
      ref={ref}
      html={html}
      title="Venmo"
      readMessage={readMessage}
      // A view without any size is never loaded by some phones.
      style={{ position: 'absolute', width: 1, height: 1, opacity: 0 }}
    />
  );
}
