/*
 * Turns Score's props into what ScoreNumber draws: the value, the box classes and the state of a
 * roll. A changed value is noticed during render, where the old one is kept beside it, and an
 * effect ends the roll after ROLL_MS.
 */
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { getScoreClassName } from './scoreStyles';
import type { ScoreProps } from './types';

/**
 * Shared by the keyframes and the timer, so the old value is taken away as its motion ends.
 */
const ROLL_MS = 350;

// Keyframes, not shared values: a list holds many scores, and nearly all of them stand still.
const roll = (from: number, to: number) =>
  ({
    style: {
      animationName: {
        from: { opacity: from === 0 ? 1 : 0, transform: [{ translateY: from }] },
        to: { opacity: to === 0 ? 1 : 0, transform: [{ translateY: to }] },
      },
      animationDuration: ROLL_MS,
      animationTimingFunction: 'ease-out',
      animationFillMode: 'both',
    },
  }) as const;

const animIn = roll(-30, 0);
const animOut = roll(0, 30);

export function useScore({
  score: given,
  size = 'xs',
  variant = 'default',
  skeleton = false,
  showAnimation = false,
  className,
  style,
}: ScoreProps) {
  // A tennis score that comes without its sport shows its points, not "[object Object]".
  const score = typeof given === 'object' && given ? ('points' in given ? given.points : undefined) : given;
  const isStill = useReducedMotion() || !showAnimation;
  const [change, setChange] = useState({ score, oldScore: score, animating: false });
  // Setting state during render makes React run the hook again before it draws the children, so
  // the new value doesn't first appear without its roll. Going from 7 to 14 gives `oldScore` 7 and
  // `animating` true; a value that follows null appears at once.
  if (change.score !== score) {
    setChange({ score, oldScore: change.score, animating: !isStill && change.score != null });
  }

  useEffect(() => {
    // A value that comes in the middle of a roll clears the running timer and starts a full one.
    if (!change.animating) return;
    const timer = setTimeout(() => setChange({ ...change, animating: false }), ROLL_MS);
    return () => clearTimeout(timer);
  }, [change]);

  const _isWeb = Platform.OS === 'web';
  // The text `empty` is drawn as one dot; counted as five letters it would get the wide box.
  const scoreLength = score === 'empty' ? 1 : String(score ?? '').length;
  const box = getScoreClassName({ size, variant, scoreLength, _isWeb });
  return {
    _props: {
      score,
      skeleton,
      size,
      displayScore: score,
      oldScore: change.oldScore,
      animating: change.animating,
      animIn,
      animOut,
      _isWeb,
      _classes: className ? `${box} ${className}` : box,
      _displayClassName: 'tabular-nums',
      _customStyle: style,
    },
  };
}
