/*
 * Covers a game that isn't there yet, with a spinner, an apology or both. Two things bring up the
 * apology and the way back: a timer that runs out, or a caller that passes onRetry because the
 * load has failed.
 */
import { logEvent } from '@varantis/core-analytics';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { useThemeVar } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

/**
 * In milliseconds. Passing it changes only what is shown and logged; the load itself goes on.
 */
const NETWORK_DELAY_THRESHOLD = 5_000;

interface Low6GameLoadingProps {
  slugUrl?: string;
  /** Closes the game. */
  cleanUp: () => void;
  /** For a game that won't come without another try. */
  onRetry?: () => void;
}

/** Until the game is there. After a while it offers the way back. */
export function Low6GameLoading({ slugUrl, cleanUp, onRetry }: Low6GameLoadingProps) {
  const color = useThemeVar('--color-neutrals-white');
  const [isSlow, setIsSlow] = useState(false);

  // Unmounting clears the timer, so a game that appears after 3 seconds logs nothing. A new slug
  // starts the wait afresh.
  useEffect(() => {
    const timer = setTimeout(() => {
      setIsSlow(true);
      // Without a slug, or with an empty one, the event is named "low6_f2p - slow url fetch or
      // iframe load".
      logEvent({ name: `${slugUrl || 'low6_f2p'} - slow url fetch or iframe load` });
    }, NETWORK_DELAY_THRESHOLD);
    return () => clearTimeout(timer);
  }, [slugUrl]);

  // A slow load keeps its spinner next to the message, as it may still succeed. With onRetry the
  // spinner goes, since nothing is under way until the player tries again.
  return (
    <View testID="free-game-loading" className="flex-1 items-center justify-center gap-lg p-lg">
      {!onRetry && <Loading type="spinner" size="lg" />}
      {(isSlow || onRetry) && (
        <>
          <Body className="max-w-xs text-center" style={{ color }}>
            We may be experiencing issues loading this content, please try again later.
          </Body>
          {onRetry && <Button className="self-center" type="secondary" text="Try Again" onPress={onRetry} />}
          <Button className="self-center" text="Return to Sportsbook" onPress={cleanUp} />
        </>
      )}
    </View>
  );
}
