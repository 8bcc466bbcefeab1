/*
 * Draws team marks as SVG: `Crest` sets the mark on a badge shaped by league, `BareEmblem` draws
 * it alone. Both leave the choice between emblem path and letters to `Emblem`. The paths sit in a
 * module variable that starts empty, so `getEmblem` finds nothing until `setEmblems` has run, and
 * setting them does not by itself redraw anything.
 */
import Svg, { Path, Text } from 'react-native-svg';
import { ownValue } from '../Teams/teamRecords';
import { type ArtworkProps, inkOn, outlineProps, svgProps } from './artwork';

let emblems: Record<string, string> = {};

/** The emblems weigh too much for the first screen, so they come with the teams file. */
export const setEmblems = (paths: Record<string, string>): void => {
  emblems = paths;
};

/**
 * 'emblem_x' and 'x' find the same entry; anything but a string gives undefined.
 */
export const getEmblem = (imageName: unknown): string | undefined =>
  typeof imageName === 'string' ? ownValue(emblems, imageName.replace(/^emblem_/, '')) : undefined;

export interface MarkProps extends ArtworkProps {
  /** A path in a box of 24. */
  emblem?: string;
  /** Stands in for a missing emblem. */
  letters?: string;
}

interface EmblemProps extends Pick<MarkProps, 'emblem' | 'letters'> {
  x: number;
  y: number;
  size: number;
  color: string;
}

/**
 * `x` and `y` are the centre of the mark. A path of 24 at size 13.5 is scaled by 0.5625 and moved
 * back by 6.75 each way.
 */
export const Emblem = ({ emblem, letters, x, y, size, color }: EmblemProps) => {
  if (emblem)
    return (
      <Path d={emblem} fill={color} transform={`translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})`} />
    );
  if (!letters) return null;
  // Three letters or more are set smaller to fit the width: at size 13.5 the font is 7.56, against
  // 9.99 for two.
  const fontSize = size * (letters.length > 2 ? 0.56 : 0.74);
  return (
    <Text x={x} y={y + fontSize * 0.4} fontSize={fontSize} fontFamily="OswaldSemiBold" textAnchor="middle" fill={color}>
      {letters}
    </Text>
  );
};

/**
 * `y` is the height at which the mark is centred; shield and plate narrow towards the bottom, so
 * theirs lies above the middle.
 */
const SHAPES = {
  shield: { path: 'M12 .5q4.5 2.3 10 2.2V12q0 7.6-10 11.5Q2 19.6 2 12V2.7Q7.5 2.8 12 .5z', y: 11.4 },
  roundel: { path: 'M12 .6a11.4 11.4 0 1 0 0 22.8A11.4 11.4 0 1 0 12 .6z', y: 12 },
  plate: {
    path: 'M3.5 1.2h17q1.7 0 1.7 1.7v11.7q0 .9-.7 1.4l-8.5 7q-1 .8-2 0l-8.5-7q-.7-.5-.7-1.4V2.9q0-1.7 1.7-1.7z',
    y: 10.8,
  },
  hexagon: {
    path: 'M11 .8q1-.55 2 0l8.4 4.7q1 .55 1 1.7v9.6q0 1.15-1 1.7L13 23.2q-1 .55-2 0l-8.4-4.7q-1-.55-1-1.7V7.2q0-1.15 1-1.7z',
    y: 12,
  },
  patch: { path: 'M6 1.3h12L22.7 6v12L18 22.7H6L1.3 18V6z', y: 12 },
};

const SHAPE_OF_LEAGUE: Record<string, keyof typeof SHAPES> = {
  nba: 'roundel',
  wnba: 'roundel',
  mlb: 'plate',
  nhl: 'hexagon',
  college: 'patch',
};

/** A badge in the team's colours, with the outline of its league. */
export const Crest = ({ league = '', emblem, letters, ...props }: MarkProps & { league?: string }) => {
  const { fill = '#46535F', secondaryfill, mode } = props;
  // A league that is not in the table gets the shield.
  const { path, y } = SHAPES[ownValue(SHAPE_OF_LEAGUE, league) ?? 'shield'];
  const ink = inkOn(fill, secondaryfill);
  return (
    <Svg {...svgProps(props)}>
      <Path d={path} {...outlineProps(mode)} fill={fill} />
      <Path d={path} fill="none" stroke={ink} strokeWidth={0.9} transform="translate(1.56 1.56) scale(.87)" />
      <Emblem emblem={emblem} letters={letters} x={12} y={y} size={13.5} color={ink} />
    </Svg>
  );
};

/** The emblem without its badge, for a surface that has the team's colour already. */
export const BareEmblem = ({ emblem, letters, ...props }: MarkProps) => (
  <Svg {...svgProps(props)}>
    <Emblem
      emblem={emblem}
      letters={letters}
      x={12}
      y={12}
      size={24}
      color={inkOn(props.fill ?? '', props.secondaryfill)}
    />
  </Svg>
);
