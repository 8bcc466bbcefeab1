/** The pictures of a sportsbook: its nights and papers, an invented town, its name. */
import { age, brockfield, subline, wordmark } from './letters.mjs';
import { beam, copper, goblet, gold, laurel, metalDefs, pine, royal, stands } from './shapes.mjs';

/** A drawing whose "gold" is the brand's metal. */
export const svgOf =
  (metal) =>
  (width, height, body, defs = '') =>
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${metalDefs(metal)}
    <filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="26"/></filter>
    <filter id="softer" x="-80%" y="-80%" width="260%" height="260%"><feGaussianBlur stdDeviation="90"/></filter>
    <linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#DFF7EA" stop-opacity=".9"/><stop offset="1" stop-color="#DFF7EA" stop-opacity="0"/></linearGradient>
    ${defs}</defs>${body}</svg>`;

/**
 * A gradient of two stops for the defs of a drawing, used there as url(#id). With `vertical` the
 * vector ends at (0, 1) and runs from top to bottom; without it, at (1, 0), from left to right.
 */
export const fade = (id, from, to, vertical = true) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${vertical ? 0 : 1}" y2="${vertical ? 1 : 0}">${[from, to].map((color, index) => `<stop offset="${index}" stop-color="${color}"/>`).join('')}</linearGradient>`;

/** By folder. `shade` is the brand's night, `paper` what lies behind its texts. */
export const sportsbooks = {
  'varantis-mississippi': {
    name: wordmark,
    shade: pine,
    metal: gold,
    paper: { light: ['#FBFCFB', '#F2F5F3'], dark: ['#0D1A15', '#0B1210'], glow: '#BFE3D2', line: '#A98A45' },
    town: { light: '#E9F0EB', dark: '#13231C', street: '#2B4338', route: '#E0C47F' },
  },
  'brockfield-nevada': {
    name: brockfield,
    shade: royal,
    metal: copper,
    paper: { light: ['#FBFCFE', '#F2F4F8'], dark: ['#0D1526', '#0A0F1A'], glow: '#C3D6F8', line: '#C08A5E' },
    town: { light: '#EAEEF6', dark: '#141D30', street: '#2C3B58', route: '#E8A877' },
  },
};

/**
 * Returns SVG text by file name and writes nothing itself. The `paper` colours are renamed to
 * `ground` because an inner function takes the name `paper`. A new brand needs the same fields as
 * the entries of `sportsbooks`.
 */
