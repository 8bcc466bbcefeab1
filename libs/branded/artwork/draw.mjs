/**
 * Draws the pictures of the brand folders: `node libs/branded/artwork/draw.mjs`. They stand in for
 * the operator's own artwork: to use that, put files of the same names in their place.
 */
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { age, subline, wordmark } from './letters.mjs';
import { beam, goblet, gold, goldDefs, laurel, pine, stands } from './shapes.mjs';

/**
 * Ends in a slash, so picture names can be appended to it directly.
 */
const folder = fileURLToPath(new URL('../assets/', import.meta.url));
/**
 * Wraps a drawing in a complete SVG. The viewBox equals the pixel size, so coordinates in `body`
 * are pixels of the finished picture. Filters and gradients shared by the drawings are defined
 * here, and `defs` adds a picture's own. Each picture is a separate document, so an id such as
 * 'ground' can stand for different colours in different pictures.
 */
const svg = (width, height, body, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${goldDefs}
    <filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="26"/></filter>
    <filter id="softer" x="-80%" y="-80%" width="260%" height="260%"><feGaussianBlur stdDeviation="90"/></filter>
    <linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#DFF7EA" stop-opacity=".9"/><stop offset="1" stop-color="#DFF7EA" stop-opacity="0"/></linearGradient>
    ${defs}</defs>${body}</svg>`;

/**
 * Makes a gradient of two colours, at offsets 0 and 1. It runs from top to bottom by default; with
 * `vertical` false, x2 is 1 and y2 is 0, so it runs from left to right.
 */
const fade = (id, from, to, vertical = true) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${vertical ? 0 : 1}" y2="${vertical ? 1 : 0}">${[from, to].map((color, index) => `<stop offset="${index}" stop-color="${color}"/>`).join('')}</linearGradient>`;

/**
 * Measures are shares of the width or height, so one function serves both the upright 900 by 1950
 * splash and the wide 1600 by 1000 one.
 */
function night(width, height) {
  const cx = width / 2;
  // The middle of the lit ground, low in the picture: at a height of 1950 it lies at 1677, and the
  // stands are placed around the same point.
  const pitch = height * 0.86;
  return svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="url(#sky)"/>
     <ellipse cx="${cx}" cy="${height * 0.42}" rx="${width * 0.5}" ry="${height * 0.2}" fill="${pine.glow}" opacity=".42" filter="url(#softer)"/>
     ${beam(width * 0.06, -20, width * 0.2, width * 0.62, height * 0.74, 0.2)}
     ${beam(width * 0.94, -20, width * 0.38, width * 0.8, height * 0.74, 0.2)}
     ${stands(cx, pitch, { from: width * 0.42, step: width * 0.055, count: 12, color: gold.light, opacity: 0.34 })}
     <ellipse cx="${cx}" cy="${pitch}" rx="${width * 0.42}" ry="${width * 0.176}" fill="${pine.light}" opacity=".5" filter="url(#soft)"/>`,
    fade('sky', pine.dark, pine.deep),
  );
}

/**
 * One layout in two colourings: `dark` changes colours and opacities, never positions. The stands
 * get a y just above the top edge, -39 at a height of 1950.
 */
function paper(width, height, dark) {
  const line = dark ? gold.light : '#A98A45';
  return svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="url(#ground)"/>
     <ellipse cx="${width / 2}" cy="0" rx="${width * 0.7}" ry="${height * 0.2}" fill="${dark ? pine.light : '#BFE3D2'}" opacity="${dark ? 0.5 : 0.7}" filter="url(#softer)"/>
     ${stands(width / 2, -height * 0.02, { from: width * 0.5, step: width * 0.075, count: 11, color: line, opacity: dark ? 0.3 : 0.42, squeeze: 0.62 })}`,
    dark ? fade('ground', '#0D1A15', '#0B1210') : fade('ground', '#FBFCFB', '#F2F5F3'),
  );
}

