/*
 * Shows the chat page under a cover that stays until the page has loaded. The page view remains
 * mounted beneath the cover, so retry can reload it through the ref. A load event that follows an
 * error does not lift the cover, since the phase leaves "failed" only through retry.
 */
import { PageView, type PageViewHandle } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { useRef, useState } from 'react';
import { View } from 'react-native';

export function ChatPage({ url }: { url: string }) {
  const page = useRef<PageViewHandle>(null);
  const [phase, setPhase] = useState<'loading' | 'ready' | 'failed'>('loading');
  const retry = () => {
    // Has to leave "failed" here, or the load event of the new attempt would be ignored and the
    // error would stay.
    setPhase('loading');
    page.current?.reload();
  };

  return (
    <View className="min-h-[320px] flex-1">
      <PageView
        ref={page}
        url={url}
        title="Live chat"
        // A page without a colour of its own counts on a white one below it, in a dark theme too.
        style={{ flex: 1, backgroundColor: '#fff' }}
        allow="camera; microphone; clipboard-write"
        opensWindowsOutside
        onLoad={() => setPhase((held) => (held === 'failed' ? held : 'ready'))}
        onError={() => setPhase('failed')}
      />
      {phase !== 'ready' && (
        <View className="absolute inset-0 items-center justify-center gap-md bg-bg-default p-lg">
          {phase === 'loading' ? (
            <Loading />
          ) : (
            <>
              <Body className="text-center">The chat could not be loaded.</Body>
              <Button className="self-center" text="Try Again" onPress={retry} />
            </>
          )}
        </View>
      )}
    </View>
  );
}
