/*
 * Draws a button whose look follows `status`, which its owner holds. Each change of status goes
 * through one effect: `show` starts the animations, and for an outcome a timer is set that ends in
 * `onReset`. The button never changes the status itself; it only tells the owner when the outcome
 * has been seen. Three shared values carry the fill, the shake and the opacity, and the animated
 * styles read them.
 */
import { Button } from '@varantis/ui/Button';
import { cx } from '@varantis/ui/styling';
import { useEffect, useEffectEvent, useRef } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export type LoadingButtonStatus = 'idle' | 'pending' | 'success' | 'error';

/** In percent of the button: it never looks done before it is. */
const PROGRESS_CAP = 70;
const PROGRESS_PENDING_DURATION = 10_000;
const FILL_DURATION = 150;
const SHAKE_DURATION = 300;
const SHAKE_AMPLITUDE = 4;
const SHAKE_CYCLES = 3;
/**
 * 200 ms, so that the fill, which takes 150, has reached the end before the button shakes.
 */
const SHAKE_DELAY = FILL_DURATION + 50;
const PULSE_DURATION = 250;
const PULSES = 3;
/**
 * Counted from the change of status. It equals the length of the success pulses, 3 times 500 ms;
 * an error's shake is over sooner, at 200 + 300 = 500 ms.
 */
const DEFAULT_RESET_DELAY = 1500;
const RESET_PROGRESS_DURATION = 300;

/** An opt-in's status as the stores hold it. */
export function mapOptInStatus(status: string | null | undefined): LoadingButtonStatus {
  // Unknown, null and undefined statuses all become idle, which leaves the button open to a press.
  switch (status) {
    case 'pending':
      return 'pending';
    case 'completed':
      return 'success';
    case 'alert':
      return 'error';
    default:
      return 'idle';
  }
}

function shaking() {
  // 100 ms a cycle: 25 to reach +4, 50 to cross to -4, 25 to come back. The last cycle comes back
  // to 0 instead of +4, so the button ends where it stood.
  const cycle = SHAKE_DURATION / SHAKE_CYCLES;
  const moves = Array.from({ length: SHAKE_CYCLES }, (_, index) => [
    withTiming(SHAKE_AMPLITUDE, { duration: cycle / 4 }),
    withTiming(-SHAKE_AMPLITUDE, { duration: cycle / 2 }),
    withTiming(index === SHAKE_CYCLES - 1 ? 0 : SHAKE_AMPLITUDE, { duration: cycle / 4 }),
  ]).flat();
  return withSequence(...moves);
}

/**
 * Each round fades down to 0.15 and back up to 1, so the button is fully visible again when the
 * last one ends.
 */
const pulsing = () =>
  withRepeat(
    withSequence(
      withTiming(0.15, { duration: PULSE_DURATION, easing: Easing.linear }),
      withTiming(1, { duration: PULSE_DURATION, easing: Easing.linear }),
    ),
    PULSES,
  );

interface LoadingButtonProps {
  text: string;
  status: LoadingButtonStatus;
  onPress: () => void;
  /** The outcome has been shown: the owner may set the status back. */
  onReset?: () => void;
  size?: 'sm' | 'lg';
  fluid?: boolean;
  disableFillAnimation?: boolean;
  autoReset?: boolean;
  resetDelay?: number;
  testID?: string;
  accessibilityLabel?: string;
}

