import { PageView, type PageMessage, type PageViewHandle } from '@varantis/platform';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { Platform } from 'react-native';

/** The site is written for a frame and posts to its parent. In a web view, this leads those messages to the app. */
export const BRIDGE_SCRIPT = `(function () {
  if (window.__racebookBridgeInstalled) return;
  window.__racebookBridgeInstalled = true;
  var channel = window.ReactNativeWebView;
  if (!channel) return;
  function forward(message) {
    try { channel.postMessage(JSON.stringify(message)); } catch (error) {}
  }
  try { if (window.parent !== window) window.parent.postMessage = forward; } catch (error) {}
  window.postMessage = forward;
})(); true;`;

export interface RacebookWebHostHandle {
  postMessage(data: unknown): void;
}

interface RacebookWebHostProps {
  src: string;
  onLoad?: () => void;
  /** Hears only documents of the origin of `src`. */
  onMessage?: (message: unknown) => void;
  ref?: Ref<RacebookWebHostHandle>;
}

export function RacebookWebHost({ src, onLoad, onMessage, ref }: RacebookWebHostProps) {
  const page = useRef<PageViewHandle>(null);
  useImperativeHandle(ref, () => ({ postMessage: (data) => page.current?.post(data) }), []);

  function handleMessage({ data }: PageMessage) {
    // A real frame needs no bridge, and its messages arrive as values.
    let message = data;
    if (Platform.OS !== 'web') {
      try {
        message = JSON.parse(data as string);
      } catch {
        return;
      }
    }
    onMessage?.(message);
  }

  return (
    <PageView
      ref={page}
      url={src}
      title="Racebook"
      allow="fullscreen"
      opensWindowsOutside
      scriptBeforeLoad={BRIDGE_SCRIPT}
      onLoad={onLoad}
      onMessage={handleMessage}
      style={{ flex: 1 }}
    />
  );
}
