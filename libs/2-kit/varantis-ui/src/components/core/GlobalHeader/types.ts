import type { ReactNode } from 'react';
import type { ObservableProp } from '../../../hooks/useObservableProp';
import type { BackgroundProps } from '../Background/Background';
import type { ButtonProps } from '../Button/types';
import type { ActionButton, AvatarDescriptor } from '../HeaderItem/types';
import type { SizeToken } from '../Image/sizes';
import type { TypographySize } from '../Typography/typographyMap';

export interface LogoIcon {
  name?: string;
  /** The exact name of an asset, for the wide layout. */
  exactAsset?: string;
  size?: number | SizeToken;
  /** Comes before `size` in the mobile layout. */
  mobileSize?: SizeToken;
  color?: string;
  /** Drawn in place of an icon. */
  component?: ReactNode;
  href?: string;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** Callers mark icons for purposes of their own. */
  [field: string]: unknown;
}

export interface LogoConfig {
  icons: LogoIcon[];
  gap?: number;
  showDivider?: boolean | 'first';
  dividerColor?: string;
  /** The icons carry presses of their own, so the lockup is no button. */
  hasPerIconPress?: boolean;
}

export interface HeaderAuth {
  isLoggedIn: boolean;
  avatar?: AvatarDescriptor;
  onLogin?: () => void;
  onJoin?: () => void;
  loginLabel?: string;
  joinLabel?: string;
  loginButtonType?: ButtonProps['type'];
  joinButtonType?: ButtonProps['type'];
}

export type HeaderBackground = Pick<
  BackgroundProps,
  'primaryColor' | 'secondaryColor' | 'gradient' | 'colorMode' | 'colorType' | 'fades'
>;

type Amount = ObservableProp<number | null | undefined>;

export interface GlobalHeaderProps {
  testID?: string;
  designType?: 'sbk' | 'sbk-web' | 'casino';
  showBorder?: boolean;
  /** Height of the status bar, where the header stands under it. */
  topInset?: number;
  /** A page's own colours; what it leaves open follows the theme. */
  background?: HeaderBackground;

  showBackButton?: boolean;
  /** The router's own way back unless given. */
  onBackPress?: () => void;

  showLogo?: boolean;
  /** The theme's logos unless given. */
  logo?: LogoConfig;
  onLogoPress?: () => void;

  /** Replaces logo and title in the mobile layout, and follows the logo in the wide one. */
  centerSlot?: ReactNode;
  title?: string;
  titleIcon?: string;
  titleSize?: TypographySize;
  titleIconSize?: SizeToken | (string & {});
  showTitleDropdown?: boolean;
  onTitlePress?: () => void;

  /** Replaces everything at the end of the header. */
  trailingSlot?: ReactNode;
  actionButtons?: ActionButton[];
  trailingButtonType?: ButtonProps['type'];
  /** Without it there is no deposit control, and on the phone no balance either. */
  onDepositButtonPress?: () => void;
  depositButtonDisabled?: boolean;
  /** Dollars, not cents. */
  balance?: Amount;
  /** Writes "C$" in place of "$". */
  isCanadian?: boolean;
  animateBalance?: boolean;
  auth?: HeaderAuth;

  // The wide layout of the web build.
  rewardCredits?: Amount;
  showSearch?: boolean;
  searchPlaceholder?: string;
  onSearch?: (text: string) => void;
  onSearchClear?: () => void;
  onSearchFocus?: () => void;
  /** The two ends of the upper row, which is there only for them. */
  secondaryLeftSlot?: ReactNode;
  secondaryRightSlot?: ReactNode;
}
