// Draws the pictures of the boards' pages: node libs/7-casino/casino-leaderboards/artwork/draw.mjs
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';

/**
 * Taken from the script's own place, so it can be started from any directory.
 */
const folder = fileURLToPath(new URL('../assets/', import.meta.url));

/**
 * The viewBox equals the size, so one unit of a drawing is one pixel of the picture.
 */
const svg = (width, height, defs, drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${drawing}</svg>`;
/**
 * Spreads the colours evenly: three stand at 0, 0.5 and 1. It needs at least two, as one alone
 * would divide zero by zero. The default `end` runs from top to bottom, `x2="1" y2="0"` from left
 * to right.
 */
const fade = (id, colors, end = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${end}>${colors.map((color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`).join('')}</linearGradient>`;
/**
 * The outer stop keeps the colour and loses only its opacity, so the glow melts into what lies
 * below it.
 */
const glow = (id, color) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity=".55"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;

/** Rays from a point, all around it. */
const rays = (x, y, reach, count, opacity) =>
  Array.from({ length: count }, (_, index) => {
    const at = (turn) => `${(x + reach * Math.cos(turn)).toFixed(1)} ${(y + reach * Math.sin(turn)).toFixed(1)}`;
    const angle = (index / count) * 2 * Math.PI;
    // A ray fills half of its slice and leaves the other half open: with 24 rays a slice is 15
    // degrees and its ray 7.5.
    return `<path d="M${x} ${y}L${at(angle)}L${at(angle + Math.PI / count)}z" fill="#fff" fill-opacity="${opacity}"/>`;
  }).join('');

const stars = (width, height, count) =>
  Array.from({ length: count }, (_, index) => {
    // Reckoned from the index and not at random, so each run puts the stars in the same places. In
    // a picture of 1560 by 278, star 12 stands at 1644 % 1560 = 84 and 4812 % 278 = 86.
    const [x, y] = [(index * 137) % width, (index * index * 29 + index * 53) % height];
    return `<circle cx="${x}" cy="${y}" r="${1 + (index % 3)}" fill="#FFE9A8" fill-opacity="${0.25 + (index % 4) * 0.12}"/>`;
  }).join('');

function pillar(light, main, dark) {
  return svg(
    320,
    320,
    fade('front', [light, main, dark]) + fade('top', [light, '#ffffff', main], 'x2="1" y2="0"'),
    `<path d="M0 28h320v292H0z" fill="url(#front)"/><path d="M22 0h276l22 28H0z" fill="url(#top)"/>
     <path d="M26 54h268v266H26z" fill="#000" fill-opacity=".1"/><path d="M0 28h320v5H0z" fill="#fff" fill-opacity=".45"/>`,
  );
}

/**
 * The keys are the names of the files written, so a renamed key leaves the old picture in the
 * folder.
 */
const pictures = {
  'leaderboard-background.webp': svg(
    1560,
    278,
    fade('night', ['#131828', '#3D2A6B', '#56107F', '#3D2A6B', '#131828'], 'x2="1" y2="0"') +
      glow('left', '#5DBCC8') +
      glow('right', '#F537B6'),
    `<rect width="1560" height="278" fill="url(#night)"/>${rays(780, 300, 1000, 28, 0.035)}
     <ellipse cx="420" cy="40" rx="420" ry="170" fill="url(#left)"/><ellipse cx="1140" cy="250" rx="440" ry="170" fill="url(#right)"/>${stars(1560, 278, 60)}`,
  ),
  'pillar_gold.webp': pillar('#FFE9A8', '#E6B148', '#9C6B1E'),
  'pillar_silver.webp': pillar('#F9F8F6', '#B9BEC4', '#737A82'),
  'pillar_bronze.webp': pillar('#F0C39C', '#B87345', '#70401F'),
  'bg-takeover.webp': svg(
    900,
    900,
    fade('dusk', ['#0B3B2C', '#07291D', '#04170F']) + glow('shine', '#E3C878'),
    `<rect width="900" height="900" fill="url(#dusk)"/><ellipse cx="450" cy="300" rx="430" ry="330" fill="url(#shine)"/>`,
  ),
  'pattern-takeover.webp': svg(900, 900, '', rays(450, 330, 1000, 24, 0.07) + stars(900, 700, 46)),
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
const page = await browser.newPage();
for (const [name, drawing] of Object.entries(pictures)) {
  // The function runs inside the page and can't see this script's variables, so the drawing is
  // passed as an argument.
  const data = await page.evaluate(async (text) => {
    const image = new Image();
    // Encoded because a bare `#`, as in the colours, would end the data and begin a fragment.
    image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
    // Before decoding is done the image may have no size and nothing to draw.
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.naturalWidth;
    canvas.height = image.naturalHeight;
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.86);
  }, drawing);
  // The page returns a data URL; what follows its first comma is the picture in base64.
  writeFileSync(folder + name, Buffer.from(data.slice(data.indexOf(',') + 1), 'base64'));
}
await browser.close();
