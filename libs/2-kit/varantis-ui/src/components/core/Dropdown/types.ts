import type { ReactNode } from 'react';
import type { ButtonProps } from '../Button/types';

export interface DropdownItem {
  id: string;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  selected?: boolean;
  icon?: string;
}

export interface DropdownProps extends Pick<ButtonProps, 'size' | 'forceReadability'> {
  /** Text of the default trigger. */
  label?: string;
  items: DropdownItem[];
  triggerType?: ButtonProps['type'];
  /** The edge of the trigger that the menu lines up with. */
  align?: 'left' | 'right';
  /** Raw colour of the menu. */
  bgColor?: string;
  /** Replaces the default trigger; its own controls take no touches. */
  trigger?: ReactNode;
  className?: string;
  testID?: string;
}
