/*
 * Shows the update page, with a loading sign until it arrives and a message if it fails. The page
 * state steers this: failed takes the web page off the screen, and Try Again sets loading, which
 * mounts it afresh. Navigation goes through staysInside, which keeps ordinary web pages here and
 * hands the store's to the system.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { openUrl, PageView } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { useInsets } from '@varantis/ui/Layer';
import { forcedUpdateUrl, getDefaultUpdateUrl } from './forcedUpdateUrl';

/** The store installs nothing from a page inside the app. */
function staysInside(target: string): boolean {
  // playStoreUrl has to be a complete address, since new URL throws on anything else.
  const { origin } = new URL(getSettings().playStoreUrl);
  // The slash marks the end of the host, so a longer host that merely begins like the store's
  // stays inside. Schemes other than http and https go to the system too.
  if (/^https?:/i.test(target) && !target.startsWith(`${origin}/`)) return true;
  void openUrl(target, { browser: 'system' });
  return false;
}

/** The page with the way to the new version. Nothing leads past it: this version is not safe to bet with. */
export function ForcedUpdateScreen() {
  const url = useValue(forcedUpdateUrl) || getDefaultUpdateUrl();
  const { top } = useInsets();
  const [page, setPage] = useState<'loading' | 'shown' | 'failed'>('loading');

  // This return has to stay below the hooks, whose order may not change between renders.
  if (page === 'failed') {
    return (
      <View className="flex-1 items-center justify-center gap-sm bg-bg-base px-lg">
        <Heading size="2xl-bold" accessibilityRole="header" aria-level={1} className="text-center">
          There’s a new version
        </Heading>
        <Body size="lg" color="fg-moderate" className="pb-md text-center">
          You need it to go on. The page that helps you update didn’t open.
        </Body>
        <Button className="self-center" size="lg" text="Try Again" onPress={() => setPage('loading')} />
      </View>
    );
  }
  // A load reported after an error leaves failed as it is, or the message would vanish. The
  // loading sign lets touches through to the page.
  return (
    <View className="flex-1 bg-bg-base" style={{ paddingTop: top }}>
      <PageView
        url={url}
        title="Update the app"
        onLoad={() => setPage((now) => (now === 'failed' ? now : 'shown'))}
        onError={() => setPage('failed')}
        onNavigate={staysInside}
        // Pages count on the white of a browser behind them.
        style={{ flex: 1, backgroundColor: '#ffffff' }}
      />
      {page === 'loading' && (
        <View className="absolute inset-0 items-center justify-center" pointerEvents="none">
          <Loading size="xl" />
        </View>
      )}
    </View>
  );
}
