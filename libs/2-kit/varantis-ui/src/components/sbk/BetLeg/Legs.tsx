/*
 * Lays out the legs of a parlay as rows joined by a vertical line. `Legs` cuts the list, works out
 * the classes for each row and draws its pieces of the line, a bullet and the texts. The bullet is
 * a dot unless `pictureOf` finds a picture or a team's logo. `LegBadge` stands apart, as an icon
 * with a label for screen readers.
 */
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { cx } from '../../../styling/cx';
import type { VariantProps } from '../../../styling/tv';
import { Avatar } from '../../core/Avatar';
import { Icon } from '../../core/Icon';
import { Body } from '../../core/Typography/Typography';
import { TeamLogo } from '../TeamLogo';
import { bulletStyles, getLegBulletLayoutStyles, legsStyles } from './legsStyles';

export interface Leg {
  eventId?: string;
  marketId?: string;
  selectionId?: string;
  selectionDisplayName: string;
  description?: string;
  /**
   * Without effect when `legIcon` yields a picture.
   */
  bulletType?: 'filled' | 'hollow';
  dataPath?: string | null;
  legIcon?: LegIcon;
}

/** A leg's picture or team, drawn in place of the dot. */
interface LegIcon {
  type?: string | null;
  imageUrl?: string | null;
  team?: string | null;
  sportId?: string | null;
  competitionType?: string | null;
  competitionName?: string | null;
}

/**
 * An image wins over a team. With neither the result is null, and the dot is drawn after all.
 */
function pictureOf({ imageUrl, team, competitionType }: LegIcon, size: number) {
  if (imageUrl) return <Avatar src={imageUrl} size={size} border="none" />;
  return team ? <TeamLogo name={team} competitionType={competitionType ?? undefined} size={size} /> : null;
}

/**
 * The picture must remain the one and only child: two would arrive as an array, which counts as
 * present even if both are null, and the dot would vanish.
 */
function LegBullet({ type, children }: { type?: Leg['bulletType']; children?: ReactNode }) {
  return children || <View aria-hidden className={bulletStyles({ type })} />;
}

interface LegBadgeProps {
  name: string;
  size?: number;
  /** A background class. */
  bgColor?: string;
  accessibilityLabel?: string;
}

/**
 * Read out as one image with the label; the icon inside is decorative and adds nothing.
 */
export function LegBadge({
  name,
  size = 16,
  bgColor = 'bg-bg-primary',
  accessibilityLabel = 'Same game parlay',
}: LegBadgeProps) {
  return (
    <View
      accessible
      role="img"
      aria-label={accessibilityLabel}
      className={cx('items-center justify-center rounded-sm p-[2px]', bgColor)}
    >
      <Icon name={name} size={size} color="fg-inverse" decorative />
    </View>
  );
}

/**
 * The two omitted variants are worked out for each row below, so a caller can't set them.
 */
interface LegsProps extends Omit<VariantProps<typeof legsStyles>, 'isLastLeg' | '_isWeb'> {
  legs: readonly Leg[];
  /** All of them when absent. */
  visibleCount?: number;
  testId?: string;
  accessibilityLabel?: string;
}

/** The legs of a parlay as a timeline. `isFirstLeg` keeps the top right corner free for a picture. */
export function Legs({ legs, visibleCount, testId, accessibilityLabel, isFirstLeg, ...variants }: LegsProps) {
  // An absent count keeps the whole list and 0 leaves it empty. A negative one counts from the
  // end: -1 drops the last leg.
  const shown = legs.slice(0, visibleCount);
  // The column's width is also the size of the pictures, so that they fit the line of bullets.
  const layout = getLegBulletLayoutStyles(variants.bulletSize);
  return (
    <View role="list" className={legsStyles().list()} testID={testId} aria-label={accessibilityLabel}>
      {shown.map((leg, index) => {
        // Measured on the legs shown, not on all, so a shortened list doesn't end in a loose piece
        // of line.
        const isLastLeg = index === shown.length - 1;
        // Without bullets the column loses its set width, and the lower pole turns transparent but
        // stays in the layout.
        const hasPoles = !variants.hideBullet;
        // `isFirstLeg` from the caller holds for the top row alone; the rows below use their full
        // width.
        const classes = legsStyles({
          ...variants,
          isFirstLeg: isFirstLeg && index === 0,
          isLastLeg,
          _isWeb: Platform.OS === 'web',
        });
        // The index keeps keys apart when ids are missing or repeated. A row draws the line up
        // unless it is first and down unless it is last: of three legs, the middle one draws both,
        // and a single leg draws neither.
        return (
          <View key={`${leg.selectionId}-${index}`} role="listitem" className={classes.legRow()}>
            <View aria-hidden className={classes.bulletColumn()} style={hasPoles && layout.bulletColumn}>
              <View className={classes.bulletWrapper()} style={layout.bulletWrapper}>
                {index > 0 && <View className={classes.poleTop()} />}
                {!isLastLeg && <View className={classes.poleWrapperBottom()} />}
                <View className={classes.bulletContainer()}>
                  <LegBullet type={leg.bulletType}>
                    {leg.legIcon && pictureOf(leg.legIcon, layout.bulletColumn.width)}
                  </LegBullet>
                </View>
              </View>
              {!isLastLeg && <View className={classes.poleBottom(hasPoles ? undefined : { class: 'opacity-0' })} />}
            </View>
            <View className={classes.textColumn()}>
              <Body className={classes.text()}>{leg.selectionDisplayName}</Body>
              {leg.description ? <Body className={classes.description()}>{leg.description}</Body> : null}
            </View>
          </View>
        );
      })}
    </View>
  );
}
