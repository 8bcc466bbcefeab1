import type { KeyboardEvent, ReactNode } from 'react';
import type { ToggleViewProps } from './useToggle';

/**
 * The hidden checkbox takes the clicks on its label, the track. A click handler on this element
 * as well would hear both the label's click and the checkbox's, and switch twice.
 */
export function ToggleWrapper({ children, ...props }: ToggleViewProps & { children: ReactNode }) {
  const { id, selected, disabled, isRestricted, handlePress } = props;
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    handlePress();
  };
  return (
    <span
      className={props._classes.wrapper({ className: props.className })}
      data-testid={props.testID}
      style={disabled || isRestricted ? { pointerEvents: 'none' } : undefined}
      onKeyDown={handleKeyDown}
      {...props.accessibility.web}
    >
      <input
        type="checkbox"
        id={id}
        // Out of the page altogether: a switch may hold no other control, however well hidden.
        hidden
        checked={selected}
        onChange={disabled ? undefined : handlePress}
        readOnly={disabled}
      />
      {children}
    </span>
  );
}
