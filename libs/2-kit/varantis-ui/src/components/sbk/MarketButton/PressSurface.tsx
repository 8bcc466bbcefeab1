import { Pressable } from '../../core/Pressable';
import type { PressSurfaceProps } from './types';

const swallow = () => {};

/** Never `disabled`: a disabled pressable hands the touch to whatever lies behind it. */
export function PressSurface({ label, selected, busy, onPress, ...rest }: PressSurfaceProps) {
  return (
    <Pressable
      {...rest}
      role="button"
      aria-label={label}
      aria-hidden={label === undefined}
      aria-selected={selected}
      aria-busy={busy}
      aria-disabled={!onPress}
      android_disableSound={!onPress}
      onPress={onPress ?? swallow}
    />
  );
}
