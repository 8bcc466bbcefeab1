/*
 * Picks the colour of a button's content. A forced readable colour or token wins over interaction;
 * otherwise the state selects a token variable.
 */
import { type Observable, useValue } from '@varantis/state';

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

export const useButtonFgColor = ({ $state, tokenVars, isDisabled, readableToken, readableColor }: FgColorOptions): string | undefined => {
  // Read before any early result, so that a press always draws the content again.
  const isPressed = useValue($state.isPressed);
  const isHovered = useValue($state.isHovered);

  if (readableColor) return readableColor;
  if (readableToken) return readableToken.replace('text-', '');
  if (!tokenVars) return undefined;
  // Disabled beats pressed, and pressed beats hover. A pressed button looks up `--btn-fg-pressed`
  // and falls back to `--btn-fg` if the theme has none.
  const state = isDisabled ? '-disabled' : isPressed ? '-pressed' : isHovered ? '-hover' : '';
  return tokenVars[`--btn-fg${state}`] ?? tokenVars['--btn-fg'];
};

/**
 * The first `text-` class decides: "flex text-fg-inverse" gives "fg-inverse".
 */
export const extractColorFromClasses = (classes: string): string =>
  classes.split(' ').find((name) => name.startsWith('text-'))?.replace('text-', '') ?? 'fg-default';
