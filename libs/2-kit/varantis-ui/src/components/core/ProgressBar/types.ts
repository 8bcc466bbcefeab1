import type { ReactNode, Ref } from 'react';
import type { BarStatus } from './progressBarStyles';
import type { CurrentStep, StepInput, SteppedHandle, StepState, StepStyle } from './stepRules';

export type BarSize = 'xs' | 'sm' | 'md' | 'lg';

export interface Threshold {
  /** Where the zone starts, 0 to 100; it ends where the next one starts. */
  startAtPercent: number;
  /** Token or raw colour. */
  color: string;
  colorType?: 'solid' | 'subtle';
  label?: string;
  labelPosition?: 'top' | 'bottom';
}

export interface Tick {
  value: number;
  /** The value itself when left out. */
  label?: string;
}

export interface ProgressBarProps {
  percent?: number;
  size?: BarSize;
  /** Colour of the fill, before that of `status`. */
  barColor?: string;
  status?: BarStatus;
  thresholds?: Threshold[];
  /** Text of the badge that rides on the end of the fill. */
  marker?: string;
  ticks?: Tick[];
  minValue?: number;
  maxValue?: number;
  /** Milliseconds of each fill animation. */
  duration?: number;
  onComplete?: () => void;
  accessibilityLabel?: string;
  className?: string;
  testID?: string;
  /** Numbered steps over the bar; they decide the fill in place of `percent`. */
  steps?: StepInput;
  currentStep?: CurrentStep;
  onStepChange?: (step: CurrentStep) => void;
  renderStep?: (state: StepState, index: number) => ReactNode;
  stepStyle?: Partial<StepStyle>;
  ref?: Ref<SteppedHandle>;
}
