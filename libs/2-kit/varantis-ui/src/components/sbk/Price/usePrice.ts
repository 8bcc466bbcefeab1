/*
 * Turns the props of a price into what its view draws: classes, badge preset, arrow, flash, tween
 * and spoken label. The value goes through parseOdds, unless it is a line, and then to
 * useOddsState, which answers with the direction of the move. That direction drives the flash and
 * the tween, while a remembered copy drives the arrow and the label, so these outlast the flash.
 * The id ties the remembered move to one selection and is also what onClick receives.
 */
import { useId, useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { BadgeProps } from '../../core/Badge';
import { parseOdds } from '../Odds/parseOdds';
import { type OddsDirection, useOddsState } from '../Odds/useOddsState';
import { badgePresets, badgeSizeMap, iconSizeMap, PriceStyles } from './priceStyles';

export interface PriceProps extends Omit<ViewProps, 'children'> {
  /** In the player's odds format, or a line. Give the selection as `id` or `key` where one view shows several in turn. */
  value?: string | number | null;
  type?: 'odds' | 'line';
  status?: keyof typeof badgePresets | 'none' | (string & {});
  /** In place of the status's own word. */
  badgeText?: string;
  size?: 'md' | 'lg';
  /** Flashes on a move. */
  animation?: boolean;
  /** A new value rises or falls into its place, as the price did. */
  valueTweening?: boolean;
  strikethrough?: boolean;
  withChevron?: boolean;
  /** No arrow for the last move. */
  hideIndicators?: boolean;
  onClick?: (event: GestureResponderEvent, id: string) => void;
}

/**
 * Both the length of the fade and the delay given to useOddsState, so the two stay in step.
 */
const FLASH_MS = 400;
const TWEEN_MS = 200;
const VERBS: Record<OddsDirection, string> = { EVEN: 'is', UP: 'increased to', DOWN: 'decreased to' };

/**
 * The forwards fill holds the overlay at opacity 0 once the fade ends; without it the colour would
 * jump back for as long as the overlay stays mounted.
 */
const fadeOut = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: FLASH_MS,
  animationTimingFunction: 'ease-in',
  animationFillMode: 'forwards',
} as const;

/**
 * A positive start lies below the resting place, so UP begins 6 lower and rises, and DOWN begins 6
 * higher and falls.
 */
const settle = (from: number) =>
  ({
    animationName: {
      from: { opacity: 0.2, transform: [{ translateY: from }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: TWEEN_MS,
    animationTimingFunction: 'ease-out',
  }) as const;
const TWEENS = { UP: settle(6), DOWN: settle(-6), EVEN: undefined };

function useOddsAnimation(animation: boolean, strikethrough: boolean, direction: OddsDirection) {
  const isStill = useReducedMotion();
  return {
    showFlash: animation && !isStill && !strikethrough && direction !== 'EVEN',
    flashColor: direction === 'UP' ? 'bg-status-positive-subtle' : 'bg-status-negative-subtle',
    flashAnimatedStyle: fadeOut,
  };
}

export function usePrice(props: PriceProps) {
  const ownId = useId();
  const {
    id = `vui__price-${ownId}`,
    value,
    type = 'odds',
    status = 'none',
    badgeText,
    size = 'md',
    animation = true,
    valueTweening = true,
    strikethrough = false,
    withChevron = false,
    hideIndicators,
    onClick,
    className,
    ...rest
  } = props;
  // An empty, null or zero value is read as EVS when the type is odds. A line skips parsing and is
  // compared as a plain number.
  const parsed = type === 'odds' ? parseOdds(value || 'EVS') : undefined;
  const oddsType = parsed?.type ?? 'number';
  const [direction] = useOddsState({ odds: parsed ? parsed.exactOdds : value, oddsType, id, delay: FLASH_MS });

  // Keeps the last real move after direction has gone back to EVEN. A new id replaces it even with
  // EVEN, so one selection's arrow doesn't carry over to the next.
  const [last, setLast] = useState({ id, direction });
  // Setting state while rendering makes React render again at once with the new value. The
  // condition is false on that pass, as both fields then match or direction is EVEN, so it can't
  // loop.
  if (id !== last.id || (direction !== 'EVEN' && direction !== last.direction)) setLast({ id, direction });

  const flash = useOddsAnimation(animation, strikethrough, direction);
  // status may be any string, so an own-key check keeps a name such as toString from finding
  // something on the prototype. Unknown names and none give an empty preset.
  const hasStatus = Object.hasOwn(badgePresets, status);
  const _badgePreset: BadgeProps = hasStatus ? badgePresets[status as keyof typeof badgePresets] : {};
  return {
    _props: {
      _id: id,
      value,
      badgeText,
      withChevron,
      strikethrough,
      hideIndicators,
      className,
      rest,
      hasStatus,
      _badgePreset,
      activeIcon: strikethrough ? 'EVEN' : last.direction,
      _ariaLabel: `${type === 'odds' ? 'Odds' : 'Line'} value ${VERBS[last.direction]} ${value ?? ''}.`,
      handlePress: onClick && ((event: GestureResponderEvent) => onClick(event, id)),
      _classes: PriceStyles({ size, clickable: Boolean(onClick) }),
      ...flash,
      tweenStyle: valueTweening && flash.showFlash ? TWEENS[direction] : undefined,
      iconSize: iconSizeMap[size],
      badgeSize: badgeSizeMap[size],
    },
  };
}
