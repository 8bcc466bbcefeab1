import type { ReactNode } from 'react';
import type { ButtonProps } from '../Button/types';
import type { IconProps } from '../Icon/Icon';
import type { LayerProps } from '../Layer/types';

export type OverlayType = 'modal' | 'half-sheet' | 'sheet';

interface OverlayId {
  testID?: string;
  id?: string;
}

export interface OverlayIds {
  title?: OverlayId;
  body?: OverlayId;
  header?: OverlayId;
  ctas?: { close?: OverlayId; primary?: OverlayId; secondary?: OverlayId };
}

export interface OverlayContent {
  header?: ReactNode;
  subtitle?: ReactNode;
  icon?: IconProps;
  title?: ReactNode;
  media?: ReactNode;
  slot?: ReactNode;
  /** Shown unless the overlay has children. */
  body?: ReactNode;
  list?: ReactNode[];
  disclaimer?: ReactNode;
  /** Drawn under the body. */
  footer?: ReactNode;
  primaryCta?: string | null;
  primaryButton?: ButtonProps;
  secondaryCta?: string | null;
  secondaryButton?: ButtonProps;
  /** Below the buttons, always in reach. */
  belowCtas?: ReactNode;
  ids?: OverlayIds;
}

export interface OverlayProps {
  open: boolean;
  /** Called with false once for each time the player dismisses the overlay; never when the caller closes it. */
  onOpenChange?: (open: boolean) => void;
  type?: OverlayType;
  size?: 'sm' | 'lg';
  content?: OverlayContent;
  /** Takes the place of the content's body. */
  children?: ReactNode;
  showClose?: boolean;
  /** Nothing but the caller closes the overlay; no close control either. */
  stayOpen?: boolean;
  /** For questions whose answer can't be taken back: a tap that was meant for what they cover answers nothing. */
  mustBeRead?: boolean;
  /** Side by side, or stacked. */
  ctaInline?: boolean;
  textAlign?: 'center' | 'left';
  headerDivider?: 'sm' | 'none';
  dataQa?: string;
  id?: string;
  zIndex?: LayerProps['zIndex'];
  /** A share of the window ("95%", "100vw", "100dvh") or points. */
  maxWidth?: string | number;
  maxHeight?: string | number;
  /** False: touches beside the panel do nothing at all. */
  canInteractWithBackground?: boolean;
  /** For owners without `onOpenChange`; those who give both give the same action, which must run once. */
  onDismissHandler?: () => void;
  /** Keeps a half-sheet clear of the system's bottom bar instead of running below it. */
  repositionBottomOnMobile?: boolean;
  navTitle?: ReactNode;
  navTitleSize?: string;
  showBack?: boolean;
  onBack?: () => void;
  showNavBar?: boolean;
  ctaFooterBgColor?: string;
  /** Names the dialog for screen readers where no title does. */
  accessibilityLabel?: string;
  /** False for content that scrolls by itself, such as a long list or an embedded page. */
  scrollable?: boolean;
}

export interface OverlayComputedIds {
  titleId: OverlayId;
  bodyId: OverlayId;
  headerId: OverlayId;
  closeCtaId: OverlayId;
  primaryCtaId: OverlayId;
  secondaryCtaId: OverlayId;
}
