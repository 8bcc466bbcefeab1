/** The pictures of the casino brands: their night, their names, and what stands while a game loads. */
import { onlineCasino, orlenza, quenmark, wordmark } from './letters.mjs';

/**
 * The night pictures take `dark`, `main` and `glow`; `light` colours the chip in violet and the
 * wheel of the day picture in blue.
 */
const violet = { dark: '#131828', main: '#3D1D5E', light: '#56107F', glow: '#8A3FC4' };
const blue = { dark: '#0C1426', main: '#1F315A', light: '#3F568C', glow: '#6C88C9' };

/**
 * `centre` is the middle of the line and `top` its upper edge, both in the picture's units, since
 * the shift is applied outside the scaling. A name 100 wide at scale 3 around 450 starts at 450 -
 * 150 = 300.
 */
const letters = ({ path, width }, centre, top, scale, fill) =>
  `<path transform="translate(${centre - (width * scale) / 2} ${top}) scale(${scale})" d="${path}" fill="${fill}"/>`;

/** A name over its second line, in a box of 900 by 450. */
const name = (first, second, scale) =>
  letters(first, 450, 140, scale, 'url(#gold)') +
  letters(second, 450, 160 + first.height * scale, scale * 0.92, '#FFFFFF');

/** A roulette wheel that rises behind the screen's upper half. */
function wheel(cx, cy, radius, color, opacity) {
  // One spoke for each pocket of a wheel with a single zero. They run from 0.72 of the radius to
  // the full radius, where two of the rings below lie; change these shares together.
  const spokes = Array.from({ length: 37 }, (_, index) => {
    const turn = (index * 2 * Math.PI) / 37;
    const [x, y] = [Math.cos(turn), Math.sin(turn)];
    return `<path d="M${cx + x * radius * 0.72} ${cy + y * radius * 0.72}L${cx + x * radius} ${cy + y * radius}"/>`;
  }).join('');
  const rings = [0.4, 0.72, 1, 1.06].map((part) => `<circle cx="${cx}" cy="${cy}" r="${radius * part}"/>`).join('');
  // The opacity belongs to the group, so lines that cross or touch don't add up to brighter spots.
  return `<g fill="none" stroke="${color}" stroke-width="2" opacity="${opacity}">${rings}${spokes}</g>`;
}

/** A V in a ring, as on a chip. */
const chip = `
  <circle cx="144" cy="144" r="136" fill="${violet.light}" stroke="url(#gold)" stroke-width="10"/>
  <circle cx="144" cy="144" r="104" fill="${violet.dark}" stroke="url(#gold)" stroke-width="4"/>
  ${Array.from({ length: 8 }, (_, index) => `<rect x="132" y="14" width="24" height="20" rx="4" fill="url(#gold)" transform="rotate(${index * 45} 144 144)"/>`).join('')}
  <path d="M92 88h34l18 84 18-84h34l-36 122h-32Z" fill="url(#gold)"/>`;

/**
 * The ids "gold" and "softer" are used but not declared here, so they have to come with what `svg`
 * and `fade` produce.
 */
export function casinoPictures({ svg, fade }) {
  // At 900 by 1950 the wheel's centre is at 450, 780 and its radius is 558. The outermost ring
  // reaches 591, so the picture's sides cut it off while its top and bottom stay visible.
  const night = (width, height, { dark, main, glow }) =>
    svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#sky)"/>
       <ellipse cx="${width / 2}" cy="${height * 0.4}" rx="${width * 0.55}" ry="${height * 0.2}" fill="${glow}" opacity=".4" filter="url(#softer)"/>
       ${wheel(width / 2, height * 0.4, width * 0.62, '#E3B45F', 0.22)}`,
      fade('sky', main, dark),
    );
  const day = (width, height) =>
    svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#sky)"/>${wheel(width / 2, height * 0.4, width * 0.62, blue.light, 0.14)}`,
      fade('sky', '#FFFFFF', '#E6ECF8'),
    );
  // The keys are paths below the assets folder, and the ending decides the image format. The chip
  // fills a square of 288, so moving it down by 42 centres it in a height of 372.
  return {
    'varantis-orlenza-online/OnboardingBg.webp': night(900, 1950, violet),
    'varantis-orlenza-online/SplashLogo.webp': svg(900, 450, name(wordmark, orlenza, 3)),
    'varantis-orlenza-online/GameLoading.webp': svg(288, 372, `<g transform="translate(0 42)">${chip}</g>`),
    'quenmark-online-casino/OnboardingBg.webp': night(900, 1950, blue),
    'quenmark-online-casino/SplashLogo.webp': svg(900, 450, name(quenmark, onlineCasino, 3)),
    'quenmark-online-casino/GameLoading.webp': svg(828, 236, letters(quenmark, 414, 62, 2.7, 'url(#gold)')),
    'quenmark-online-casino/GameErrorBackgroundLight.webp': day(900, 1950),
  };
}

/** Vector logos: whoever shows one chooses the colour of what is marked as fill. */
export const casinoLogos = {
  'varantis-orlenza-online': [wordmark, orlenza],
  'quenmark-online-casino': [quenmark, onlineCasino],
};
