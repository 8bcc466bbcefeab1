import type { ReactNode, Ref } from 'react';
import type { View, ViewProps } from 'react-native';
import type { CardHeadProps } from '../CardHead/CardHead';

type Step = '2xs' | 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl';

export interface CardProps extends ViewProps {
  ref?: Ref<View>;
  collapsible?: boolean;
  expandable?: boolean;
  /** Points of content that show: all a closed expandable card shows, else the content scrolls in them. */
  maxHeight?: number;
  initiallyOpen?: boolean;
  title?: string;
  description?: string;
  actionText?: string;
  headerDetails?: CardHeadProps['details'];
  headerBg?: string;
  headerConfig?: Partial<CardHeadProps>;
  headingLevel?: CardHeadProps['headingLevel'];
  /** Display names of the components that the body takes; the others are left out. */
  restrictTo?: string[];
  cardBodyClasses?: string;
  rounded?: 'none' | 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl' | '4xl' | 'full';
  bg?:
    | 'bg-default'
    | 'bg-base'
    | 'bg-layer-one'
    | 'bg-layer-two'
    | 'bg-layer-three'
    | 'bg-primary'
    | 'bg-primary-strong'
    | 'bg-primary-minimal';
  showBorder?: boolean;
  borderWidth?: 0 | 1 | 2;
  showBottomBorder?: boolean;
  borderColor?: 'fg-subtle' | 'fg-default' | 'fg-moderate' | 'fg-minimal' | 'fg-primary';
  gap?: 'none' | Step;
  flow?: 'column' | 'row';
  noPad?: boolean;
  animation?: boolean;
  shadow?: Step;
  isInteractive?: boolean;
  allowOverflow?: boolean;
}

export interface CardSlotProps extends ViewProps {
  ref?: Ref<View>;
  noPad?: boolean;
  children?: ReactNode;
}
