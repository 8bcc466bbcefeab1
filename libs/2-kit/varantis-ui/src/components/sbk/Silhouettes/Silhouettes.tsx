/*
 * Draws head-and-shoulders player figures as small vector pictures, stacked from shared body
 * outlines and a dark face colour. Football takes its colours from the caller, baseball has fixed
 * ones, and hockey looks its pair up by team code. The table of hockey kits is also the source of
 * the exported code list, so the two can't drift apart.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { type ArtworkProps, svgProps } from '../TeamLogo/artwork';

const PADDED = 'M1 24v-3.5q0-4.3 4.5-5L9.5 14h5l4 1.5q4.5.7 4.5 5V24z';
const SLIM = 'M3 24v-2q0-4.5 4-5.6l3-1.2V13h4v2.2l3 1.2q4 1.1 4 5.6v2z';
/**
 * Fits the PADDED outline: a V at the neck and a band on each arm from y 21 to 22.3. Change the
 * two paths together.
 */
const TRIM = 'M8.6 14.4L12 18.2l3.4-3.8 1.3.5L12 20.2l-4.7-5.3zM1 21h3.5v1.3H1zM19.5 21H23v1.3h-3.5z';
const FACE = '#2B3036';

export const FootballSilhouette = (props: ArtworkProps) => {
  const { width = 56, height = 56 } = props;
  // `||` rather than `??`, so an empty colour string also gets the default.
  const fill = props.fill || '#1d1d1d';
  const trim = props.secondaryfill || '#4d4d4d';
  return (
    <Svg {...svgProps({ ...props, width, height })}>
      <Path d={PADDED} fill={fill} />
      <Path d={TRIM} fill={trim} />
      <Path d="M6.5 8a5.5 6 0 0 1 11 0v3.5q-1 3.5-5.5 4-4.5-.5-5.5-4z" fill={fill} />
      <Path d="M11 2.1h2V7h-2z" fill={trim} />
      <Path d="M8.3 7.6h7.4v4q-1 2.8-3.7 3-2.7-.2-3.7-3z" fill={FACE} />
      <Path d="M7.3 10.6h9.4M8 12.6h8M10.5 10.6v4M13.5 10.6v4" stroke="#C3CAD2" strokeWidth={0.6} />
    </Svg>
  );
};

/** One vector drawing is light enough for both uses. */
export const FootballSilhouetteOptimized = FootballSilhouette;

export const BaseballSilhouette = ({ accessibilityLabel = 'Baseball player silhouette', ...size }: ArtworkProps) => (
  <Svg {...svgProps({ ...size, accessibilityLabel })}>
    <Path d={SLIM} fill="#6B7682" />
    <Circle cx={12} cy={9.6} r={4.4} fill={FACE} />
    <Path d="M7.4 8.2a4.6 5 0 0 1 9.2-.8l3.6.6v1z" fill="#6B7682" />
    <Path d="M12 16.5V24" stroke={FACE} strokeWidth={0.6} />
  </Svg>
);

const HOCKEY_KITS: Record<string, [string, string]> = {
  edm: ['#14284B', '#EE6A1F'],
  lak: ['#17191D', '#C3CAD2'],
  min: ['#14503A', '#D9C08C'],
  nyr: ['#1D4FB8', '#CE2333'],
};

export const NHL_SILHOUETTE_TEAMS = Object.keys(HOCKEY_KITS);

/**
 * Ignores case, and a missing code counts as unknown. Checking the list of own keys keeps a word
 * such as "constructor" from passing as a team.
 */
const hasHockeySilhouette = (code?: string): boolean => NHL_SILHOUETTE_TEAMS.includes(code?.toLowerCase() ?? '');

export const HockeySilhouette = ({ team = '', ...props }: ArtworkProps & { team?: string }) => {
  if (!hasHockeySilhouette(team)) return null;
  // The check above guarantees an entry, which is why the `!` holds. Both lower-case the code, so
  // "EDM" finds `edm`.
  const [shirt, trim] = HOCKEY_KITS[team.toLowerCase()]!;
  const accessibilityLabel = props.accessibilityLabel ?? `${team.toUpperCase()} hockey player silhouette`;
  return (
    <Svg {...svgProps({ ...props, accessibilityLabel })}>
      <Path d={PADDED} fill={shirt} />
      <Path d={TRIM} fill={trim} />
      <Circle cx={12} cy={10.4} r={4.3} fill={FACE} />
      <Path d="M7 10.5V8a5 5 0 0 1 10 0v2.5h-1.3V8H8.3v2.5z" fill={shirt} />
    </Svg>
  );
};