/** A button that shows in itself how its request goes: it fills, then pulses or shakes. */
export function LoadingButton(props: LoadingButtonProps) {
  const { text, status, size = 'sm', fluid, disableFillAnimation = false, testID } = props;
  const { autoReset = true, resetDelay = DEFAULT_RESET_DELAY } = props;
  const fill = useSharedValue(0);
  const shake = useSharedValue(0);
  const pulse = useSharedValue(1);
  // Starts as idle, so a button mounted idle has nothing to undo, while one mounted in another
  // status animates at once.
  const previous = useRef<LoadingButtonStatus>('idle');
  const shakeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The animation ends later than the drawing that began it, and the owner may have another `onReset` by then.
  const latestReset = useRef(props.onReset);
  useEffect(() => void (latestReset.current = props.onReset), [props.onReset]);
  const reset = () => latestReset.current?.();

  // `isFinished` is false when another animation or a cancel cuts the draining short. A status
  // that arrives in those 300 ms therefore drops the reset as well. The callback runs on the UI
  // thread, hence `scheduleOnRN` to get back to the owner's code.
  const drain = (onEnd?: () => void) =>
    fill.set(
      withTiming(0, { duration: RESET_PROGRESS_DURATION }, (isFinished) => {
        'worklet';
        if (isFinished && onEnd) scheduleOnRN(onEnd);
      }),
    );

  // An effect event, so it reads the current `disableFillAnimation` without that prop being a
  // dependency that would run the effect again.
  const show = useEffectEvent((next: LoadingButtonStatus) => {
    const last = previous.current;
    previous.current = next;
    if (next === 'idle') {
      if (last === 'idle') return;
      for (const value of [fill, shake, pulse]) cancelAnimation(value);
      // A cancelled animation stops where it is; without this a button interrupted in mid-pulse
      // would stay faint.
      pulse.set(1);
      if (!disableFillAnimation) drain();
      return;
    }
    if (!disableFillAnimation) {
      cancelAnimation(fill);
      if (next === 'pending') {
        // Begins from empty even if an earlier outcome left the bar full. The easing is fast at
        // first and then slows down, and a request that takes longer than 10 seconds waits at 70.
        fill.set(0);
        fill.set(withTiming(PROGRESS_CAP, { duration: PROGRESS_PENDING_DURATION, easing: Easing.out(Easing.exp) }));
      } else {
        // Goes on from wherever the bar stands, so a quick answer at 40 percent runs from 40 to
        // 100.
        fill.set(withTiming(100, { duration: FILL_DURATION, easing: Easing.out(Easing.quad) }));
      }
    }
    if (next === 'success') pulse.set(pulsing());
    // Once an error shows, it is shaken off whatever follows.
    if (next === 'error') shakeTimer.current = setTimeout(() => shake.set(shaking()), SHAKE_DELAY);
  });

  // With the fill, the owner hears only after the bar has emptied, about 1800 ms after the outcome
  // by default. Telling it earlier would set the status to idle, and that cancels the fill.
  const endOutcome = useEffectEvent(() => {
    if (disableFillAnimation) reset();
    else drain(reset);
  });

  useEffect(() => {
    show(status);
    // With `autoReset` off, an outcome stays on the button, and presses stay blocked, until the
    // owner changes the status.
    if (!autoReset || (status !== 'success' && status !== 'error')) return undefined;
    const timer = setTimeout(() => endOutcome(), resetDelay);
    return () => clearTimeout(timer);
  }, [status, autoReset, resetDelay]);
  useEffect(() => () => clearTimeout(shakeTimer.current), []);

  const fillStyle = useAnimatedStyle(() => ({ width: `${fill.get()}%` }));
  // Opacity and shift sit on the outer frame, so the bar pulses and shakes together with the
  // button beneath it.
  const frameStyle = useAnimatedStyle(() => ({
    opacity: pulse.get(),
    transform: [{ translateX: shake.get() }],
  }));
  return (
    <Animated.View className={cx('overflow-hidden rounded-full', fluid && 'w-full')} style={frameStyle}>
      <Button
        text={text}
        type="primary"
        size={size}
        fluid={fluid}
        aria-busy={status === 'pending'}
        testID={testID}
        accessibilityLabel={props.accessibilityLabel ?? text}
        // One press is one request, and its outcome is seen before the next.
        onPress={() => status === 'idle' && props.onPress()}
      />
      <Animated.View
        pointerEvents="none"
        className={cx('absolute inset-y-0 left-0', status === 'error' ? 'bg-status-negative' : 'bg-fg-global-white')}
        style={[{ opacity: 0.3 }, fillStyle]}
      />
    </Animated.View>
  );
}
