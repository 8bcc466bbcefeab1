/*
 * Builds the football and hockey helmets from one drawing routine and two sets of paths. The
 * routine paints guard, shell and stripe, then places the team's emblem, or its letters, on the
 * side of the shell. Colours come from the caller, with the ink for stripe and emblem worked out
 * from both.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { inkOn, outlineProps, svgProps } from './artwork';
import { Emblem, type MarkProps } from './Crest';

const FOOTBALL = {
  shell:
    'M10.5 2.5C15.8 2.5 19.4 5.6 20 10.2l-5.2.9q-1.2.3-1 1.6l1 5.2q.2 1.7-1.5 2l-2.3.3q-1.6.1-2.8-.9-1.3-1.1-3-1l-1.6.1q-1 0-1.4-1Q.8 14.6.8 11.8C.8 6.4 5 2.5 10.5 2.5z',
  stripe: 'M1.9 9.6C3 5.8 6.3 3.4 10.5 3.4c3.9 0 6.8 1.8 8.1 4.9',
  guard: 'M14.2 13.8l8.8.6q.2 3.6-1.3 6.8-3.7.2-7.2-3.4M14.6 16.6q4 1.5 8.1 1.2M19.3 10.6l.5 3.5-.7 6.6',
};

const HOCKEY = {
  shell:
    'M11 2.8c5 0 8.6 2.4 9.4 7l.2 1.4-6.4.8-1.7 4.2-3.3.2-1-1.8-4.7 2q-1 .3-1.4-.7Q1.2 13.6 1.2 11.3C1.2 6 5.4 2.8 11 2.8z',
  stripe: 'M2.4 9.2C3.5 5.7 6.7 3.8 11 3.8c3.7 0 6.5 1.4 7.9 4.2',
  guard: 'M20.4 11.3q2.6 4.6.3 9.2-5 1.3-8.4-4.2M13.5 14.2h8.1M13.3 17.5h8.4M17.6 11.8q1 4.4 0 8.7',
};

/**
 * Takes a set of paths and returns a component. HOCKEY fits the type because it has the same three
 * string fields.
 */
const helmet = ({ shell, stripe, guard }: typeof FOOTBALL) =>
  function Helmet({ emblem, letters, ...props }: MarkProps) {
    const { fill = '#46535F', secondaryfill, mode } = props;
    const ink = inkOn(fill, secondaryfill);
    const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
    // Painted back to front, so the shell covers the guard's inner ends. The emblem is centred on
    // (8.8, 10.2) at size 8.6: Emblem moves its box of 24 to (4.5, 5.9) and scales it by about
    // 0.36.
    return (
      <Svg {...svgProps(props)}>
        <Path d={guard} {...line} stroke={mode === 'dark' ? '#C3CAD2' : '#6B7682'} strokeWidth={1.1} />
        <Path d={shell} {...outlineProps(mode)} fill={fill} />
        <Path d={stripe} {...line} stroke={ink} strokeWidth={0.9} />
        {shell === FOOTBALL.shell && <Circle cx={11.4} cy={17} r={1} fill="#000000" fillOpacity={0.45} />}
        <Emblem emblem={emblem} letters={letters} x={8.8} y={10.2} size={8.6} color={ink} />
      </Svg>
    );
  };

/** Both face right. */
export const FootballHelmet = helmet(FOOTBALL);
export const HockeyHelmet = helmet(HOCKEY);
