/**
 * Draws the pictures of the brand folders: `node libs/2-kit/branded/artwork/draw.mjs`. They stand in for
 * the operator's own artwork: to use that, put files of the same names in their place.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { casinoLogos, casinoPictures } from './casinos.mjs';
import { subline } from './letters.mjs';
import { goblet, gold } from './shapes.mjs';
import { fade, sportsbookPictures, sportsbooks, svgOf } from './sportsbooks.mjs';

/**
 * The slash at the end has to stay: paths are made by plain joining, as in `folder + name`.
 */
const folder = fileURLToPath(new URL('../assets/', import.meta.url));
const svg = svgOf(gold);

const pictures = {
  ...Object.fromEntries(
    Object.entries(sportsbooks).flatMap(([brand, look]) =>
      Object.entries(sportsbookPictures(look)).map(([name, drawing]) => [`${brand}/${name}`, drawing]),
    ),
  ),
  'varantis-sportsbook/SplashGoblet.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#bronze)')}</g>`),
  'varantis-sportsbook/SplashGobletDark.webp': svg(480, 480, `<g transform="scale(2)">${goblet('url(#gold)')}</g>`),
  ...casinoPictures({ svg, fade }),
};

/** A vector logo stays text: whoever shows it chooses the colour of what is marked as fill. */
const logoOf = ([first, second]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${first.width} 62"><path fill="var(--brandLogoFill)" d="${first.path}"/><path transform="translate(${(first.width - second.width) / 2} 49)" fill="var(--brandLogoFill)" d="${second.path}"/></svg>`;
/**
 * Each brand maps to a pair of outlines, the name and its second line; the sportsbooks share one
 * second line.
 */
const logos = {
  ...Object.fromEntries(Object.entries(sportsbooks).map(([brand, { name }]) => [brand, [name, subline]])),
  ...casinoLogos,
};
for (const [brand, names] of Object.entries(logos)) {
  mkdirSync(folder + brand, { recursive: true });
  // The markup is put between single quotes in the written module, so it must stay on one line and
  // hold no single quote.
  writeFileSync(
    `${folder}${brand}/LogoSVG.ts`,
    `// Written by artwork/draw.mjs.\nexport const LogoSVG =\n  '${logoOf(names)}';\n`,
  );
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
const page = await browser.newPage();
for (const [name, drawing] of Object.entries(pictures)) {
  const type = name.endsWith('.png') ? 'image/png' : 'image/webp';
  // This function runs inside the browser's page and sees none of the script's variables; the
  // drawing and the type go in as arguments, and the image comes back as text.
  const data = await page.evaluate(
    async ({ drawing: text, type: wanted }) => {
      const image = new Image();
      // The drawing is full of "#", in colours and in references such as url(#gold), which would
      // end the data URL if it weren't encoded.
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
      // Before decoding has finished the natural size is not known, and the canvas takes its own
      // size from it.
      await image.decode();
      const canvas = document.createElement('canvas');
      canvas.width = image.naturalWidth;
      canvas.height = image.naturalHeight;
      canvas.getContext('2d').drawImage(image, 0, 0);
      return canvas.toDataURL(wanted, 0.86);
    },
    { drawing, type },
  );
  mkdirSync(dirname(folder + name), { recursive: true });
  // A data URL carries its type before the first comma; only what follows is the base64 of the
  // file.
  writeFileSync(folder + name, Buffer.from(data.slice(data.indexOf(',') + 1), 'base64'));
}
// A browser left open would keep the script from ending.
await browser.close();