/** An invented town by a river: blocks, streets, a park. No place that exists. */
function map(width, height, dark) {
  const land = dark ? '#13231C' : '#E9F0EB';
  const street = dark ? '#2B4338' : '#FFFFFF';
  const water = dark ? '#123A44' : '#BFDDE6';
  const park = dark ? '#17503B' : '#C4E4CF';
  const lines = [];
  // Starts below zero because the streets lean: the one at index 0 enters at the top left but has
  // moved almost a third of the width to the right at the bottom. Without the negative steps the
  // lower left corner would have no such streets. What falls outside the picture is cut off by its
  // edge.
  for (let index = -6; index < 22; index += 1) {
    const at = index * (width / 12);
    // Every fourth street is a wide one. This holds below zero too: -4 % 4 is -0, which equals 0.
    const thick = index % 4 === 0 ? 9 : 3.5;
    lines.push(`<path d="M${at} ${-height * 0.1}L${at + width * 0.32} ${height * 1.1}" stroke-width="${thick}"/>`);
    // The crossing streets rise to the right: `at` is spread over the height here, and the end
    // point lies 24% of the height above the start.
    lines.push(
      `<path d="M${-width * 0.1} ${at * 0.8 + height * 0.1}L${width * 1.1} ${at * 0.8 - height * 0.14}" stroke-width="${thick}"/>`,
    );
  }
  // Later shapes cover earlier ones, so the order is part of the picture: streets run across the
  // parks, the river covers the streets, and the golden road crosses the river.
  return svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="${land}"/>
     <path d="M${width * 0.62} ${height * 0.08}l${width * 0.2} ${-height * 0.04} ${width * 0.07} ${height * 0.24} ${-width * 0.2} ${height * 0.05}Z" fill="${park}"/>
     <path d="M${width * 0.08} ${height * 0.6}l${width * 0.17} ${-height * 0.035} ${width * 0.05} ${height * 0.17} ${-width * 0.17} ${height * 0.04}Z" fill="${park}"/>
     <g stroke="${street}" fill="none">${lines.join('')}</g>
     <path d="M${-width * 0.05} ${height * 0.3}C${width * 0.3} ${height * 0.2} ${width * 0.3} ${height * 0.72} ${width * 0.62} ${height * 0.7}S${width * 0.9} ${height * 0.95} ${width * 1.06} ${height * 0.86}" fill="none" stroke="${water}" stroke-width="${width * 0.07}"/>
     <path d="M${width * 0.2} ${height * 1.05}C${width * 0.36} ${height * 0.6} ${width * 0.5} ${height * 0.5} ${width * 0.98} ${height * 0.34}" fill="none" stroke="${dark ? gold.main : '#E0C47F'}" stroke-width="7" stroke-linecap="round" opacity="${dark ? 0.55 : 0.9}"/>`,
  );
}

/**
 * `middle` is markup in the picture's own pixel coordinates; it comes last and so lies over the
 * glow and the stands.
 */
const panel = (width, height, middle) =>
  svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="url(#panel)"/>
     <ellipse cx="${width / 2}" cy="${height * 0.45}" rx="${width * 0.36}" ry="${height * 0.32}" fill="${pine.glow}" opacity=".55" filter="url(#softer)"/>
     ${stands(width / 2, height * 1.02, { from: width * 0.3, step: width * 0.06, count: 10, color: gold.light, opacity: 0.4, squeeze: 0.6 })}${middle}`,
    fade('panel', pine.main, pine.dark),
  );

/**
 * Centres a lettering on `centre`, provided its path starts at x 0. SVG applies the scale before
 * the translation, so the offset is in picture pixels: a path 100 wide at scale 2 around 420 runs
 * from 320 to 520.
 */
const letters = ({ path, width }, centre, top, scale, fill) =>
  `<path transform="translate(${centre - (width * scale) / 2} ${top}) scale(${scale})" d="${path}" fill="${fill}"/>`;

/**
 * A white page under a curved green header with a golden rim. The gold shape is the header's shape
 * moved down by 12, so it must be drawn first: the green then covers all but a 12 pixel strip
 * along the curve.
 */
function outageBackground(width, height) {
  // Where the curve is lowest. A quadratic curve passes halfway between its ends and its control
  // point, so at a height of 1950 the green goes from 417.5 at the sides to 487.5 in the middle.
  const edge = height * 0.25;
  return svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="#fff"/>
     <ellipse cx="${width * 0.5}" cy="${height * 0.98}" rx="${width * 0.8}" ry="${height * 0.14}" fill="#EFE6CF" opacity=".55" filter="url(#softer)"/>
     <clipPath id="top"><path d="M0 0H${width}V${edge - 70}Q${width / 2} ${edge + 70} 0 ${edge - 70}Z"/></clipPath>
     <path d="M0 0H${width}V${edge - 58}Q${width / 2} ${edge + 82} 0 ${edge - 58}Z" fill="url(#gold)"/>
     <g clip-path="url(#top)"><rect width="${width}" height="${edge + 90}" fill="url(#panel)"/>
       <ellipse cx="${width / 2}" cy="${edge * 0.45}" rx="${width * 0.4}" ry="${edge * 0.4}" fill="${pine.glow}" opacity=".5" filter="url(#softer)"/>
       ${beam(width * 0.04, -20, width * 0.16, width * 0.56, edge * 1.3, 0.22)}${beam(width * 0.96, -20, width * 0.44, width * 0.84, edge * 1.3, 0.22)}
       ${stands(width / 2, edge * 1.35, { from: width * 0.3, step: width * 0.055, count: 11, color: gold.light, opacity: 0.42, squeeze: 0.5 })}</g>`,
    fade('panel', pine.main, pine.dark),
  );
}

/** Behind the menu over a casino game. */
const gameGround = (width, height) =>
  svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="url(#ground)"/>
     <ellipse cx="${width / 2}" cy="${height * 0.1}" rx="${width * 0.7}" ry="${height * 0.2}" fill="${pine.glow}" opacity=".35" filter="url(#softer)"/>`,
    fade('ground', pine.dark, '#070B0A'),
  );

