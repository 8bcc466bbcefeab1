/*
 * Builds three SVG strings once, when the module loads, and draws them at the full width and
 * height of their parent. Two share a template and differ in colours and strengths, chosen by
 * `isDark`; the third is fixed. `slice` scales the 400 by 800 drawing until it covers the box and
 * crops the rest, so no side is left bare.
 */
import { SvgXml } from 'react-native-svg';

/**
 * Only the glow's inner stop takes `glow` and `strength`; the outer one is fixed and fully clear,
 * so the glow fades out whatever colour is passed.
 */
const backdrop = (glow: string, strength: number, beams: string, beamStrength: number) => `
<svg viewBox="0 0 400 800" preserveAspectRatio="xMidYMid slice">
  <defs><radialGradient id="casino-glow" cx="50%" cy="0%" r="80%">
    <stop offset="0" stop-color="${glow}" stop-opacity="${strength}"/><stop offset="1" stop-color="#0E774A" stop-opacity="0"/>
  </radialGradient></defs>
  <rect width="400" height="800" fill="url(#casino-glow)"/>
  <path fill="${beams}" fill-opacity="${beamStrength}" d="M200 0 60 800H-40L180 0ZM210 0l60 800h70L230 0ZM190 0-120 620v-160L170 0ZM240 0l280 560V400L260 0Z"/>
</svg>`;

const LIGHT = backdrop('#0E774A', 0.16, '#0E774A', 0.05);
const DARK = backdrop('#00E285', 0.28, '#fff', 0.03);

const FLAGSHIP = `
<svg viewBox="0 0 400 800" preserveAspectRatio="xMidYMid slice">
  <defs><linearGradient id="casino-flagship" x1="0" y1="0" x2="400" y2="800" gradientUnits="userSpaceOnUse">
    <stop stop-color="#1B2140"/><stop offset=".55" stop-color="#3D1D5E"/><stop offset="1" stop-color="#131828"/>
  </linearGradient></defs>
  <rect width="400" height="800" fill="url(#casino-flagship)"/>
  <g stroke="#E3B45F" stroke-opacity=".18" fill="none"><circle cx="200" cy="300" r="120"/><circle cx="200" cy="300" r="180"/><circle cx="200" cy="300" r="250"/></g>
</svg>`;

/** From above, over which a loader stands. */
export const Beams = ({ isDark }: { isDark: boolean }) => (
  <SvgXml xml={isDark ? DARK : LIGHT} width="100%" height="100%" />
);

/** The flagship casino brand's own, the same in both modes. */
export const FlagshipBackdrop = () => <SvgXml xml={FLAGSHIP} width="100%" height="100%" />;
