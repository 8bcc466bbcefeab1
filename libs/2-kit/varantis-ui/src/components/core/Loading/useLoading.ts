/*
 * Settles the props of Loading: fills in defaults and replaces a size that the type does not have.
 */
import type { LoadingProps, SpinnerSize } from './types';

const sizes: Record<'spinner' | 'dots', readonly SpinnerSize[]> = {
  spinner: ['xs', 'sm', 'md', 'lg', 'xl', '2xl'],
  dots: ['xs', 'sm', 'md', 'lg'],
};

const $state = {};

export function useLoading(props: LoadingProps) {
  const { type = 'spinner', size = 'md', variant = 'default', label, animation = true, ...rest } = props;
  const _size = (type === 'dots' ? sizes.dots : sizes.spinner).includes(size) ? size : 'md';
  // Follows the settled size, not the one asked for: dots at "xl" become "md" and so get
  // "xs-bold".
  const _labelSize = _size === '2xl' ? 'md-bold' : _size === 'xl' ? 'sm-bold' : 'xs-bold';
  return {
    $state,
    _props: { type, size: _size, variant, label, animation, _labelSize, ...rest } as const,
  };
}
