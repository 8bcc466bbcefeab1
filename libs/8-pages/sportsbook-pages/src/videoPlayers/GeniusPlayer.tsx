/*
 * Shows the live player in a PageView whose HTML comes from `geniusPage`, and turns what that page
 * posts into callbacks. A message is read as JSON, checked against a schema and given to
 * `onGeniusMessage`; a `player_error` then reaches `onError` as well. The runtime environment
 * decides which origin the widget loads from.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { PageView, readJson, type PageMessage } from '@varantis/platform';
import type { StyleProp, ViewStyle } from 'react-native';
import { z } from 'zod';
import { geniusPage, type GeniusPlayerConfig } from './geniusPage';
import type { PlayerErrorHandler } from './types';

/**
 * `data` stays unknown because its shape depends on `type`; `hear` parses it again before it reads
 * a field.
 */
const GeniusMessageSchema = z.object({ type: z.string(), data: z.unknown().optional() });
export type GeniusMessage = z.infer<typeof GeniusMessageSchema>;

export interface GeniusPlayerProps {
  customerId: string;
  fixtureId: string;
  config?: GeniusPlayerConfig;
  onReady?: () => void;
  onError?: PlayerErrorHandler;
  onGeniusMessage?: (message: GeniusMessage) => void;
  style?: StyleProp<ViewStyle>;
}

function useRuntimeEnvironment(): { isProd: boolean } {
  // `uat` counts as production here. A value outside the list, such as `cert`, gets
  // `geniusPlayerUatOrigin`.
  return { isProd: ['prod', 'internalprod', 'uat'].includes(getSettings().runtimeEnv) };
}

/** The vendor's live player, in a page that the app writes. */
export function GeniusPlayer({
  customerId,
  fixtureId,
  config = {},
  onReady,
  onError,
  onGeniusMessage,
  style,
}: GeniusPlayerProps) {
  const { isProd } = useRuntimeEnvironment();
  const { geniusPlayerOrigin, geniusPlayerUatOrigin, sportsbookWebOrigin } = getSettings();

  function hear(pageMessage: PageMessage) {
    // `safeParse` doesn't throw: text that isn't JSON, or has no string `type`, gives undefined
    // and is dropped.
    const message = GeniusMessageSchema.safeParse(readJson(pageMessage.data)).data;
    if (!message) return;
    onGeniusMessage?.(message);
    if (message.type !== 'player_error') return;
    // The error's text may be missing or empty, and both cases end in the general message below.
    const reason = z.object({ message: z.string() }).safeParse(message.data).data?.message;
    onError?.({ message: reason || 'Genius player error' });
  }

  return (
    <PageView
      title="Live video"
      html={geniusPage(isProd ? geniusPlayerOrigin : geniusPlayerUatOrigin, customerId, fixtureId, config)}
      baseUrl={sportsbookWebOrigin}
      isOwnPage
      allow="autoplay; encrypted-media"
      scrollEnabled={false}
      onMessage={hear}
      onLoad={() => onReady?.()}
      onError={() => onError?.({ message: 'Failed to load Genius Sports player' })}
      style={[{ height: 200, backgroundColor: 'black' }, style]}
    />
  );
}
