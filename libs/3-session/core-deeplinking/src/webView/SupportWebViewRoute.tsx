/*
 * Shows one help page inside the app, after checking the address in the route's query. A refused
 * or absent address redirects to the support home; an accepted one is mounted as a page whose
 * status moves from loading to ready or failed. Each address the page asks to go to is put through
 * the navigation decision, which lets it load, drops it, or passes it to the router or the system
 * browser.
 */
import { openUrl, PageView } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Redirect, router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { isAllowedWebViewUrl } from './isAllowedWebViewUrl';
import { resolveWebViewNavigation } from './resolveWebViewNavigation';
import { SUPPORT_HOME } from './supportWebviewConfig';

/**
 * False is returned for every decision but 'load'. For 'navigate' and 'external' the address is
 * handed on first; 'cancel' does nothing more.
 */
function mayLoad(url: string): boolean {
  const decision = resolveWebViewNavigation(url);
  if (decision.action === 'navigate') router.navigate(decision.to);
  if (decision.action === 'external') void openUrl(url, { browser: 'system' });
  return decision.action === 'load';
}

function SupportPage({ url }: { url: string }) {
  // A load event turns 'loading' into 'ready' but leaves 'failed' alone, so one that arrives after
  // an error can't hide the failure.
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading');

  // This branch leaves PageView out and so unmounts it; Try Again sets 'loading', which mounts a
  // fresh one.
  if (status === 'failed') {
    return (
      <View className="flex-1 items-center justify-center gap-4 bg-bg-base p-6">
        <Body size="md" accessibilityRole="alert" className="text-center">
          This page could not be loaded.
        </Body>
        <Button
          type="primary"
          size="md"
          className="self-center"
          text="Try Again"
          onPress={() => setStatus('loading')}
        />
      </View>
    );
  }
  return (
    <View className="flex-1 bg-bg-base">
      <PageView
        url={url}
        title="Help"
        onNavigate={mayLoad}
        onLoad={() => setStatus((current) => (current === 'loading' ? 'ready' : current))}
        onError={() => setStatus('failed')}
        // Pages count on a browser's white: without a colour of their own their text would be lost in the dark.
        style={{ flex: 1, backgroundColor: status === 'ready' ? 'white' : undefined }}
        testID="support-web-view"
      />
      {status === 'loading' && (
        <View pointerEvents="none" className="absolute inset-0 items-center justify-center">
          <Loading size="lg" />
        </View>
      )}
    </View>
  );
}

/** The route's address can be written by anyone, so the page in it is checked like any other. */
export function SupportWebViewRoute() {
  const { url } = useLocalSearchParams<{ url?: string | string[] }>();
  // A repeated parameter arrives as an array, and its first value counts: ?url=a&url=b gives 'a'.
  // Without the parameter the result is undefined.
  const page = [url ?? []].flat()[0];
  if (!page || !isAllowedWebViewUrl(page)) return <Redirect href={SUPPORT_HOME} />;
  // The key ties the status to the address, so another page starts at 'loading' and doesn't
  // inherit 'failed'.
  return <SupportPage key={page} url={page} />;
}
