/** Shapes that several pictures share. Sizes are in the units of the picture that uses them. */
export const pine = { deep: '#04170F', dark: '#07291D', main: '#0B3B2C', light: '#14624A', glow: '#1E8562' };
export const royal = { deep: '#060C1E', dark: '#0B1A42', main: '#123C8C', light: '#2C62C6', glow: '#4C86EC' };
export const gold = { deep: '#8A6A2A', dull: '#B8934A', main: '#C5A459', light: '#E3C878', pale: '#F6E8BC' };

export const copper = { deep: '#8C4A1E', dull: '#BC7038', main: '#D98A4F', light: '#F0B384', pale: '#FCE4CF' };

/** The brand's metal: bright on its night, darker on paper. */
export const metalDefs = ({ deep, dull, main, light, pale }) => `
  <linearGradient id="gold" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="${pale}"/><stop offset=".45" stop-color="${light}"/><stop offset="1" stop-color="${main}"/>
  </linearGradient>
  <linearGradient id="bronze" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="${dull}"/><stop offset="1" stop-color="${deep}"/>
  </linearGradient>`;

const LEAF = 'M0 0C7-5 20-8 36 0C20 8 7 5 0 0Z';

/** Two branches that open at the top, around a circle of the given radius. */
export function laurel(cx, cy, radius, fill) {
  const size = radius / 100;
  const branch = [];
  for (let index = 0; index < 10; index += 1) {
    const angle = 100 + index * 14.5;
    const turn = (angle * Math.PI) / 180;
    const x = Math.cos(turn) * 100;
    const y = Math.sin(turn) * 100;
    const scale = 1.05 - index * 0.045;
    branch.push(`<path d="${LEAF}" transform="translate(${x} ${y}) rotate(${angle + 62}) scale(${scale})"/>`);
    branch.push(`<path d="${LEAF}" transform="translate(${x} ${y}) rotate(${angle + 128}) scale(${scale * 0.86})"/>`);
  }
  const stem = '<path d="M-14 101A102 102 0 0 1-82-61" fill="none" stroke-width="2.4" stroke-linecap="round"/>';
  const half = `${stem}${branch.join('')}`;
  return `<g transform="translate(${cx} ${cy}) scale(${size})" fill="${fill}" stroke="${fill}" stroke-width=".4">
    <g>${half}</g><g transform="scale(-1 1)">${half}</g></g>`;
}

/** Rows of a stadium seen from the pitch: thin arcs that grow fainter. */
export function stands(cx, cy, { from, step, count, color, opacity, squeeze = 0.42 }) {
  return Array.from({ length: count }, (_, index) => {
    const rx = from + index * step;
    const faint = (opacity * (1 - index / count)).toFixed(3);
    return `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${rx * squeeze}" fill="none" stroke="${color}" stroke-width="1.6" opacity="${faint}"/>`;
  }).join('');
}

/** Floodlight: a soft beam from a point downwards. */
export const beam = (x, y, left, right, bottom, opacity) =>
  `<path d="M${x - 8} ${y}L${left} ${bottom}L${right} ${bottom}L${x + 8} ${y}Z" fill="url(#beam)" opacity="${opacity}" filter="url(#soft)"/>`;

export const goblet = (fill) => `
  <path d="M66 40h108c0 62-18 108-54 108S66 102 66 40Z" fill="${fill}"/>
  <path d="M66 54H40c0 38 14 58 40 62M174 54h26c0 38-14 58-40 62" fill="none" stroke="${fill}" stroke-width="9" stroke-linecap="round"/>
  <path d="M113 146h14l4 38h-22ZM84 204c0-12 16-20 36-20s36 8 36 20Z" fill="${fill}"/>
  <rect x="76" y="204" width="88" height="10" rx="5" fill="${fill}"/>
  <path d="M82 52h12c0 34 6 58 16 78-18-14-28-42-28-78Z" fill="#fff" opacity=".35"/>`;