/**
 * Maps each file, relative to the assets folder, to its finished SVG text. The extension decides
 * the format when the picture is encoded. The subfolders must already exist, since writing a file
 * does not create them.
 */
const pictures = {
  'varantis-mississippi/splash-port.webp': night(900, 1950),
  'varantis-mississippi/splash-land.webp': night(1600, 1000),
  'varantis-mississippi/BG_Light.webp': paper(900, 1950, false),
  'varantis-mississippi/BG_Dark.webp': paper(900, 1950, true),
  'varantis-mississippi/BackgroundMapLight.webp': map(1000, 900, false),
  'varantis-mississippi/BackgroundMapDark.webp': map(1000, 900, true),
  'varantis-mississippi/MapLight.webp': map(720, 540, false),
  'varantis-mississippi/MapDark.webp': map(720, 540, true),
  'varantis-mississippi/Notification.webp': panel(1000, 900, ''),
  'varantis-mississippi/OnboardingHeader.webp': panel(1000, 440, ''),
  'varantis-mississippi/RewardsGoblet.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#gold)')}</g>`),
  'varantis-mississippi/SplashLaurelDark.webp': svg(640, 640, laurel(320, 310, 215, 'url(#gold)')),
  'varantis-mississippi/SplashLaurelLight.webp': svg(640, 640, laurel(320, 310, 215, 'url(#bronze)')),
  'varantis-mississippi/PortraitGameBackgroundGradient.webp': gameGround(720, 1560),
  'varantis-mississippi/outage/outage-background.webp': outageBackground(900, 1950),
  'varantis-mississippi/outage/brand-logo.webp': svg(
    840,
    220,
    letters(wordmark, 420, 20, 2.9, 'url(#gold)') + letters(subline, 420, 172, 2.4, '#FFFFFF'),
  ),
  'varantis-mississippi/outage/rg-badge.png': svg(
    240,
    240,
    `<circle cx="120" cy="120" r="112" fill="${pine.main}"/><circle cx="120" cy="120" r="101" fill="none" stroke="url(#gold)" stroke-width="5"/>${letters(age, 118, 78, 2.7, '#FFFFFF')}`,
  ),
  'varantis-sportsbook/SplashGoblet.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#bronze)')}</g>`),
  'varantis-sportsbook/SplashGobletDark.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#gold)')}</g>`),
};

/** A vector logo stays text: whoever shows it chooses the colour of what is marked as fill. */
const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${wordmark.width} 62"><path fill="var(--brandLogoFill)" d="${wordmark.path}"/><path transform="translate(${(wordmark.width - subline.width) / 2} 49)" fill="var(--brandLogoFill)" d="${subline.path}"/></svg>`;
// The logo skips the browser and is written as a module holding the SVG in single quotes. The
// markup therefore uses double quotes throughout; a single quote in it would end the string early.
writeFileSync(
  `${folder}varantis-mississippi/LogoSVG.ts`,
  `// Written by artwork/draw.mjs.\nexport const LogoSVG =\n  '${logo}';\n`,
);

/**
 * Uses an installed browser: `CHROMIUM_PATH` names one, otherwise the usual Linux path is tried.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
/**
 * One page serves as the encoder for all pictures, which are handled one after another.
 */
const page = await browser.newPage();
for (const [name, drawing] of Object.entries(pictures)) {
  const type = name.endsWith('.png') ? 'image/png' : 'image/webp';
  // The callback runs inside the browser and cannot see this script's variables, so the drawing
  // and the type are passed as its argument. Only the resulting data URL comes back.
  const data = await page.evaluate(
    async ({ drawing: text, type: wanted }) => {
      const image = new Image();
      // The encoding is needed because the drawings contain `#` in colours and references, which
      // would otherwise start a fragment and cut the data URL short.
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
      // Waits until the picture can be painted; before that its natural size and content are not
      // ready for the canvas.
      await image.decode();
      const canvas = document.createElement('canvas');
      // The natural size comes from the width and height set in `svg`, so a 900 by 1950 drawing
      // gives a file of that size.
      canvas.width = image.naturalWidth;
      canvas.height = image.naturalHeight;
      canvas.getContext('2d').drawImage(image, 0, 0);
      // The quality of 0.86 applies to WebP; PNG is lossless and ignores it.
      return canvas.toDataURL(wanted, 0.86);
    },
    { drawing, type },
  );
  // Everything up to the first comma is the data URL's header; the rest is the base64 of the file.
  // An existing file of that name is overwritten.
  writeFileSync(folder + name, Buffer.from(data.slice(data.indexOf(',') + 1), 'base64'));
}
// Ends the browser process that was launched for the encoding.
await browser.close();
