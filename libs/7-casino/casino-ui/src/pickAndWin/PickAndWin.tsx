/*
 * Draws the player's bonus-pick banner in a phone and a browser version. The number of picks
 * decides the view: with some left, `Banner` shows the artwork, a press area and the time until
 * they expire; with none, a plainer view counts down to the next ones. `looks` holds what differs
 * between the two banners, so both share one layout. The count of seconds lives in `TimeLine`,
 * apart from the animations.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';

import { type AnimationDocument, VectorAnimation } from '../animation';
import { phoneArtwork, webArtwork } from './artwork';
import { TimeDisplay, useCountdown } from './countdown';

interface PicksRecord {
  title?: string;
  /** Picks that the player has left. */
  pickAmount?: number;
  /** "BONUS", or else they are the day's. */
  picksType?: string;
  /** Until the picks expire or, with none left, until there are new ones. */
  pickResetAfterSeconds?: number;
}

interface PickAndWinProps {
  data?: PicksRecord;
  onPress: () => void;
  onInfoPress?: () => void;
}

const HELP = 'Vozizuz Spin Help';
const WHITE = 'fg-global-white';

const HelpIcon = ({ size }: { size: 'md' | 'xl' }) => (
  <View className="rounded-full bg-fg-global-black">
    <Icon name="icon_ui_info_outline" size={size} color={WHITE} decorative />
  </View>
);

/**
 * Without a handler the button is disabled but stays in place. `hitSlop` widens the touch area by
 * 10 on each side.
 */
const HelpButton = ({ size, onPress }: { size: 'md' | 'xl'; onPress?: () => void }) => (
  <Pressable role="button" accessibilityLabel={HELP} disabled={!onPress} onPress={onPress} hitSlop={10}>
    <HelpIcon size={size} />
  </Pressable>
);

/**
 * `style` goes to both the label and the time nested in it, since the inner text sets a size of
 * its own and would not follow the outer one.
 */
interface TimeLineProps {
  label: string;
  seconds?: number;
  size: 'xs' | 'sm';
  isBold?: boolean;
  style?: TextStyle;
}

/** By itself, so that each second draws this line only. */
function TimeLine({ label, seconds = 0, size, isBold, style }: TimeLineProps) {
  // A missing time counts as 0 and shows as 00:00:00.
  const left = useCountdown(seconds);
  return (
    <Body size={isBold ? `${size}-bold` : size} color={WHITE} className="text-center tabular-nums" style={style}>
      {label}
      <Body size={`${size}-bold`} color={WHITE} style={style}>
        {TimeDisplay(left)}
      </Body>
    </Body>
  );
}

/**
 * Fills its parent, so the order among siblings decides what lies on top. It loops unless `isOnce`
 * is set, as for the base, whose cards fly in a single time.
 */
const Drawing = ({ source, isOnce }: { source: AnimationDocument; isOnce?: boolean }) => (
  <VectorAnimation source={source} loop={!isOnce} style={StyleSheet.absoluteFill} />
);

/**
 * The help positions are percentages of the banner, so they keep their place in the artwork at any
 * width. `as const` keeps sizes such as 'xs' as literal types, which the props require.
 */
const looks = {
  phone: { artwork: phoneArtwork, line: { size: 'xs' }, help: { right: '5%', top: '30%' }, helpSize: 'md' },
  web: { artwork: webArtwork, line: { size: 'sm', isBold: true }, help: { right: '2%', top: '50%' }, helpSize: 'xl' },
} as const;

/**
 * `data` is required here, unlike in the outer props: both callers check first that there are
 * picks left.
 */
interface BannerProps extends PickAndWinProps {
  data: PicksRecord;
  look: keyof typeof looks;
}

