/*
 * Shows a stream that is a web page of its own in a PageView. StreamingPlayer takes the iframe
 * version on the web and the other on devices; they differ in size and in what the page may do.
 */
import { PageView } from '@varantis/platform';
import type { PagePlayerProps } from './types';

export function WebViewPlayer({ source, onMessage, style }: PagePlayerProps) {
  return (
    <PageView title="Live video" url={source} onMessage={onMessage} allow="fullscreen" style={[{ flex: 1 }, style]} />
  );
}

/** `onMessage` hears this frame alone, not the other frames of the window. */
export function WebIframePlayer({
  source,
  onMessage,
  style,
  allowFullScreen = true,
}: PagePlayerProps & { allowFullScreen?: boolean }) {
  // In an iframe, what the sandbox list doesn't name, such as popups and forms, stays blocked.
  return (
    <PageView
      title="Live video"
      url={source}
      onMessage={onMessage}
      allow={allowFullScreen ? 'autoplay; fullscreen; picture-in-picture' : 'autoplay; picture-in-picture'}
      sandbox="allow-scripts allow-same-origin allow-presentation"
      style={[{ width: '100%', height: 400 }, style]}
    />
  );
}
