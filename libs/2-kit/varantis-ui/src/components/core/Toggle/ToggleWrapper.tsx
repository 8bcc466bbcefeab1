import type { ReactNode } from 'react';
import { Pressable } from '../Pressable/Pressable';
import { TOGGLE_HIT_SLOP } from './toggleRules';
import type { ToggleViewProps } from './useToggle';

/** The pressable element; the margin around it makes up a full touch target. */
export function ToggleWrapper({ children, ...props }: ToggleViewProps & { children: ReactNode }) {
  return (
    <Pressable
      className={props._classes.wrapper({ className: props.className })}
      testID={props.testID}
      disabled={props.disabled}
      hitSlop={TOGGLE_HIT_SLOP}
      onPress={props.handlePress}
      {...props.accessibility.native}
    >
      {children}
    </Pressable>
  );
}
