/*
 * Draws a ring with the whole seconds left until a given time, and 'TIMED OUT' once none are left.
 * The number is worked out anew from the current time, not counted down in state, so a late render
 * still shows the right value.
 */
import { useNow } from '@varantis/platform';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Width of the ring, which is drawn as the view's border.
 */
const STROKE = 8;

interface BetAuthTimerViewProps {
  expirationDate: string;
  size?: number;
  /** Of the ring while there is time. */
  activeColor?: string;
}

/** Counts down to the end of a wait. It ends nothing itself. */
export function BetAuthTimerView({ expirationDate, size = 144, activeColor }: BetAuthTimerViewProps) {
  const endsAt = Date.parse(expirationDate);
  // Rounds down and stops at 0: 2400 ms left shows 2, and anything under 1000 ms already counts as
  // timed out.
  const seconds = Math.max(0, Math.floor((endsAt - useNow(1000, endsAt)) / 1000));
  const isOver = seconds === 0;
  return (
    <View
      role="timer"
      accessibilityLabel={isOver ? 'Timed out' : `${seconds} seconds remaining`}
      className={cx(
        'items-center justify-center rounded-full border-solid',
        isOver ? 'border-border-default' : 'border-fg-default',
      )}
      style={{
        width: size,
        height: size,
        borderWidth: STROKE,
        ...(!isOver && activeColor && { borderColor: activeColor }),
      }}
    >
      {isOver ? (
        <>
          <Body size="md-bold" color="status-alert-strong">
            TIMED
          </Body>
          <Body size="md-bold" color="status-alert-strong">
            OUT
          </Body>
        </>
      ) : (
        <>
          <Heading size="xl-bold" className="tabular-nums">
            {seconds}
          </Heading>
          <Body size="xs" color="fg-moderate">
            seconds
          </Body>
        </>
      )}
    </View>
  );
}
