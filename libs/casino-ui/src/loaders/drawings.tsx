import Svg, { Circle, Defs, G, LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';

/** The brand's backdrop: beams from above, over which a loader stands. */
export const Backdrop = ({ isDark }: { isDark: boolean }) => (
  <Svg width="100%" height="100%" viewBox="0 0 400 800" preserveAspectRatio="xMidYMid slice" aria-hidden>
    <Defs>
      <RadialGradient id="casino-glow" cx="50%" cy="0%" r="80%">
        <Stop offset={0} stopColor={isDark ? '#00E285' : '#0E774A'} stopOpacity={isDark ? 0.28 : 0.16} />
        <Stop offset={1} stopColor="#0E774A" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Rect width={400} height={800} fill="url(#casino-glow)" />
    <G fill={isDark ? '#fff' : '#0E774A'} fillOpacity={isDark ? 0.03 : 0.05}>
      <Path d="M200 0 60 800H-40L180 0ZM210 0l60 800h70L230 0ZM190 0-120 620v-160L170 0ZM240 0l280 560V400L260 0Z" />
    </G>
  </Svg>
);

/** The flagship casino brand's own, the same in both modes. */
export const FlagshipBackdrop = () => (
  <Svg width="100%" height="100%" viewBox="0 0 400 800" preserveAspectRatio="xMidYMid slice" aria-hidden>
    <Defs>
      <LinearGradient id="casino-flagship" x1={0} y1={0} x2={400} y2={800} gradientUnits="userSpaceOnUse">
        <Stop stopColor="#1B2140" />
        <Stop offset={0.55} stopColor="#3D1D5E" />
        <Stop offset={1} stopColor="#131828" />
      </LinearGradient>
    </Defs>
    <Rect width={400} height={800} fill="url(#casino-flagship)" />
    <G stroke="#E3B45F" strokeOpacity={0.18} fill="none">
      <Circle cx={200} cy={300} r={120} />
      <Circle cx={200} cy={300} r={180} />
      <Circle cx={200} cy={300} r={250} />
    </G>
  </Svg>
);

/** A laurel around a V. */
export const BrandMark = ({ color }: { color?: string }) => (
  <Svg width={32} height={32} viewBox="0 0 32 32" fill={color}>
    <Path d="M9.4 8h4.1L16 18.6 18.500 8h4.100L18 24h-4Z" />
    <Path d="M6.200 7.400C2.600 12.700 3 20.800 8.600 26.200c-1.300-3-2.100-5.400-2.300-8.200-1.500-3-1.500-6.700-.1-10.600ZM25.800 7.400c3.600 5.300 3.200 13.400-2.400 18.800 1.300-3 2.100-5.400 2.300-8.200 1.500-3 1.500-6.700.1-10.600Z" />
  </Svg>
);
