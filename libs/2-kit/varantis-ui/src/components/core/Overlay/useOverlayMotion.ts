/*
 * Turns the `open` flag into a mounted state and two animated numbers, the panel's offset and the
 * backdrop's opacity. An effect runs `show` or `leave` when `open` changes; both write those
 * numbers, and the two styles are computed from them. A closing keeps `visible` true until its
 * fade has finished, unless a swipe has already carried the panel away. For that shortcut
 * `markSweptOut` has to be called before `open` turns false.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { OVERLAY_ANIMATION } from './constants';
import type { OverlayType } from './types';

/**
 * Shows and hides the overlay: `visible` stays true while it animates out. The two animated values
 * start new animations from wherever they are, so an opening may interrupt a closing and back.
 */
export function useOverlayMotion(open: boolean, type: OverlayType, windowHeight: number) {
  const [visible, setVisible] = useState(open);
  // A half-sheet starts one window height below its place, so that its first opening slides up.
  // The other types take their movement from the opacity alone.
  const panelOffset = useSharedValue(type === 'half-sheet' ? windowHeight : 0);
  const backdropOpacity = useSharedValue(0);
  const isSweptOut = useRef(false);
  // A ref and not the `open` argument, because `hide` may run long after the render that created
  // it.
  const isOpen = useRef(open);

  // Set while rendering, so the content is already mounted when the effect starts the opening
  // animation.
  if (open && !visible) setVisible(true);

  const hide = () => {
    // The end of a fade-out may arrive after the owner has opened the overlay again.
    if (!isOpen.current) setVisible(false);
  };

  const show = () => {
    isSweptOut.current = false;
    if (type === 'half-sheet') panelOffset.set(withTiming(0, { duration: OVERLAY_ANIMATION.halfSheetIn }));
    else panelOffset.set(0);
    const duration = type === 'half-sheet' ? OVERLAY_ANIMATION.halfSheetIn : OVERLAY_ANIMATION.fadeIn;
    backdropOpacity.set(withTiming(1, { duration }));
  };

  const leave = () => {
    // The panel is already out of sight, so it is unmounted without a second animation. Its offset
    // is put at the window height for the next opening to slide up from there.
    if (isSweptOut.current) {
      setVisible(false);
      panelOffset.set(windowHeight);
      return;
    }
    const duration = type === 'half-sheet' ? OVERLAY_ANIMATION.halfSheetOut : OVERLAY_ANIMATION.fadeOut;
    if (type === 'half-sheet') panelOffset.set(withTiming(windowHeight, { duration }));
    backdropOpacity.set(
      withTiming(0, { duration }, (finished) => {
        'worklet';
        // `finished` is false when a newer animation has taken over the opacity, so an interrupted
        // closing hides nothing. The React state can only be set from the RN side, hence the
        // scheduling.
        if (finished) scheduleOnRN(hide);
      }),
    );
  };

  // Reads the latest `visible`, type and window height without making the effect depend on them: a
  // resized window starts no animation.
  const follow = useEffectEvent((next: boolean) => {
    isOpen.current = next;
    if (next) show();
    else if (visible) leave();
  });
  useEffect(() => follow(open), [open]);

  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdropOpacity.get() * 0.6 }));
  const panelStyle = useAnimatedStyle(() => {
    if (type === 'half-sheet') return { transform: [{ translateY: panelOffset.get() }] };
    const shown = backdropOpacity.get();
    // At half opacity a sheet sits 12 points low (24 * 0.5) and a modal is drawn at a scale of
    // 0.98.
    return type === 'sheet'
      ? { opacity: shown, transform: [{ translateY: 24 * (1 - shown) }] }
      : { opacity: shown, transform: [{ scale: 0.96 + 0.04 * shown }] };
  });

  return {
    visible,
    panelOffset,
    backdropOpacity,
    backdropStyle,
    panelStyle,
    markSweptOut: () => {
      isSweptOut.current = true;
    },
    // For an owner that leaves `open` true after a swipe: the panel returns instead of staying
    // mounted but out of sight.
    comeBack: () => {
      if (isSweptOut.current && isOpen.current) show();
    },
  };
}