/** The banner's press lies under the help button and beside it in the tree, so neither takes the other's. */
function Banner({ data, onPress, onInfoPress, look }: BannerProps) {
  const { artwork, line, help, helpSize } = looks[look];
  // Only the exact text 'BONUS' counts; anything else, a missing type included, reads as Daily.
  const kind = data.picksType === 'BONUS' ? 'Bonus' : 'Daily';
  // Children are stacked in order: base, looping overlay, press area, time, help button. The time
  // lets touches through to the press area. The ratio comes from the artwork itself, 359 to 104 on
  // the phone, so the box always fits the drawing. An empty title falls back to the default name
  // too.
  return (
    <View className="w-full overflow-hidden" style={{ aspectRatio: artwork.base.w / artwork.base.h }}>
      <Drawing source={artwork.base} isOnce />
      <Drawing source={artwork.overlay} />
      <Pressable
        role="button"
        accessibilityLabel={`Play ${data.title || 'Pick and Win'}`}
        onPress={onPress}
        className="active:bg-fg-global-black/20"
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="none" className="absolute inset-x-0 bottom-[12%]">
        <TimeLine label={`${kind} Picks Expiring: `} seconds={data.pickResetAfterSeconds} {...line} />
      </View>
      <View className="absolute" style={{ ...help, transform: [{ translateY: '-50%' }] }}>
        <HelpButton size={helpSize} onPress={onInfoPress} />
      </View>
    </View>
  );
}

/** The player's picks in the bonus-pick game, and the way to it. */
export const PickAndWin = ({ data, ...presses }: PickAndWinProps) =>
  data?.pickAmount ? (
    <Banner look="phone" data={data} {...presses} />
  ) : (
    <PickComplete pickResetAfterSeconds={data?.pickResetAfterSeconds} onInfoPress={presses.onInfoPress} />
  );

/**
 * Both are optional, since the phone's view is also drawn when there is no data at all; it then
 * shows a time of zero.
 */
interface PickCompleteProps {
  pickResetAfterSeconds?: number;
  onInfoPress?: () => void;
}

/** When there are picks again. */
const PickComplete = ({ pickResetAfterSeconds, onInfoPress }: PickCompleteProps) => (
  <View testID="pick-complete" className="w-full justify-center overflow-hidden" style={{ aspectRatio: 359 / 61 }}>
    <Drawing source={phoneArtwork.complete} />
    <TimeLine label="PICK AGAIN IN " seconds={pickResetAfterSeconds} size="sm" isBold />
    <View className="absolute right-5">
      <HelpButton size="md" onPress={onInfoPress} />
    </View>
  </View>
);

/** The same for a browser's wide page. */
export const PickAndWinWeb = ({ data, ...presses }: PickAndWinProps) => {
  // No data draws nothing here, whereas the phone's version shows the view without picks.
  if (!data) return null;
  // That view has the help sign as an image, not a button, so no press handler is passed on.
  if (!data.pickAmount) return <PickCompleteWeb pickResetAfterSeconds={data.pickResetAfterSeconds} />;
  return <Banner look="web" data={data} {...presses} />;
};

function PickCompleteWeb({ pickResetAfterSeconds }: Pick<PickCompleteProps, 'pickResetAfterSeconds'>) {
  const { width } = useWindowDimensions();
  // Follows the window's width, not the banner's, at 2.5 percent: 800 gives 20. It stays at 14
  // below 560 and at 32 above 1280. The line height grows with it, so broken text does not
  // overlap.
  const fontSize = Math.min(32, Math.max(14, width * 0.025));
  return (
    <View testID="pick-complete" className="w-full justify-center overflow-hidden" style={{ aspectRatio: 6 / 5 }}>
      <Drawing source={webArtwork.complete} />
      {/* In a narrow column the text breaks before it runs under the icon. */}
      <View className="px-[14%]">
        <TimeLine
          label="PICK AGAIN IN "
          seconds={pickResetAfterSeconds}
          size="sm"
          style={{ fontSize, lineHeight: fontSize * 1.4 }}
        />
      </View>
      <View role="img" accessibilityLabel={HELP} className="absolute right-[2%]">
        <HelpIcon size="xl" />
      </View>
    </View>
  );
}
