import type { ToggleStyleType } from './toggleStyles';

interface GradientPoint {
  x: number;
  y: number;
}

/** Colour tokens or raw colours; a selected colour left out falls back to its plain one. */
export interface ToggleColors {
  trackColor?: string;
  trackBorderColor?: string;
  knobColor?: string;
  knobBorderColor?: string;
  knobIconColor?: string;
  trackColorSelected?: string;
  trackBorderColorSelected?: string;
  knobColorSelected?: string;
  knobBorderColorSelected?: string;
  knobIconColorSelected?: string;
  /** Two colour values, used as they are. */
  trackGradientSelected?: { colors: readonly [string, string]; start?: GradientPoint; end?: GradientPoint };
}

export interface ToggleProps {
  id?: string;
  selected?: boolean;
  size?: 'sm' | 'lg';
  shape?: 'round' | 'square';
  type?: Exclude<ToggleStyleType, 'disabled'>;
  icon?: { name?: string; [iconProp: string]: unknown };
  disabled?: boolean;
  customColors?: ToggleColors;
  accessibilityLabel?: string;
  showAnimation?: boolean;
  className?: string;
  /** The owner keeps the state: a press only tells the wanted value. */
  controlled?: boolean;
  /** Presses are told at once, changes of `selected` not at all. */
  disableToggleOnSelected?: boolean;
  onToggle?: (event: { id: string; selected: boolean }) => void;
  testID?: string;
}
