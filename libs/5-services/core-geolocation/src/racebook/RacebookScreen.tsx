/*
 * Shows the racebook's page in a modal and keeps it supplied with the player's token. The location
 * lifecycle drives the racebook's store, the session hook turns a passed check into a token, and
 * `HostedSite` posts that token once the page has said it is ready. Notices for login and failed
 * sign-in sit above the page, so it can be browsed meanwhile. Without a configured page address,
 * the screen offers the website instead.
 */
import { useAuthState, useIsAuthFlowInProgress } from '@varantis/core-auth';
import { ModalContentHeader, useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { openUrl } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { z } from 'zod';
import { defaultRacebookUrl, racebookConfig } from '../racebookMenu/racebookUrls';
import { fetchDialogCode } from '../routes/fetchDialogCode';
import { RACEBOOK_GEO_ROUTE_PATH } from '../routes/paths';
import { createRacebookGeoAdapter, RacebookGeoInfoBar, useRacebookGeoRoute, useRacebookLifecycle } from './racebookGeo';
import { RacebookWebHost, type RacebookWebHostHandle } from './RacebookWebHost';
import { useRacebookSessionLogin } from './useRacebookSessionLogin';

const SIZE = { width: '92%', maxWidth: 1040, height: '92%' } as const;
const READY_TIMEOUT_MS = 20_000;

/** The page says this after each load. From then on it is sent `{type: 'token', token}`, with null while betting is shut. */
const readySchema = z.object({ type: z.literal('ready') });

interface NoticeProps {
  text: string;
  action: string;
  onPress: () => void;
}

function FullNotice({ text, action, onPress }: NoticeProps) {
  return (
    <View className="flex-1 items-center justify-center gap-md p-lg">
      <Icon name="icon_ui_horse" size={48} color="fg-primary" decorative />
      <Body size="lg" className="text-center">
        {text}
      </Body>
      <View>
        <Button text={action} onPress={onPress} />
      </View>
    </View>
  );
}

function StripNotice({ text, action, onPress }: NoticeProps) {
  return (
    <View role="status" className="flex-row items-center gap-sm border-b border-border-subtle px-md py-xs">
      <Body size="md" className="flex-1">
        {text}
      </Body>
      <Button size="sm" text={action} onPress={onPress} />
    </View>
  );
}

/**
 * Hosts one load of the page, under a loading cover until the first ready message. The token goes
 * out by message and not in the address, so a new token doesn't reload the page.
 */
function HostedSite({ src, token, onReload }: { src: string; token: string | null; onReload: () => void }) {
  const host = useRef<RacebookWebHostHandle>(null);
  // Counts ready messages instead of keeping a flag. When the page reloads itself, the count goes
  // from 1 to 2, and the effect below sends the unchanged token again to the new document.
  const [readyCount, setReadyCount] = useState(0);
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    // Nothing is posted before the page is listening. A null token is posted as well, since that
    // is how the page learns that betting has shut.
    if (readyCount > 0) host.current?.postMessage({ type: 'token', token });
  }, [readyCount, token]);

  useEffect(() => {
    // The timer starts once per mount and isn't stopped by a ready message; the check of
    // `readyCount` below makes it harmless for a page that has loaded.
    const timer = setTimeout(() => setIsLate(true), READY_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  // This takes the web host off the screen, so a ready message can't arrive afterwards. The way on
  // is `onReload`, which changes the key in `Racebook` and mounts a new `HostedSite` with its
  // count and timer reset.
  if (isLate && readyCount === 0) {
    return <FullNotice text="We couldn’t load the racebook." action="Try Again" onPress={onReload} />;
  }
  return (
    <View className="flex-1">
      <RacebookWebHost
        ref={host}
        src={src}
        onMessage={(message) => readySchema.safeParse(message).success && setReadyCount((count) => count + 1)}
      />
      {readyCount === 0 && (
        <View className="absolute inset-0 items-center justify-center bg-bg-default">
          <Loading size="lg" />
        </View>
      )}
    </View>
  );
}

function Racebook({ src }: { src: string }) {
  const router = useRouter();
  const { isAuthenticated, playerId } = useAuthState();
  const isLoggingIn = useIsAuthFlowInProgress();
  const isFocused = useIsFocused();
  useRacebookLifecycle(createRacebookGeoAdapter);
  // Needs focus as well as a finished login, so that the location route isn't enabled from a
  // racebook lying behind another screen.
  const { openModal } = useRacebookGeoRoute({ enabled: isFocused && !isLoggingIn });
  const { partnerToken, error, retry } = useRacebookSessionLogin();
  // Part of the key of `HostedSite`: for player 7, a reload changes it from `7:0` to `7:1`, and
  // React discards the old page.
  const [loadCount, setLoadCount] = useState(0);
  // Fetches the dialog's code ahead of its use. A failure is ignored here, and `void` keeps the
  // promise from being returned to React as a cleanup function.
  useEffect(() => void fetchDialogCode(RACEBOOK_GEO_ROUTE_PATH).catch(() => {}), []);

  return (
    <>
      <RacebookGeoInfoBar isAuthenticated={isAuthenticated} onViewDetails={openModal} suppressed={isLoggingIn} />
      {!isAuthenticated && !isLoggingIn && (
        <StripNotice text="Log in to bet on today’s races." action="Log In" onPress={() => router.push('/login')} />
      )}
      {error !== undefined && !partnerToken && retry && (
        <StripNotice text="We couldn’t sign you in to the racebook." action="Try Again" onPress={retry} />
      )}
      {/* Each player gets a fresh page: the old one remembers whom it served. */}
      <HostedSite
        key={`${playerId}:${loadCount}`}
        src={src}
        token={partnerToken}
        onReload={() => setLoadCount(loadCount + 1)}
      />
    </>
  );
}

/** The racebook's site inside the app. Anyone may look; a bet needs the token of a passed location check. */
export function RacebookScreen() {
  useModalShellScreen({ size: SIZE, title: 'Racebook' });
  const shell = useModalShellInternal();
  const insets = useSafeAreaInsets();
  // An empty address selects the notice below, so `Racebook` and its location check are never
  // mounted for it.
  const src = racebookConfig.extensionUrl;

  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: insets.top, paddingBottom: insets.bottom }}>
      <ModalContentHeader title="Racebook" onClose={() => shell?.close()} />
      {src ? (
        <Racebook src={src} />
      ) : (
        <FullNotice
          text="Horse racing is on our website."
          action="Open Racebook"
          onPress={() => void openUrl(defaultRacebookUrl(), { browser: 'system' })}
        />
      )}
    </View>
  );
}
