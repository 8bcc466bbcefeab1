/*
 * Lays out a section of the lobby: a heading with an optional link, above whatever row is passed
 * in as children. Beside that stand the tile that can end such a row and a container that limits
 * the width of a page. The pieces keep no state; a press goes to the handler that was passed in,
 * and only the see-more tiles read the theme's mode here.
 */
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { useVUITheme } from '@varantis/ui/theme';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GRADIENT_HORIZONTAL } from '../brand/colors';
import { DEFAULT_DESKTOP_MAX_WIDTH } from './layout';

/**
 * Spaces must become hyphens before the other characters are dropped, or the words would run
 * together. "view-all-Hot & New" gives "view-all-hot--new", as the "&" goes and both hyphens stay.
 */
const slugifyTestId = (text: string): string =>
  text
    .toLowerCase()
    .replace(/\s+/g, '-')
    .replace(/[^a-z0-9_-]/g, '');

const CasinoSectionRoot = ({ children }: { children?: ReactNode }) => <View className="w-full gap-sm">{children}</View>;

/** Above the row: the strip in which badges may stand out of a tile would take the presses of "View All". */
export const CasinoSectionHeader = ({ children }: { children?: ReactNode }) => (
  <View className="z-10 flex-row items-end justify-between gap-md px-md">{children}</View>
);

interface TitleProps {
  title: string;
  subtitle?: string;
  /**
   * Taken from Heading itself, so the two can't drift apart.
   */
  size?: ComponentProps<typeof Heading>['size'];
}

/**
 * May shrink, so that a long title leaves room for the link beside it. An empty subtitle is turned
 * into false and renders nothing.
 */
export const CasinoSectionTitle = ({ title, subtitle, size = 'lg-bold' }: TitleProps) => (
  <View className="shrink">
    <Heading size={size} role="heading" aria-level={2}>
      {title}
    </Heading>
    {!!subtitle && (
      <Body size="sm" color="fg-moderate">
        {subtitle}
      </Body>
    )}
  </View>
);

interface ViewAllProps {
  title: string;
  /** Where it leads. The press goes there: an anchor besides would open the page twice. */
  url: string;
  onPress: () => void;
}

/**
 * The words on screen are the same in each section, so the label adds the title to tell the links
 * apart. With 10 points of slop above and below, the height of 24 becomes a target of 44.
 */
const CasinoSectionViewAll = ({ title, onPress }: ViewAllProps) => (
  <Link
    testID={slugifyTestId(`view-all-${title}`)}
    accessibilityLabel={title ? `View All: ${title}` : 'View All'}
    onPress={onPress}
    hitSlop={10}
    className="h-[24px] min-h-0 justify-center"
  >
    <Heading size="sm" color="fg-moderate">
      View All
    </Heading>
  </Link>
);

interface CasinoSectionProps {
  /**
   * Without it the subtitle is dropped too, and an empty View takes its place so that the link
   * stays at the right.
   */
  title?: string;
  subtitle?: string;
  /**
   * Left out, the header has no link.
   */
  viewAll?: { url: string; onPress: () => void };
  children?: ReactNode;
}

/** One row of the lobby with its heading. */
export const CasinoSectionComponent = ({ title, subtitle, viewAll, children }: CasinoSectionProps) => (
  <CasinoSectionRoot>
    <CasinoSectionHeader>
      {title ? <CasinoSectionTitle title={title} subtitle={subtitle} /> : <View />}
      {viewAll && <CasinoSectionViewAll title={title ?? ''} {...viewAll} />}
    </CasinoSectionHeader>
    {children}
  </CasinoSectionRoot>
);

interface SeeMoreTileProps {
  onPress: () => void;
  /**
   * A tile with a height keeps to it; without one it grows to fill its parent's main axis. It is
   * at least 44 high either way.
   */
  height?: number;
}

/**
 * The children come before the circle and so lie beneath it, which is how SeeMoreTile puts its
 * gradient behind the arrow.
 */
export function TransparentSeeMoreTile({ onPress, height, children }: SeeMoreTileProps & { children?: ReactNode }) {
  const { mode } = useVUITheme();
  const isDark = mode === 'dark';
  return (
    <Pressable
      role="button"
      accessibilityLabel="View all"
      onPress={onPress}
      className="items-center justify-center overflow-hidden"
      style={{ width: 80, minWidth: 44, minHeight: 44, height, borderRadius: 8, flexGrow: height ? 0 : 1 }}
    >
      {children}
      <View
        className="items-center justify-center"
        style={{
          width: 48,
          height: 48,
          borderRadius: 24,
          borderWidth: 1.5,
          borderColor: isDark ? 'rgba(255,255,255,0.6)' : 'rgba(0,0,0,0.4)',
        }}
      >
        <Icon name="icon_ui_chevron_right" size="md" color={isDark ? 'fg-global-white' : 'fg-default'} />
      </View>
    </Pressable>
  );
}

/** Ends a row and leads to the whole list. */
export function SeeMoreTile(props: SeeMoreTileProps) {
  // Only dark mode gets the gradient, as its faint white would hardly show on a light page.
  const { mode } = useVUITheme();
  return (
    <TransparentSeeMoreTile {...props}>
      {mode === 'dark' && (
        <LinearGradient
          colors={['transparent', 'rgba(255,255,255,0.2)']}
          {...GRADIENT_HORIZONTAL}
          style={StyleSheet.absoluteFill}
        />
      )}
    </TransparentSeeMoreTile>
  );
}

interface ContainerProps {
  children?: ReactNode;
  /**
   * Above this width the auto margins centre the content. Missing, it gives way to the default.
   */
  maxWidth?: number;
  /**
   * Added after the container's own classes.
   */
  className?: string;
  testID?: string;
}

/** Keeps the casino's content readable on a wide screen. */
export const DesktopMaxWidthContainer = ({ children, className = '', testID, ...props }: ContainerProps) => (
  <View
    testID={testID}
    className={`mx-auto w-full flex-1 ${className}`}
    style={{ maxWidth: props.maxWidth ?? DEFAULT_DESKTOP_MAX_WIDTH }}
  >
    {children}
  </View>
);
