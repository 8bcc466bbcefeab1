/*
 * Draws the covers laid over a stream: a spinner while it loads, or a message with at most one
 * button. The caller holds the state and passes it in; a lookup table turns it into text and
 * action, and the error overlay renders from that entry alone.
 */
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { StreamErrorMessage } from '../streamAvailability/constants';

export type StreamState =
  | 'loading'
  | 'playing'
  | 'notLoggedIn'
  | 'badLocation'
  | 'betHistoryInsufficient'
  | 'eventBetRequired'
  | 'streamError';

/**
 * `loading` and `playing` have no entry, so the error overlay draws nothing for them. An entry
 * without `action` shows its text alone: `badLocation` gets no button, while `streamError` offers
 * a reload.
 */
const NOTICES: Partial<Record<StreamState, { message: string; action?: 'login' | 'reload' }>> = {
  notLoggedIn: { message: StreamErrorMessage.LOGIN_REQUIRED, action: 'login' },
  badLocation: { message: StreamErrorMessage.INVALID_LOCATION },
  betHistoryInsufficient: { message: StreamErrorMessage.BET_REQUIRED },
  eventBetRequired: { message: StreamErrorMessage.EVENT_BET_REQUIRED, action: 'reload' },
  streamError: { message: StreamErrorMessage.STREAM_ERROR, action: 'reload' },
};

const COVER = 'absolute inset-0 items-center justify-center gap-sm p-md';

/**
 * The cover fills its parent but takes no pointer events, so presses reach what lies beneath. The
 * error overlay does take them, since its button has to work.
 */
export function StreamLoadingIndicator() {
  return (
    <View accessible role="progressbar" aria-label="Loading stream" className={COVER} style={{ pointerEvents: 'none' }}>
      {/* The kit's spinner has a label of its own, which can't be changed. */}
      <View aria-hidden>
        <Loading type="spinner" variant="default" size="xl" />
      </View>
    </View>
  );
}

export function StreamErrorOverlay({
  state,
  onLogin,
  onReload,
}: {
  state: StreamState;
  onLogin?: () => void;
  onReload?: () => void;
}) {
  const notice = NOTICES[state];
  if (!notice) return null;
  return (
    <View role="alert" aria-label={notice.message} className={COVER}>
      <Body color="neutrals-white" className="text-center">
        {notice.message}
      </Body>
      {notice.action && (
        <View>
          {notice.action === 'login' ? (
            <Button
              type="primary"
              size="sm"
              text="Login to Watch"
              accessibilityLabel="Login to Watch"
              onPress={onLogin}
            />
          ) : (
            <Button type="primary" size="sm" text="Reload" accessibilityLabel="Reload stream" onPress={onReload} />
          )}
        </View>
      )}
    </View>
  );
}
