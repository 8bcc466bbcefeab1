/*
 * Shows the provider's page in a web view and turns what happens there into calls of the props.
 * What the page posts comes through the bridge script to `handleMessage`, and its navigation is
 * put to `handleShouldStartLoad`. One web view ref serves both the navigation hook and the hook
 * for the return from a sign-in outside.
 */
import { PageView } from '@varantis/platform';
import { cx } from '@varantis/ui/styling';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { createBridgeScript } from './bridgeScript';
import type { NuveiHandlers } from './handleNuveiAction';
import type { NuveiPostMessageEvent } from './pageMessages';
import { useNuveiOAuthReturn, useNuveiWebViewEvents } from './useNuveiWebViewEvents';
import { usePostMessage } from './usePostMessage';

interface NuveiCashierProps extends Omit<NuveiHandlers, 'onOpenInBrowser'> {
  url: string;
  onMessage?: (message: NuveiPostMessageEvent) => void;
  onError?: (error: Error) => void;
  /** Once, with the first page. */
  onLoad?: () => void;
  className?: string;
  testID?: string;
}

/** The provider's page. Nothing that it stores on a phone outlives it. */
export function NuveiCashier(props: NuveiCashierProps) {
  const { url, onMessage, onClose, onError, onGeoComplianceCheck, onLoad, className, testID } = props;
  const { handleOpenInBrowser, handleShouldStartLoad, webViewRef } = useNuveiWebViewEvents({ url });
  const { handleMessage } = usePostMessage({
    onMessage,
    onClose,
    onGeoComplianceCheck,
    onOpenInBrowser: (link) => void handleOpenInBrowser(link),
    actionIntentCallbacks: props.actionIntentCallbacks,
  });
  useNuveiOAuthReturn({ webViewRef });
  // `useState` gets the function itself, so the script is built once for each mount and stays the
  // same text over rerenders.
  const [bridge] = useState(createBridgeScript);
  // A web view can load more than once, and a failure counts as a load too: the ref lets just the
  // first of them reach `onLoad`.
  const hasLoaded = useRef(false);
  const reportLoad = () => {
    if (hasLoaded.current) return;
    hasLoaded.current = true;
    onLoad?.();
  };
  return (
    <View className={cx('flex-1 bg-bg-default', className)} testID={testID}>
      <PageView
        key={url}
        ref={webViewRef}
        url={url}
        title="Secure cashier"
        testID={testID && `${testID}-webview`}
        privateMode
        scriptBeforeLoad={bridge}
        onNavigate={handleShouldStartLoad}
        onMessage={handleMessage}
        onLoad={reportLoad}
        onError={(reason) => {
          // The error goes out before the load is reported, so a parent knows of the failure when
          // `onLoad` comes.
          onError?.(new Error(reason || 'Failed to load cashier'));
          reportLoad();
        }}
        style={{ flex: 1 }}
      />
    </View>
  );
}
