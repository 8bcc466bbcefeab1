/*
 * Works out the colour of a button's label and icons from its tokens, its press state and any
 * readable colour. It follows the state only where the colour can change with it.
 */
import type { Observable } from '@varantis/state';
import { useSyncExternalStore } from 'react';

export interface ButtonState {
  isPressed: boolean;
  isHovered: boolean;
  isFocused: boolean;
}

interface FgColorOptions {
  $state: Observable<ButtonState>;
  tokenVars?: Record<string, string>;
  isDisabled?: boolean;
  readableToken?: string;
  readableColor?: string;
}

/**
 * Pressed wins over hovered when both are true.
 */
const getPhase = ($state: Observable<ButtonState>) => {
  const { isPressed, isHovered } = $state.peek();
  return isPressed ? '-pressed' : isHovered ? '-hover' : '';
};
/**
 * Kept outside the hook so that its identity stays the same between renders and nothing subscribes
 * anew.
 */
const followNothing = () => () => {};

const colorIn = (vars: Record<string, string>, phase: string) => vars[`--btn-fg${phase}`] ?? vars['--btn-fg'];

export const useButtonFgColor = ({
  $state,
  tokenVars,
  isDisabled,
  readableToken,
  readableColor,
}: FgColorOptions): string | undefined => {
  // Most labels keep their colour through every state: those need not follow it.
  const canChange =
    !readableColor &&
    !readableToken &&
    !isDisabled &&
    !!tokenVars &&
    ['-pressed', '-hover'].some((phase) => colorIn(tokenVars, phase) !== tokenVars['--btn-fg']);
  // Hooks must run on every render, so the choice to follow or not is made inside the arguments.
  const phase = useSyncExternalStore(
    canChange ? (onChange) => $state.onChange(() => onChange()) : followNothing,
    () => (canChange ? getPhase($state) : ''),
    () => '',
  );

  if (readableColor) return readableColor;
  if (readableToken) return readableToken.replace('text-', '');
  return tokenVars && colorIn(tokenVars, isDisabled ? '-disabled' : phase);
};

/**
 * The first class starting with "text-" counts, so the colour has to stand before any text size or
 * alignment.
 */
export const extractColorFromClasses = (classes: string): string =>
  classes
    .split(' ')
    .find((name) => name.startsWith('text-'))
    ?.replace('text-', '') ?? 'fg-default';
