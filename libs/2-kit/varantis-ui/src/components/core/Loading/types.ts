export type LoadingVariant = 'default' | 'subtle' | 'inverse';
export type DotsSize = 'xs' | 'sm' | 'md' | 'lg';
export type SpinnerSize = DotsSize | 'xl' | '2xl';

export interface LoadingProps {
  type?: 'spinner' | 'dots';
  /** Dots go up to "lg"; a size that the type does not have becomes "md". */
  size?: SpinnerSize;
  variant?: LoadingVariant;
  /** Caption under a spinner. */
  label?: string;
  /** Whether the dots pulse. */
  animation?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

export const busyAccessibility = {
  accessible: true,
  role: 'progressbar',
  'aria-label': 'Loading content',
} as const;
