/*
 * Turns a board's tier and event type into a crest. Shapes and colours are combined into
 * components once, at load, and a table keeps a plain and a winning version for each tier. The
 * display looks up the pair, picks one of the two and hands on size and colour.
 */
import { useId } from 'react';
import Svg, { Circle, Ellipse, G, Path, RadialGradient, Stop } from 'react-native-svg';

import { isTierCode, type TierCode } from './boards';

/**
 * Leaving either out brings the default of 48 or the tier's tint. The display passes `undefined`
 * on as it is, and the defaults still apply.
 */
interface BadgeDrawingProps {
  size?: number;
  color?: string;
}

const SHIELD = 'M47.500 4l38 14v31c0 21-15 36-38 43-23-7-38-22-38-43V18z';
/**
 * Open lines down both sides, close to the edges of the box. The shield has to shrink to make room
 * for them.
 */
const LAUREL =
  'M14 40c-9 18-3 38 14 49M81 40c9 18 3 38-14 49M9 55l-6-5M9 68l-8 0M16 80l-7 5M86 55l6-5M86 68l8 0M79 80l7 5';

/**
 * Drawn in the coordinates of the shield and centred on x 47.5. A new emblem has to keep to them,
 * since nothing moves or scales it by itself.
 */
const EMBLEMS = {
  star: 'M47.500 20l7.200 14.600 16.100 2.300-11.700 11.400 2.800 16L47.500 56.700 33.100 64.300l2.800-16-11.700-11.400 16.100-2.300z',
  chevrons: 'M47.500 22L70 38v11L47.500 33 25 49V38zM47.500 42L70 58v11L47.500 53 25 69V58z',
  diamond: 'M47.500 18L68 44 47.500 72 27 44zM27 44l20.500 7L68 44M47.500 51v21',
  crown: 'M22 60l-4-30 16 12 13.500-20L61 42l16-12-4 30zM24 65h47v6H24z',
  cup: 'M32 22h31v6h10c0 13-5 19-13 20-3 5-6 7-9 8v7h8v6H36v-6h8v-7c-3-1-6-3-9-8-8-1-13-7-13-20h10z',
};

interface Look {
  emblem: keyof typeof EMBLEMS;
  /**
   * Colours the shield's edge and the emblem, unless the caller gives a colour. The wreath keeps
   * its own.
   */
  tint: string;
  hasShine?: boolean;
  isWin?: boolean;
}

/** The crest of a tier. Boards that count the best win have it in a wreath. */
const createBadge = ({ emblem, tint, hasShine, isWin }: Look) =>
  function TierBadge({ size = 48, color = tint }: BadgeDrawingProps) {
    // A gradient is found by its id, so each badge on a page needs a different one. The characters
    // that `useId` adds around it are taken out for the `url(#...)` reference.
    const shine = `shine_${useId().replace(/[^\w]/g, '')}`;
    // The winning version scales the shield to 0.72 and shifts it: 47.5 × 0.72 + 13.3 is 47.5
    // again, so it stays centred. Its tip moves from y 92 to about 74, above the knot, which
    // begins at 80.
    return (
      <Svg width={size} height={size} viewBox="0 0 95 96" fill="none" aria-hidden>
        <RadialGradient id={shine} cx="50%" cy="50%" rx="50%" ry="50%">
          <Stop offset="0" stopColor="#FFFFFF" />
          <Stop offset="0.55" stopColor="#DAD8DB" />
          <Stop offset="1" stopColor="#ABA7AC" />
        </RadialGradient>
        {isWin && <Path d={LAUREL} stroke="#E6B148" strokeWidth={4} strokeLinecap="round" />}
        <G transform={isWin ? 'translate(13.300 8) scale(0.720)' : undefined}>
          <Path d={SHIELD} fill="#14181D" stroke={color} strokeWidth={5} strokeLinejoin="round" />
          {hasShine && <Ellipse cx={47.5} cy={74} rx={24} ry={4} fill={`url(#${shine})`} fillOpacity={0.7} />}
          <Path d={EMBLEMS[emblem]} fill={color} stroke="#14181D" strokeWidth={1.5} strokeLinejoin="round" />
        </G>
        {isWin && <Circle cx={47.5} cy={86} r={6} fill="#E6B148" />}
      </Svg>
    );
  };

const GOLD: Look = { emblem: 'star', tint: '#DDB650' };
const PLATINUM: Look = { emblem: 'chevrons', tint: '#C4CCD4' };
const DIAMOND: Look = { emblem: 'diamond', tint: '#A5DBEE' };
const ZENITH: Look = { emblem: 'crown', tint: '#B48CF2' };
const CLASSIC: Look = { emblem: 'cup', tint: '#E6B148' };

/**
 * Made at module level so that each badge keeps one identity. Made while rendering, it would be a
 * new component type each time, and React would mount it afresh.
 */
const Badge_GLD = createBadge({ ...GOLD, hasShine: true });
const Badge_GLD_Win = createBadge({ ...GOLD, isWin: true });
const Badge_PLT = createBadge({ ...PLATINUM, hasShine: true });
const Badge_PLT_Win = createBadge({ ...PLATINUM, isWin: true });
const Badge_DIA = createBadge({ ...DIAMOND, hasShine: true });
const Badge_DIA_Win = createBadge({ ...DIAMOND, isWin: true });
const Badge_ZNT = createBadge({ ...ZENITH, hasShine: true });
const Badge_ZNT_Win = createBadge({ ...ZENITH, isWin: true });
const Badge_CLA = createBadge(CLASSIC);
const Badge_CLA_Win = createBadge({ ...CLASSIC, isWin: true });

/**
 * Taken apart by position, so the plain drawing has to come first.
 */
type Drawings = readonly [plain: typeof Badge_CLA, win: typeof Badge_CLA];

/**
 * The `Record` makes the compiler ask for an entry whenever a tier code is added. Three codes
 * share the diamond.
 */
const DRAWINGS: Record<TierCode, Drawings> = {
  GLD: [Badge_GLD, Badge_GLD_Win],
  PLT: [Badge_PLT, Badge_PLT_Win],
  DIA: [Badge_DIA, Badge_DIA_Win],
  VRL: [Badge_DIA, Badge_DIA_Win],
  ARX: [Badge_DIA, Badge_DIA_Win],
  ZNT: [Badge_ZNT, Badge_ZNT_Win],
};

interface TierBadgeDisplayProps extends BadgeDrawingProps {
  targetTier?: string | null;
  eventType?: string | null;
}

/** The drawing of a board's tier, or that of boards for everybody. */
export function TierBadgeDisplay({ targetTier, eventType, size, color }: TierBadgeDisplayProps) {
  // A tier that is missing or not a known code gets the cup.
  const [Plain, Win] = isTierCode(targetTier) ? DRAWINGS[targetTier] : [Badge_CLA, Badge_CLA_Win];
  // Anything but exactly 'WIN', null included, gets the plain drawing.
  return eventType === 'WIN' ? <Win size={size} color={color} /> : <Plain size={size} color={color} />;
}
