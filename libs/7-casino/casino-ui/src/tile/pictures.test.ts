/*
 * Pins down the addresses asked of the picture service, the fallback for animations and the
 * measures of the heart's burst.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';

import { burstOf } from './HeartIcon';
import { gameTileImageFallback, optimizeGameTileImage, toContentstackWebpDelivery } from './pictures';

// Only addresses that contain this host are rewritten.
beforeEach(() => setSettingsForTests({ pictureServiceHost: 'pictures.example' }));
afterAll(() => setSettingsForTests());

const P = 'https://pictures.example/v3/';

// In the first row 126 doubles to 252, and 126 / 0.667 doubled rounds to 378. A `.webp` is asked
// for at single size without a quality. The address without a scheme contains the host but can't
// be parsed, so it comes back unchanged.
it.each([
  [`${P}tile.png`, 126, 0.667, `${P}tile.png?width=252&height=378&quality=70`],
  [`${P}tile.webp`, 145, 1, `${P}tile.webp?width=145&height=145`],
  [`${P}tile.WEBP`, 145, 1, `${P}tile.WEBP?width=290&height=290&quality=70`],
  [`${P}promo.gif?v=1`, 358, 1.325, `${P}promo.gif?v=1&width=716&height=540&quality=70`],
  [`${P}tile.svg`, 145, 1, `${P}tile.svg`],
  ['https://elsewhere.example/tile.png', 145, 1, 'https://elsewhere.example/tile.png'],
  ['pictures.example/tile.png', 145, 1, 'pictures.example/tile.png'],
  ['', 145, 1, ''],
])('asks for %p at a width of %p and a shape of %p', (url, width, aspectRatio, asked) =>
  expect(optimizeGameTileImage(url, { width, aspectRatio })).toBe(asked),
);

it('falls back to half an animation, and asks for animations as WebP once', () => {
  const gif = gameTileImageFallback(`${P}promo.gif`, { width: 358, aspectRatio: 1.325 });
  expect(gif).toBe(`${P}promo.gif?width=358&height=270&quality=70`);
  expect(toContentstackWebpDelivery(gif)).toBe(`${gif}&auto=webp`);
  // An `auto` that is already there stays, and a PNG doesn't count as an animation.
  expect(toContentstackWebpDelivery(`${P}a.gif?auto=avif`)).toBe(`${P}a.gif?auto=avif`);
  expect(toContentstackWebpDelivery(`${P}a.png`)).toBe(`${P}a.png`);
});

it('centres the burst on a heart of any size', () => {
  // 'huge' isn't in the table and gets the measures of `md`.
  expect([burstOf(20), burstOf('lg'), burstOf('huge')]).toEqual([
    [50, -15],
    [44, -13],
    [40, -12],
  ]);
});
