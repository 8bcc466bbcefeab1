/*
 * Draws the pictures at the two ends of an event banner. PromoBannerEventSlot works out the box a
 * slot may fill and hands it to one of two layouts: logos, icons and headshots in a column, or
 * overlapping silhouettes of athletes. Sizes come from the tables at the top and from the box, so
 * a change to the banner's dimensions or to OFFER_WIDTH carries through to each picture's place.
 * Poses arrive ready from usePoseAllocation by way of the banner.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { Icon } from '../../core/Icon';
import { ActionSilhouette } from '../AthleteSilhouette';
import { AvatarSBK } from '../TeamAvatar';
import { TeamLogo } from '../TeamLogo';
import { poseSetOf } from './poseAllocation';
import type {
  BannerSize,
  BannerTeam,
  PromoBannerAsset,
  PromoBannerAthlete,
  PromoBannerSlot,
  SlotPosition,
} from './types';

export const getBannerDimensions = (size: BannerSize) =>
  size === 'sm' ? { width: 300, height: 128 } : { width: 344, height: 160 };

/** What the two slots leave between them for the offer. */
export const OFFER_WIDTH = 154;

/**
 * A badge hangs below its headshot by its size less the overlap: 24 - 12 = 12 for sm, 32 - 16 = 16
 * for md. PromoBannerAssetSlot takes the same amount off the height of a lone cell to leave room
 * for it.
 */
const HEADSHOT_METRICS = {
  sm: {
    slotContentInset: 8,
    slotContentVerticalInset: 12,
    stackedCellSpacing: 4,
    headshotBadgeSize: 24,
    headshotBadgeOverlap: 12,
  },
  md: {
    slotContentInset: 12,
    slotContentVerticalInset: 16,
    stackedCellSpacing: 8,
    headshotBadgeSize: 32,
    headshotBadgeOverlap: 16,
  },
};

const ASSET_SIZES = {
  sm: { lone: { icon: 48, logo: '3xl' }, stacked: { icon: 30, logo: 'xl' } },
  md: { lone: { icon: 64, logo: '4xl' }, stacked: { icon: 42, logo: '2xl' } },
} as const;

/**
 * A lone headshot is rounded more on the side of the card's edge than on the side of the offer.
 * Stacked ones use all.
 */
const CORNERS = { all: 'rounded-lg', leading: 'rounded-l-lg rounded-r-sm', trailing: 'rounded-r-lg rounded-l-sm' };

type Cell = { width: number; height: number };

/**
 * The badge sits beside the clipping view, not in it, because overflow-hidden would cut off the
 * part that hangs below the picture.
 */
function HeadshotCard(props: {
  url: string;
  cell: Cell;
  corners: keyof typeof CORNERS;
  size: BannerSize;
  team?: BannerTeam;
}) {
  const { headshotBadgeSize, headshotBadgeOverlap } = HEADSHOT_METRICS[props.size];
  return (
    <View className="items-center" style={props.cell}>
      <View className={`overflow-hidden bg-bg-layer-two ${CORNERS[props.corners]}`}>
        <Image source={props.url} accessibilityLabel="" style={props.cell} />
      </View>
      {props.team && (
        <View className="absolute" style={{ bottom: headshotBadgeOverlap - headshotBadgeSize }}>
          <TeamLogo {...props.team} size={headshotBadgeSize} mode="dark" />
        </View>
      )}
    </View>
  );
}

/**
 * A competitor is drawn as a headshot if there is one, else as the team's logo, else not at all.
 * An icon or logo takes its size from the table, while a headshot fills the cell.
 */
function renderAsset(
  asset: PromoBannerAsset,
  cell: Cell,
  size: BannerSize,
  isStacked: boolean,
  corners: keyof typeof CORNERS,
) {
  const { icon, logo } = ASSET_SIZES[size][isStacked ? 'stacked' : 'lone'];
  if (asset.type === 'token') return <Icon name={asset.token} size={icon} decorative />;
  if (asset.type === 'icon') return <Icon name={asset.name} color={asset.color} size={icon} decorative />;
  if (asset.type === 'avatar') return <AvatarSBK src={asset.imageUrl} size={logo} />;
  if (asset.type !== 'competitor') return null;
  if (!asset.athlete?.headshotUrl) return asset.team ? <TeamLogo {...asset.team} size={logo} mode="dark" /> : null;
  const { headshotUrl, team } = asset.athlete;
  // The badge shows the athlete's own team, not the asset's. Stacked headshots go without, as
  // their cells leave no room below the picture.
  const badge = isStacked ? undefined : typeof team === 'string' ? { name: team } : team;
  return <HeadshotCard url={headshotUrl} cell={cell} corners={corners} size={size} team={badge} />;
}

interface Place {
  position: SlotPosition;
  size: BannerSize;
}

