/*
 * Holds the building blocks that bonus tiles and the detail sheet share: the badge with the time
 * left, team logos or a sport's icon, the name, and the coloured backdrop. They take a transformed
 * bonus and keep no state. The backdrop is the frame: it draws its own layers first and its
 * children on top, while the badge places itself absolutely in the corner of whatever holds it.
 */
import { BONUS_GROUP, BONUS_GROUPS_TYPES, type TransformedBonus } from '@varantis/reward-center-data/bonuses';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { TeamLogo } from '@varantis/ui/sbk/TeamLogo';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { timeLeft } from './expiry';

const WHITE = 'fg-global-white';

interface BonusProps {
  bonus: TransformedBonus;
  testID?: string;
}

export function ExpiryBadge({ expiresAt, testID }: { expiresAt?: string; testID?: string }) {
  // A bonus without an end, or with a date that cannot be parsed, gets no badge.
  const left = timeLeft(expiresAt);
  if (!left) return null;
  return (
    <Badge
      testID={testID}
      // Tiles are named by their bonus alone, and the sheet has the end in words.
      aria-hidden
      className="absolute z-10"
      position={{ top: 4, left: 4 }}
      shape="square"
      icon="ui_clock"
      text={left.text}
      bgColor={left.isLastDay ? 'status-negative' : 'fg-global-black'}
      // The dark theme's red is a light one.
      fgColor={left.isLastDay ? 'fg-inverse' : WHITE}
    />
  );
}

/**
 * Full class names are written out, as styling tools that scan the source would not find names put
 * together at run time.
 */
const GAPS = { xxs: 'gap-2xs', md: 'gap-md' } as const;

interface BonusLogosProps extends BonusProps {
  iconSize?: number;
  gap?: keyof typeof GAPS;
}

/** The teams of the one match that a bonus is for, else its sport. */
export function BonusLogos({ bonus, iconSize = 48, gap = 'xxs', testID }: BonusLogosProps) {
  const { sportId, teams } = bonus.eventDetails;
  const box = { width: iconSize, height: iconSize };
  // A pair of logos needs both teams; with none or one named, the sport's icon takes a box of the
  // same size.
  if (teams.length < 2) {
    return (
      <View testID={testID} className="self-center" style={box}>
        <Icon name={bonus.sportIcon} size={iconSize} color={WHITE} decorative />
      </View>
    );
  }
  // Names beyond the second are ignored. The second logo is flipped, so that it mirrors the first.
  return (
    <View testID={testID} className={cx('flex-row justify-center', GAPS[gap])}>
      {teams.slice(0, 2).map((name, index) => (
        <View key={name} className="items-center justify-center overflow-hidden" style={box}>
          <TeamLogo name={name} sport={sportId} type="helmet" size={iconSize} mode="dark" flipIcon={index === 1} />
        </View>
      ))}
    </View>
  );
}

interface BonusLabelProps extends BonusProps {
  textStyle?: string;
  centered?: boolean;
  /** Two lines high, so that tiles side by side are alike. */
  fixedHeight?: boolean;
}

export function BonusLabel(props: BonusLabelProps) {
  // By default the label keeps its height of 34 even for a short name. With `fixedHeight` off it
  // grows with its text, still up to two lines.
  const { bonus, textStyle = 'body-xs-bold', centered = false, fixedHeight = true, testID } = props;
  const isDesktopWeb = useIsDesktopWeb();
  return (
    <View
      testID={testID}
      className={cx('flex-row items-center gap-2xs', centered && 'justify-center')}
      style={fixedHeight && { height: 34 }}
    >
      {bonus.iconName ? (
        <Icon name={bonus.iconName} size={isDesktopWeb ? 'md' : 'sm'} color={WHITE} decorative />
      ) : null}
      <Body
        testID={testID && `${testID}-text`}
        color={WHITE}
        numberOfLines={2}
        className={cx('shrink', centered ? 'text-center' : 'text-left', textStyle)}
      >
        {bonus.displayName}
      </Body>
    </View>
  );
}

/** White letters are readable on all of them. */
const COLORS: Readonly<Record<string, readonly [string, string]>> = {
  [BONUS_GROUP.FREE_BETS]: ['#07382B', '#0E7352'],
  [BONUS_GROUP.PROFIT_BOOSTS]: ['#141F5C', '#3150C4'],
  [BONUS_GROUP.MULTIPLIERS]: ['#3D2A06', '#86620B'],
  [BONUS_GROUP.BET_RESET]: ['#331554', '#7A3BB0'],
};
/**
 * For bonuses whose type is missing, belongs to no group, or belongs to a group without colours
 * above.
 */
const PLAIN = ['#1B252E', '#41515F'] as const;

interface BonusBackdropProps extends BonusProps {
  width: number;
  height?: number;
  bordered?: boolean;
  children?: ReactNode;
}

/** Each kind of bonus has a colour of its own, in tiles and in the sheet. */
export function BonusBackdrop({ bonus, width, height, bordered = true, testID, children }: BonusBackdropProps) {
  // Two lookups in a row: the type gives a group, and the group gives the colours. A miss in
  // either ends at PLAIN, so a new type still gets a backdrop.
  const colors = COLORS[BONUS_GROUPS_TYPES[bonus.type ?? ''] ?? ''] ?? PLAIN;
  // Without a `height` the box is at least 168 high and grows with its children; a given one also
  // replaces that minimum. The stripes are scaled to cover the box and cropped: at 328 by 110 the
  // scale is 328 / 164 = 2, so half of the drawing's height is seen.
  return (
    <View
      testID={testID}
      className={cx('overflow-hidden', bordered && 'rounded-lg border border-fg-global-white/15')}
      style={{ width, height, minHeight: height ?? 168 }}
    >
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />
      <Svg
        style={[StyleSheet.absoluteFill]}
        width="100%"
        height="100%"
        viewBox="0 0 164 110"
        preserveAspectRatio="xMidYMid slice"
      >
        <Path d="M96-10h34L74 120H40zM146-10h12L102 120H90z" fill="#FFFFFF" fillOpacity={0.06} />
      </Svg>
      {children}
    </View>
  );
}
