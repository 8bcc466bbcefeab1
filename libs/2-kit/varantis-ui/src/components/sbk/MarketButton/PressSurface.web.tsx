import type { MouseEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { PressSurfaceProps } from './types';

/**
 * The browser's own button. A `Pressable` can say "disabled" only by letting clicks through to the
 * row behind it, and by dropping the keyboard focus each time a live price is suspended.
 */
export function PressSurface({ label, selected, busy, onPress, testID, ...rest }: PressSurfaceProps) {
  const click = (event: MouseEvent) => {
    event.stopPropagation();
    // Inside a link, the click would still follow it.
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  };
  if (label === undefined) return <div {...rest} aria-hidden data-testid={testID} onClick={click} />;
  return (
    <button
      {...rest}
      type="button"
      aria-label={label}
      aria-pressed={selected}
      aria-busy={busy || undefined}
      aria-disabled={!onPress || undefined}
      tabIndex={onPress ? 0 : -1}
      data-testid={testID}
      onClick={click}
    />
  );
}
