/** Draws the app's own icons: `node libs/branded/artwork/drawAppIcons.mjs`. */
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { goblet, goldDefs, laurel, pine } from './shapes.mjs';

const root = fileURLToPath(new URL('../../../', import.meta.url));

/** The mark on its ground; Android cuts its own shape out of the outer third. */
const mark = (scale, ground) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 480"><defs>${goldDefs}</defs>
  ${ground ? `<rect width="480" height="480" fill="${pine.main}"/>` : ''}
  <g transform="translate(240 240) scale(${scale}) translate(-240 -240)">
    ${laurel(240, 232, 165, 'url(#gold)')}<g transform="translate(132 118) scale(0.9)">${goblet('url(#gold)')}</g></g></svg>`;

const files = {
  'assets/icon.png': [1024, mark(1, true)],
  'assets/adaptive-icon.png': [1024, mark(0.62, false)],
  'assets/splash-icon.png': [512, mark(1, false)],
  'public/favicon.png': [64, mark(1.1, true)],
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
for (const [name, [size, svg]] of Object.entries(files)) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(`<style>body{margin:0;background:transparent}svg{display:block;width:${size}px}</style>${svg}`);
  writeFileSync(root + name, await page.screenshot({ omitBackground: true }));
  await page.close();
}
await browser.close();

// An icon file may simply hold a PNG: six bytes of head, one entry, the picture.
const { readFileSync } = await import('node:fs');
const png = readFileSync(`${root}public/favicon.png`);
const head = Buffer.alloc(22);
head.writeUInt16LE(1, 2);
head.writeUInt16LE(1, 4);
head.writeUInt8(64, 6);
head.writeUInt8(64, 7);
head.writeUInt16LE(1, 10);
head.writeUInt16LE(32, 12);
head.writeUInt32LE(png.length, 14);
head.writeUInt32LE(22, 18);
writeFileSync(`${root}public/favicon.ico`, Buffer.concat([head, png]));
