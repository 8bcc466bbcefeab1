// Films the pictures of the games whose tile shows a video: node sandbox/areas/casino/clips/record.mjs
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { require as requireTs } from 'tsx/cjs/api';
import { webm } from '../../video/clips/webm.mjs';

/**
 * Loads the TypeScript modules from plain JavaScript, with paths relative to this script.
 */
const { drawGame } = requireTs('../artwork.ts', import.meta.url);
const { GAMES } = requireTs('../../../world/casino/games.ts', import.meta.url);

const FORMAT = { width: 480, height: 320, framerate: 25, seconds: 6, bitrate: 120_000 };
const FILMED = ['Vozara Falls', 'Gem Cartel', 'Rocket Garden', 'Starfall Saloon'];

/** Runs in the browser: the picture breathes, and lights rise over it. The last frame leads into the first. */
async function film({ svg, width, height, framerate, seconds, bitrate }) {
  // Playwright sends the source of this function to the page, so it can use only its argument and
  // what the browser offers, nothing from this module.
  const picture = new Image();
  picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await picture.decode();
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d');
  // Gives a repeatable number from 0 up to 1 for each n, so a light keeps its column and size in
  // every frame. Adding 1 before the second remainder folds negatives back: -0.3 becomes 0.7.
  const scatter = (n) => (((Math.sin(n * 127.1) * 43758.5) % 1) + 1) % 1;
  const draw = (part) => {
    // Runs from 1 to 1.08 and back. It never drops below 1, so the picture covers the whole
    // canvas.
    const zoom = 1.04 - 0.04 * Math.cos(2 * Math.PI * part);
    pen.drawImage(picture, (width - width * zoom) / 2, (height - height * zoom) / 2, width * zoom, height * zoom);
    for (let light = 0; light < 24; light += 1) {
      // A light that passes the top starts again at the bottom. Its opacity is 0 at both ends,
      // which hides the jump.
      const rise = (part + scatter(light)) % 1;
      pen.beginPath();
      pen.arc(scatter(light + 50) * width, height * (1 - rise), 1.5 + 2.5 * scatter(light + 90), 0, 2 * Math.PI);
      pen.fillStyle = `rgba(255, 236, 170, ${0.7 * Math.sin(Math.PI * rise)})`;
      pen.fill();
    }
  };
  const frames = [];
  const encoder = new VideoEncoder({
    output(chunk) {
      const bytes = new Uint8Array(chunk.byteLength);
      chunk.copyTo(bytes);
      // Timestamps come in microseconds. The bytes become a plain array to travel back through
      // page.evaluate.
      frames.push({ atMs: chunk.timestamp / 1000, isKey: chunk.type === 'key', bytes: [...bytes] });
    },
    error: reportError,
  });
  encoder.configure({ codec: 'vp09.00.10.08', width, height, framerate, bitrate });
  for (let index = 0; index < seconds * framerate; index += 1) {
    // With 150 frames the last part is 149/150, never 1, so the loop doesn't show its first frame
    // twice.
    draw(index / (seconds * framerate));
    const frame = new VideoFrame(canvas, { timestamp: (index * 1e6) / framerate });
    encoder.encode(frame, { keyFrame: index === 0 });
    frame.close();
  }
  // Waits for chunks that are still being encoded; without it the list could lack the last frames.
  await encoder.flush();
  return frames;
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
const page = await browser.newPage();
// The encoder exists only on a secure page.
await page.route('**/*', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
// Browsers treat localhost as secure, and the route above answers in place of a server, so it has
// to be set first.
await page.goto('http://localhost/');
for (const game of GAMES.filter(({ name }) => FILMED.includes(name))) {
  // Its tile names the game below the video.
  const svg = drawGame({ ...game, name: '' }, FORMAT.width, FORMAT.height);
  // The clip is named after the game's id, which is how the clips route finds it.
  writeFileSync(
    new URL(`${game.id}.webm`, import.meta.url),
    webm(await page.evaluate(film, { svg, ...FORMAT }), FORMAT),
  );
}
await browser.close();
