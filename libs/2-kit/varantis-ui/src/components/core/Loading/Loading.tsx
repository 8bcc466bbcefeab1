import { Dots } from './Dots';
import { Spinner } from './Spinner';
import type { DotsSize, LoadingProps } from './types';
import { useLoading } from './useLoading';

/** A turning ring with an optional caption, or a row of three pulsing dots. */
export function Loading(props: LoadingProps) {
  const { type, variant, size, animation, label, _labelSize } = useLoading(props)._props;
  if (type === 'dots') return <Dots variant={variant} size={size as DotsSize} animation={animation} />;
  return <Spinner variant={variant} size={size} label={label} _labelSize={_labelSize} />;
}
