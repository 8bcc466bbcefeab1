/*
 * Draws a team shirt in layers: base colour, pattern in the second colour, shadows, neck opening,
 * outline and an optional number. Shirt is the drawing itself and needs a known pattern. Soccer
 * wraps it for callers whose pattern name is a plain string, and draws nothing when the name is
 * unknown.
 */
import Svg, { Path, Text } from 'react-native-svg';
import { ownValue } from '../Teams/teamRecords';
import { type ArtworkProps, inkOn, outlineProps, svgProps } from './artwork';

/**
 * The body spans x 6.5 to 17.5 and y 2.5 to 21.5. The sleeves, cuffs and patterns below reuse
 * these corners, so a change here has to be carried into them.
 */
const SHIRT = 'M9 2.5h6l5.2 2q.8.4 1.1 1.2l1.9 4.9-4 1.6-1.7-2.8v12.1h-11V9.4l-1.7 2.8-4-1.6 1.9-4.9q.3-.8 1.1-1.2z';
/**
 * 3.46 is where the shoulder line crosses x 6.5: it falls 2 over a width of 5.2 from (9, 2.5), so
 * 2.5 across lowers it by 0.96.
 */
const LEFT_SLEEVE = 'M6.5 3.46v5.94l-1.7 2.8-4-1.6 1.9-4.9q.3-.8 1.1-1.2z';
const RIGHT_SLEEVE = 'M17.5 3.46v5.94l1.7 2.8 4-1.6-1.9-4.9q-.3-.8-1.1-1.2z';
const CUFFS = 'M.8 10.6l4 1.6.6-1-4.2-1.7zM23.2 10.6l-4 1.6-.6-1 4.2-1.7z';
const COLLAR = 'M8.2 2.8L9 2.5h6l.8.3Q15 6.3 12 6.6 9 6.3 8.2 2.8z';
const NECK = 'M9.4 2.5h5.2Q14 5.1 12 5.3 10 5.1 9.4 2.5z';
const SHADOWS = 'M6.5 8q1.5 6 .9 13.5h-.9zM17.5 8q-2.6 6-2 13.5h2z';

/** What each pattern shows of the second colour. */
const PATTERNS = {
  plain: '',
  collar: COLLAR + CUFFS,
  collarShoulders: `${CUFFS}M9 2.5h6l5.2 2q.8.4 1.1 1.2l.5 1.3H2.2l.5-1.3q.3-.8 1.1-1.2z`,
  collarSleeves: COLLAR + LEFT_SLEEVE + RIGHT_SLEEVE,
  half: `M12 2.5h3l2.5.96V21.5H12z${LEFT_SLEEVE}`,
  squares: 'M12 2.5h3l2.5.96V12H12zM6.5 12H12v9.5H6.5z' + LEFT_SLEEVE,
  stripeDiagonal: 'M15 2.5l2.5.96V8L8.5 21.5h-2v-5z',
  stripeHorizontal: `${CUFFS}M6.5 9.4h11v4h-11z`,
  stripeVertical: `${CUFFS}M10 2.5h4v19h-4z`,
  stripesHorizontal: `${CUFFS}M6.5 7.2h11v2.4h-11zM6.5 12h11v2.4h-11zM6.5 16.8h11v2.4h-11z`,
  stripesVertical: `${CUFFS}M8.5 2.7l.5-.2h1.9v19H8.5zM13.1 2.5H15l.5.2v18.8h-2.4z`,
};

type JerseyType = keyof typeof PATTERNS;

interface ShirtProps extends ArtworkProps {
  type: JerseyType;
  number?: string | number;
}

export const Shirt = ({ type, number, ...props }: ShirtProps) => {
  const { fill = 'currentColor', secondaryfill, mode } = props;
  // Without a second colour the pattern takes the shirt's own and blends in.
  const second = secondaryfill || fill;
  // SHIRT is painted twice, first as the fill and last as the outline, so that patterns and
  // shadows don't cover the edge. The number is tested against undefined, so 0 is drawn.
  return (
    <Svg {...svgProps(props)}>
      <Path d={SHIRT} fill={fill} />
      {type !== 'plain' && <Path d={PATTERNS[type]} fill={second} />}
      <Path d={SHADOWS} fill="#000000" fillOpacity={0.12} />
      <Path d={NECK} fill="#1D2126" />
      <Path d={SHIRT} {...outlineProps(mode)} />
      {number !== undefined && (
        <Text x={12} y={16.5} fontSize={9} fontFamily="OswaldSemiBold" textAnchor="middle" fill={inkOn(fill, second)}>
          {String(number)}
        </Text>
      )}
    </Svg>
  );
};

/**
 * Compares with undefined, so a pattern counts as known whatever its path text is.
 */
export const isJerseyType = (type?: string): type is JerseyType => ownValue(PATTERNS, type ?? '') !== undefined;

interface SoccerProps extends Omit<ArtworkProps, 'fill' | 'secondaryfill'> {
  type?: string;
  primaryColor?: string;
  secondaryColor?: string;
}

/**
 * Fills in for either missing colour. A shirt with just a primary colour therefore gets a
 * near-white pattern here, where Shirt alone would repeat the primary.
 */
const UNDYED = '#FEFEFE';

/** The shirt of a soccer, rugby or cricket team. */
export const Soccer = ({ type, primaryColor, secondaryColor, ...rest }: SoccerProps) =>
  isJerseyType(type) ? (
    <Shirt {...rest} type={type} fill={primaryColor || UNDYED} secondaryfill={secondaryColor || UNDYED} />
  ) : null;
