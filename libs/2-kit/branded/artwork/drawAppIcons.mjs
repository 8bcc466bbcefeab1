/** Draws the icons of every edition into a folder of its own: `node libs/2-kit/branded/artwork/drawAppIcons.mjs`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { require as requireTypeScript } from 'tsx/cjs/api';
import { appMarks } from './appMarks.mjs';
import { copper, gold, metalDefs } from './shapes.mjs';

/**
 * TypeScript sources cannot be imported by plain node, so tsx compiles them on the way in. The
 * second argument makes the relative path start from this module.
 */
const { editions } = requireTypeScript(
  '../../../1-foundation/core-buildtime-config/src/edition/editions.ts',
  import.meta.url,
);
const { palettes } = requireTypeScript('../../varantis-ui/src/theme/tables/palettes.ts', import.meta.url);
const assets = fileURLToPath(new URL('../../../../assets/', import.meta.url));

/**
 * CHROMIUM_PATH overrides the system browser only when it is set.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
for (const [edition, { brandCode, vuiForceDarkTheme }] of Object.entries(editions)) {
  // Scaling happens around the centre (240, 240). At 0.62 a full 480 square shrinks to about 298
  // units and runs from 91 to 389 on both axes. Without a ground the rest stays transparent.
  const draw = (scale, ground) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 480">
    <defs>${metalDefs(brandCode === 'bq' ? copper : gold)}</defs>
    ${ground ? `<rect width="480" height="480" fill="${palettes[vuiForceDarkTheme].ground}"/>` : ''}
    <g transform="translate(240 240) scale(${scale}) translate(-240 -240)">${appMarks[edition]}</g></svg>`;
  const files = {
    icon: [1024, draw(1, true)],
    // Android cuts its own shape out of the outer third.
    'adaptive-icon': [1024, draw(0.62, false)],
    'splash-icon': [512, draw(1, false)],
    favicon: [64, draw(1.1, true)],
  };
  mkdirSync(assets + edition, { recursive: true });
  for (const [name, [size, svg]] of Object.entries(files)) {
    // The screenshot covers the viewport, so the viewport's size is the size of the PNG in pixels.
    const page = await browser.newPage({ viewport: { width: size, height: size } });
    await page.setContent(
      `<style>body{margin:0;background:transparent}svg{display:block;width:${size}px}</style>${svg}`,
    );
    // Without omitBackground the browser would put white behind the icons that have no ground.
    writeFileSync(`${assets}${edition}/${name}.png`, await page.screenshot({ omitBackground: true }));
    await page.close();
  }
}
await browser.close();
