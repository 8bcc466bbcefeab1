/*
 * Draws a promotional card: a team's logo, a column with title, subtitle, odds and whatever the
 * caller puts below, and a second logo if two teams compete. `useBanner` settles the variant and
 * the classes, and `Banner` lays them out. The button, the boost badge and the playoffs mark are
 * separate pieces that the caller places.
 */
import { Image as Texture } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Badge } from '../../core/Badge';
import { Image } from '../../core/Image';
import { Loading } from '../../core/Loading';
import { Pressable } from '../../core/Pressable';
import { Body, Display, Heading } from '../../core/Typography/Typography';
import { TeamLogo } from '../TeamLogo';

/**
 * The variants add no classes; they differ in whether the second logo is drawn. The default is
 * repeated in `useBanner`, which compares the variant itself, so the two must agree.
 */
export const BannerStyles = tv({
  slots: {
    container: 'flex-row items-center gap-sm overflow-hidden rounded-md bg-rewards-background p-sm',
    title: 'text-center leading-6 text-fg-global-white',
    subtitle: 'mt-2xs text-center text-fg-global-white opacity-80',
    oddsPill: 'items-center justify-center rounded-full bg-neutrals-opacity-20 px-sm py-[2px]',
    teamLogo: 'items-center justify-center',
  },
  variants: { variant: { 'single-competitor': {}, 'two-competitor': {} } },
  defaultVariants: { variant: 'single-competitor' },
});

export interface BannerProps {
  variant?: 'single-competitor' | 'two-competitor';
  /**
   * The colour is set as a style in place of the container's background class, and a texture lies
   * over it.
   */
  background?: { color?: string; textureUrl?: string };
  title: string;
  /**
   * Empty counts as absent. The layout answers it with null, because a bare string outside a Text
   * is an error in React Native.
   */
  subtitle?: string;
  /**
   * Shown as it comes, sign included, such as "+140".
   */
  odds?: string;
  /** Team names; the second shows in the two-competitor variant only. */
  teams?: readonly string[];
  /** Below the odds: a `BannerCta`. */
  children?: ReactNode;
}

function useBanner(props: BannerProps) {
  const { variant = 'single-competitor', background } = props;
  // `Boolean` turns an empty texture address into false, so that the `&&` in the layout can't
  // leave a bare string there.
  return {
    _props: {
      ...props,
      variant,
      _classes: BannerStyles({ variant }),
      _isTwoCompetitor: variant === 'two-competitor',
      _hasTexture: Boolean(background?.textureUrl),
    },
  };
}

/** A card about one team or two. */
export function Banner(props: BannerProps) {
  const {
    title,
    subtitle,
    odds,
    teams = [],
    background,
    children,
    _classes,
    _isTwoCompetitor,
    _hasTexture,
  } = useBanner(props)._props;
  // Without a name there is no logo and no gap for one, so the middle column takes the room.
  const logo = (name?: string) =>
    name ? (
      <View className={_classes.teamLogo()}>
        <TeamLogo name={name} size={56} mode="dark" />
      </View>
    ) : null;
  // The texture must stay the first child: it fills the card, and what comes later is painted over
  // it. The container's `overflow-hidden` trims it to the round corners.
  return (
    <View
      className={_classes.container()}
      style={background?.color ? { backgroundColor: background.color } : undefined}
    >
      {_hasTexture && <Texture source={background?.textureUrl} alt="" style={StyleSheet.absoluteFill} />}
      {logo(teams[0])}
      <View className="flex-1 items-center gap-xs">
        <View>
          <Display size="sm-bold" className={_classes.title()}>
            {title}
          </Display>
          {subtitle ? (
            <Body size="sm" className={_classes.subtitle()}>
              {subtitle}
            </Body>
          ) : null}
        </View>
        {odds ? (
          <View className={_classes.oddsPill()}>
            <Heading size="sm-bold" color="fg-global-white">
              {odds}
            </Heading>
          </View>
        ) : null}
        {children}
      </View>
      {_isTwoCompetitor && logo(teams[1])}
    </View>
  );
}

interface BannerCtaProps {
  label: string;
  onPress?: () => void;
  loading?: boolean;
  /**
   * Left when absent.
   */
  position?: 'left' | 'right';
}

/**
 * A small button of fixed size, so the card doesn't shift when the dots replace the label. While
 * loading it can't be pressed, and `aria-label` still gives its name. `hitSlop` widens the touch
 * area by 10 on each side, and a label too long for one line is cut.
 */
export function BannerCta({ label, onPress, loading = false, position }: BannerCtaProps) {
  // Overrides the alignment that the parent gives its children, so the parent's width decides how
  // far the button moves.
  const side = position === 'right' ? 'self-end' : 'self-start';
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={loading}
      hitSlop={10}
      onPress={onPress}
      className={`h-6 w-16 items-center justify-center rounded-full bg-bg-primary-strong ${side}`}
    >
      {loading ? (
        <Loading type="dots" size="xs" variant="inverse" />
      ) : (
        <Body size="xs-bold" color="fg-on-primary" numberOfLines={1}>
          {label}
        </Body>
      )}
    </Pressable>
  );
}

/**
 * The row takes the full width to push the badge to its right end.
 */
export function OddsBoostBadge() {
  return (
    <View className="w-full flex-row justify-end">
      <Badge
        shape="square"
        size="xs"
        text="Boost"
        textFormat="uppercase"
        icon={{ name: 'icon_ui_boost', size: 'xs' }}
        bgColor="highlight-brand"
        fgColor="fg-inverse"
        iconColor="fg-inverse"
      />
    </View>
  );
}

/**
 * A fixed picture without props, sized by a token.
 */
export const PlayoffsCluster = () => <Image name="brand_nba_playoffs_onDark" size="2xl" />;