export function sportsbookPictures({ name, shade, metal, paper: ground, town }) {
  const svg = svgOf(metal);
  /** The name's, on a picture that it fills. */
  const size = 751.1 / name.width;

  // The two beams start above the upper corners and cross, since each one leans past the middle.
  // On a width of 900 the arcs begin at a radius of 378 and grow by 49.5 to 922.5, so the outer
  // ones run off both sides while their opacity falls from 0.34 to about 0.03.
  function night(width, height) {
    const cx = width / 2;
    // Shared centre of the arcs and the lit pitch. The pitch has the first arc's radius, and its
    // height of 0.176 widths is that radius times the default squeeze (0.42 × 0.42), so change
    // these together or the pitch no longer fits its stand.
    const pitch = height * 0.86;
    return svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#sky)"/>
       <ellipse cx="${cx}" cy="${height * 0.42}" rx="${width * 0.5}" ry="${height * 0.2}" fill="${shade.glow}" opacity=".42" filter="url(#softer)"/>
       ${beam(width * 0.06, -20, width * 0.2, width * 0.62, height * 0.74, 0.2)}
       ${beam(width * 0.94, -20, width * 0.38, width * 0.8, height * 0.74, 0.2)}
       ${stands(cx, pitch, { from: width * 0.42, step: width * 0.055, count: 12, color: metal.light, opacity: 0.34 })}
       <ellipse cx="${cx}" cy="${pitch}" rx="${width * 0.42}" ry="${width * 0.176}" fill="${shade.light}" opacity=".5" filter="url(#soft)"/>`,
      fade('sky', shade.dark, shade.deep),
    );
  }

  // The centre of the arcs lies just above the upper edge, so only their lower halves hang into
  // the picture. At 900 by 1950 the first arc reaches down to 240: 450 × 0.62 is 279, less the 39
  // that the centre lies above the edge.
  function paper(width, height, dark) {
    // Light metal would be too faint on pale paper, so the light mode has a line colour of its
    // own.
    const line = dark ? metal.light : ground.line;
    return svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#ground)"/>
       <ellipse cx="${width / 2}" cy="0" rx="${width * 0.7}" ry="${height * 0.2}" fill="${dark ? shade.light : ground.glow}" opacity="${dark ? 0.5 : 0.7}" filter="url(#softer)"/>
       ${stands(width / 2, -height * 0.02, { from: width * 0.5, step: width * 0.075, count: 11, color: line, opacity: dark ? 0.3 : 0.42, squeeze: 0.62 })}`,
      fade('ground', ...(dark ? ground.dark : ground.light)),
    );
  }

  /** An invented town by a river: blocks, streets, a park. No place that exists. */
  function map(width, height, dark) {
    const land = dark ? town.dark : town.light;
    const street = dark ? town.street : '#FFFFFF';
    const water = dark ? '#123A44' : '#BFDDE6';
    const park = dark ? '#17503B' : '#C4E4CF';
    // Collects two sets of parallel streets, one steep and one nearly level. They are slanted, so
    // the loop starts well before the left edge and ends beyond the right one; otherwise corners
    // would stay without streets.
    const lines = [];
    for (let index = -6; index < 22; index += 1) {
      // At a width of 1000 the steep streets are 83.3 apart and the level ones 66.7, because of
      // the factor 0.8. The index -6 starts at -500, and 21 ends at 1750.
      const at = index * (width / 12);
      // Every fourth street is a main road. This holds for negative indexes too: -4 % 4 is -0,
      // which still equals 0.
      const thick = index % 4 === 0 ? 9 : 3.5;
      lines.push(`<path d="M${at} ${-height * 0.1}L${at + width * 0.32} ${height * 1.1}" stroke-width="${thick}"/>`);
      lines.push(
        `<path d="M${-width * 0.1} ${at * 0.8 + height * 0.1}L${width * 1.1} ${at * 0.8 - height * 0.14}" stroke-width="${thick}"/>`,
      );
    }
    // The order is the stacking: parks lie under the streets, the river covers the streets it
    // crosses, and the route comes last so that nothing hides it. All points are shares of width
    // and height, which lets one town fill both the 1000 by 900 and the 720 by 540 picture. The
    // widths of the streets and the route are fixed and look heavier on the small one.
    return svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="${land}"/>
       <path d="M${width * 0.62} ${height * 0.08}l${width * 0.2} ${-height * 0.04} ${width * 0.07} ${height * 0.24} ${-width * 0.2} ${height * 0.05}Z" fill="${park}"/>
       <path d="M${width * 0.08} ${height * 0.6}l${width * 0.17} ${-height * 0.035} ${width * 0.05} ${height * 0.17} ${-width * 0.17} ${height * 0.04}Z" fill="${park}"/>
       <g stroke="${street}" fill="none">${lines.join('')}</g>
       <path d="M${-width * 0.05} ${height * 0.3}C${width * 0.3} ${height * 0.2} ${width * 0.3} ${height * 0.72} ${width * 0.62} ${height * 0.7}S${width * 0.9} ${height * 0.95} ${width * 1.06} ${height * 0.86}" fill="none" stroke="${water}" stroke-width="${width * 0.07}"/>
       <path d="M${width * 0.2} ${height * 1.05}C${width * 0.36} ${height * 0.6} ${width * 0.5} ${height * 0.5} ${width * 0.98} ${height * 0.34}" fill="none" stroke="${dark ? metal.main : town.route}" stroke-width="7" stroke-linecap="round" opacity="${dark ? 0.55 : 0.9}"/>`,
    );
  }

  // The arcs are centred just below the lower edge, so they rise into the picture like a stand. On
  // 1000 by 440 the first one peaks at about 269: 448.8 less 300 × 0.6. `middle` is SVG text drawn
  // on top of everything else, and may be empty.
  const panel = (width, height, middle) =>
    svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#panel)"/>
       <ellipse cx="${width / 2}" cy="${height * 0.45}" rx="${width * 0.36}" ry="${height * 0.32}" fill="${shade.glow}" opacity=".55" filter="url(#softer)"/>
       ${stands(width / 2, height * 1.02, { from: width * 0.3, step: width * 0.06, count: 10, color: metal.light, opacity: 0.4, squeeze: 0.6 })}${middle}`,
      fade('panel', shade.main, shade.dark),
    );

  // Centres a text drawn as one path. The offset uses the scaled width, and the scale comes after
  // the translate, so `centre` and `top` stay in units of the picture. With the name's `size` the
  // scaled width is 751.1 for either brand, which starts it at 44.45 on a canvas of 840.
  const letters = ({ path, width }, centre, top, scale, fill) =>
    `<path transform="translate(${centre - (width * scale) / 2} ${top}) scale(${scale})" d="${path}" fill="${fill}"/>`;

  // A dark scene with a curved lower edge over a white page. The same curve is filled with metal
  // first, 12 units lower, and the clipped scene covers all of it but a thin rim. Move both curves
  // together, or the rim changes its thickness.
  function outageBackground(width, height) {
    // Height of the curve in its middle. The sides end 70 above it and the control point lies 70
    // below, which brings the middle of the curve back to exactly this value: at a height of 1950,
    // 417.5 at the sides and 487.5 in the middle.
    const edge = height * 0.25;
    return svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="#fff"/>
       <ellipse cx="${width * 0.5}" cy="${height * 0.98}" rx="${width * 0.8}" ry="${height * 0.14}" fill="#EFE6CF" opacity=".55" filter="url(#softer)"/>
       <clipPath id="top"><path d="M0 0H${width}V${edge - 70}Q${width / 2} ${edge + 70} 0 ${edge - 70}Z"/></clipPath>
       <path d="M0 0H${width}V${edge - 58}Q${width / 2} ${edge + 82} 0 ${edge - 58}Z" fill="url(#gold)"/>
       <g clip-path="url(#top)"><rect width="${width}" height="${edge + 90}" fill="url(#panel)"/>
         <ellipse cx="${width / 2}" cy="${edge * 0.45}" rx="${width * 0.4}" ry="${edge * 0.4}" fill="${shade.glow}" opacity=".5" filter="url(#softer)"/>
         ${beam(width * 0.04, -20, width * 0.16, width * 0.56, edge * 1.3, 0.22)}${beam(width * 0.96, -20, width * 0.44, width * 0.84, edge * 1.3, 0.22)}
         ${stands(width / 2, edge * 1.35, { from: width * 0.3, step: width * 0.055, count: 11, color: metal.light, opacity: 0.42, squeeze: 0.5 })}</g>`,
      fade('panel', shade.main, shade.dark),
    );
  }

  /** Behind the menu over a casino game. */
  const gameGround = (width, height) =>
    svg(
      width,
      height,
      `<rect width="100%" height="100%" fill="url(#ground)"/>
       <ellipse cx="${width / 2}" cy="${height * 0.1}" rx="${width * 0.7}" ry="${height * 0.2}" fill="${shade.glow}" opacity=".35" filter="url(#softer)"/>`,
      fade('ground', shade.dark, '#070B0A'),
    );

  // The keys are paths inside a brand's folder, and the brand's index requires them by these
  // names, so rename both together. Ids such as `ground` and `panel` can repeat, since each
  // picture is a document of its own. In the logo, the top of the name is 136 less its scaled
  // height, which keeps its foot at the same level for names of different heights.
  return {
    'splash-port.webp': night(900, 1950),
    'splash-land.webp': night(1600, 1000),
    'BG_Light.webp': paper(900, 1950, false),
    'BG_Dark.webp': paper(900, 1950, true),
    'BackgroundMapLight.webp': map(1000, 900, false),
    'BackgroundMapDark.webp': map(1000, 900, true),
    'MapLight.webp': map(720, 540, false),
    'MapDark.webp': map(720, 540, true),
    'Notification.webp': panel(1000, 900, ''),
    'OnboardingHeader.webp': panel(1000, 440, ''),
    'RewardsGoblet.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#gold)')}</g>`),
    'SplashLaurelDark.webp': svg(640, 640, laurel(320, 310, 215, 'url(#gold)')),
    'SplashLaurelLight.webp': svg(640, 640, laurel(320, 310, 215, 'url(#bronze)')),
    'PortraitGameBackgroundGradient.webp': gameGround(720, 1560),
    'outage/outage-background.webp': outageBackground(900, 1950),
    'outage/brand-logo.webp': svg(
      840,
      220,
      letters(name, 420, 136 - name.height * size, size, 'url(#gold)') + letters(subline, 420, 172, 2.4, '#FFFFFF'),
    ),
    'outage/rg-badge.png': svg(
      240,
      240,
      `<circle cx="120" cy="120" r="112" fill="${shade.main}"/><circle cx="120" cy="120" r="101" fill="none" stroke="url(#gold)" stroke-width="5"/>${letters(age, 118, 78, 2.7, '#FFFFFF')}`,
    ),
  };
}