function PromoBannerAssetSlot({ assets, position, size, box }: Place & { assets: PromoBannerAsset[]; box: Cell }) {
  const [first] = assets;
  const isStacked = assets.length > 1;
  // A mark is anything but a headshot or an avatar. Alone, it is centred in the whole box and
  // needs no cell. With no assets this is true as well, so the check below also asks for first.
  const isMark = first?.type === 'competitor' ? !first.athlete?.headshotUrl : first?.type !== 'avatar';
  if (first && !isStacked && isMark) {
    return <View className="flex-1 items-center justify-center">{renderAsset(first, box, size, false, 'all')}</View>;
  }
  const metrics = HEADSHOT_METRICS[size];
  const { slotContentInset: outer, stackedCellSpacing: gap } = metrics;
  // A lone picture reaches right up to the offer, while stacked ones keep the same inset on both
  // sides.
  const inner = isStacked ? outer : 0;
  const height = box.height - 2 * metrics.slotContentVerticalInset;
  // For md the box is 95 by 160. A lone cell is 95 - 12 = 83 wide and 160 - 32 - 16 = 112 high;
  // stacked cells are 95 - 24 = 71 wide and (128 - 8) / 2 = 60 high. The height is divided for two
  // cells.
  const cell = {
    width: box.width - outer - inner,
    height: isStacked ? (height - gap) / 2 : height - (metrics.headshotBadgeSize - metrics.headshotBadgeOverlap),
  };
  // The cells have a fixed width, so padding on the left is enough and the right inset is what
  // remains.
  return (
    <View
      style={{ gap, paddingTop: metrics.slotContentVerticalInset, paddingLeft: position === 'leading' ? outer : inner }}
    >
      {assets.map((asset, index) => (
        <View key={index} className="items-center justify-center" style={cell}>
          {renderAsset(asset, cell, size, isStacked, isStacked ? 'all' : position)}
        </View>
      ))}
    </View>
  );
}

interface AthleteProps extends Place {
  athlete: PromoBannerAthlete;
  poseIndex: number;
  index: number;
  athleteCount: number;
  silhouetteVariation: number;
  box: Cell;
}

/** Several athletes stand one behind the other, each a step lower and nearer the middle. */
function PromoBannerAthleteSilhouetteSlot(props: AthleteProps) {
  const { athlete, position, index, athleteCount, box } = props;
  const isTrailing = position === 'trailing';
  const first = resolveRawColor('highlight-brand-one', '#173432', 'vrn-dark');
  const second = resolveRawColor('highlight-brand', '#C3A77C', 'vrn-dark');
  // Adding one for the trailing side gives the two sides opposite colours, and an odd variation
  // exchanges them. Comparing with 0 rather than 1 also covers negative variations, as -1 % 2 is
  // -1.
  const isSwapped = (props.silhouetteVariation + (isTrailing ? 1 : 0)) % 2 !== 0;
  const width = box.width * (athleteCount > 1 ? 0.75 : 1);
  // Runs from 0 for the first athlete, at the top outer corner, to 1 for the last, at the bottom
  // and furthest in. A lone athlete gets 0.5, which centres it and avoids dividing by zero. Two
  // athletes in the md box are 71.25 wide, and the second stands 23.75 further in.
  const share = athleteCount > 1 ? index / (athleteCount - 1) : 0.5;
  const height = width * 1.1;
  return (
    <View
      className="absolute"
      style={{ top: (box.height - height) * share, [isTrailing ? 'right' : 'left']: (box.width - width) * share }}
    >
      <ActionSilhouette
        {...poseSetOf(athlete)}
        pose={props.poseIndex}
        primaryColor={isSwapped ? second : first}
        secondaryColor={isSwapped ? first : second}
        width={width}
        height={height}
        flip={isTrailing}
      />
    </View>
  );
}

interface SlotProps extends Place {
  slot?: PromoBannerSlot;
  silhouetteVariation?: number;
  preCalculatedPoses?: number[];
}

/**
 * An athlete's fixed pose counts from 1 and is lowered by one to match the allocated indexes, so
 * pose 3 is drawn as 2. Without one, the allocated pose at the same place in the list is used, or
 * 0 if there is none. The pictures are hidden from screen readers.
 */
export function PromoBannerEventSlot({ slot, silhouetteVariation = 0, preCalculatedPoses = [], ...place }: SlotProps) {
  if (!slot) return null;
  const { width, height } = getBannerDimensions(place.size);
  // Half of what the offer leaves: (300 - 154) / 2 = 73 for sm and (344 - 154) / 2 = 95 for md.
  const box = { width: (width - OFFER_WIDTH) / 2, height };
  return (
    <View aria-hidden testID={`event-slot-${place.position}`} style={box}>
      {slot.type === 'assets' && <PromoBannerAssetSlot {...place} assets={slot.assets} box={box} />}
      {slot.type === 'silhouettes' &&
        slot.athletes.map((athlete, index) => (
          <PromoBannerAthleteSilhouetteSlot
            key={`${athlete.name}-${index}`}
            {...place}
            athlete={athlete}
            index={index}
            athleteCount={slot.athletes.length}
            poseIndex={athlete.pose ? athlete.pose - 1 : (preCalculatedPoses[index] ?? 0)}
            silhouetteVariation={silhouetteVariation}
            box={box}
          />
        ))}
    </View>
  );
}
