import Svg, { Path, Text } from 'react-native-svg';
import { ownValue } from '../Teams/teamRecords';
import { type ArtworkProps, inkOn, outlineProps, svgProps } from './artwork';

let emblems: Record<string, string> = {};

/** The emblems weigh too much for the first screen, so they come with the teams file. */
export const setEmblems = (paths: Record<string, string>): void => {
  emblems = paths;
};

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

export const Emblem = ({ emblem, letters, x, y, size, color }: EmblemProps) => {
  if (emblem)
    return (
      <Path d={emblem} fill={color} transform={`translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})`} />
    );
  if (!letters) return null;
  const fontSize = size * (letters.length > 2 ? 0.56 : 0.74);
  return (
    <Text x={x} y={y + fontSize * 0.4} fontSize={fontSize} fontFamily="OswaldSemiBold" textAnchor="middle" fill={color}>
      {letters}
    </Text>
  );
};

/**
 * In the coordinates of the emblem, whose box of 24 lies inside the badge. So no part has a transform: a browser
 * keeps and paints each of those apart, and a list of events has dozens of badges.
 */
const SHAPES = {
  shield: {
    top: -8.27,
    path: 'M12-7.38q8 4.09 17.78 3.91V13.07q0 13.51-17.78 20.44Q-5.78 26.58-5.78 13.07V-3.47Q4-3.29 12-7.38z',
    ring: 'M12-4.72q6.96 3.56 15.47 3.4V13.07q0 11.75-15.47 17.79Q-3.47 24.82-3.47 13.07V-1.32Q5.04-1.16 12-4.72z',
  },
  roundel: {
    top: -9.33,
    path: 'M12-8.27a20.27 20.27 0 1 0 0 40.53A20.27 20.27 0 1 0 12-8.27z',
    ring: 'M12-5.63a17.63 17.63 0 1 0 0 35.26A17.63 17.63 0 1 0 12-5.63z',
  },
  plate: {
    top: -7.2,
    path: 'M-3.11-5.07h30.22q3.02 0 3.02 3.02v20.8q0 1.6-1.24 2.49l-15.11 12.44q-1.78 1.42-3.56 0l-15.11-12.44q-1.24-.89-1.24-2.49V-2.04q0-3.02 3.02-3.02z',
    ring: 'M-1.15-2.57h26.29q2.63 0 2.63 2.63v18.1q0 1.39-1.08 2.17l-13.15 10.83q-1.55 1.24-3.09 0l-13.15-10.83q-1.08-.77-1.08-2.17V.06q0-2.63 2.63-2.63z',
  },
  hexagon: {
    top: -9.33,
    path: 'M10.22-7.91q1.78-.98 3.56 0l14.93 8.36q1.78 .98 1.78 3.02v17.07q0 2.04-1.78 3.02L13.78 31.91q-1.78 .98-3.56 0l-14.93-8.36q-1.78-.98-1.78-3.02V3.47q0-2.04 1.78-3.02z',
    ring: 'M10.45-5.32q1.55-.85 3.09 0l12.99 7.27q1.55 .85 1.55 2.63v14.85q0 1.78-1.55 2.63L13.55 29.32q-1.55 .85-3.09 0l-12.99-7.27q-1.55-.85-1.55-2.63V4.58q0-1.78 1.55-2.63z',
  },
  patch: {
    top: -9.33,
    path: 'M1.33-7.02h21.33L31.02 1.33v21.33L22.67 31.02H1.33L-7.02 22.67V1.33z',
    ring: 'M2.72-4.55h18.56L28.55 2.72v18.56L21.28 28.55H2.72L-4.55 21.28V2.72z',
  },
};
const BADGE_LEFT = -9.33;
const BADGE_SIZE = 42.67;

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
  const { top, path, ring } = SHAPES[ownValue(SHAPE_OF_LEAGUE, league) ?? 'shield'];
  const ink = inkOn(fill, secondaryfill);
  return (
    <Svg {...svgProps(props)} viewBox={`${BADGE_LEFT} ${top} ${BADGE_SIZE} ${BADGE_SIZE}`}>
      <Path d={path} {...outlineProps(mode)} strokeWidth={1.07} fill={fill} />
      <Path d={ring} fill="none" stroke={ink} strokeWidth={1.39} />
      <Emblem emblem={emblem} letters={letters} x={12} y={12} size={24} color={ink} />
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
