import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { Pressable } from '../../core/Pressable';

interface TemplateClickAreaProps {
  onPress?: () => void;
  children?: ReactNode;
}

/**
 * Makes everything beside the controls inside it one press target, without any feedback.
 * It is no control itself, or a screen reader could not reach the buttons in it: offer a link as well.
 */
export function TemplateClickArea({ onPress, children }: TemplateClickAreaProps) {
  if (!onPress) return children;
  return (
    <Pressable accessible={false} tabIndex={-1} className="outline-none" onPress={() => onPress()}>
      {children}
    </Pressable>
  );
}

const ignore = () => {};

/** Keeps a drag's last click, or a near miss of a small control, from reaching the click area behind. */
export function PressShield({ className = '', ...rest }: Pick<ViewProps, 'className' | 'style' | 'children'>) {
  return (
    <Pressable
      {...rest}
      accessible={false}
      tabIndex={-1}
      className={`cursor-auto outline-none ${className}`}
      onPress={ignore}
    />
  );
}
