// Draws the sandbox's looping broadcasts and writes them beside this file: node sandbox/areas/video/clips/record.mjs
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { webm } from './webm.mjs';

/**
 * Goes to both the drawing and the file writer, so length and picture size agree. 8 seconds at 25
 * frames make 200 frames, 40 ms apart.
 */
const FORMAT = { width: 640, height: 360, framerate: 25, seconds: 8, bitrate: 105_000 };

/** Runs in the browser. Everything moves on closed paths, so the last frame leads into the first. */
async function film({ sport, width, height, framerate, seconds, bitrate }) {
  // `page.evaluate` sends this function as source text, so it can use only what it declares, what
  // its argument brings and what the browser offers.
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d');
  const TURN = 2 * Math.PI;
  const { ground, stripe, apron, players, ball, size } = {
    football: { ground: '#2f8f46', stripe: '#2a833f', apron: '#226b35', players: 16, ball: '#fff', size: 0.8 },
    americanfootball: {
      ground: '#2d7d3e',
      stripe: '#277237',
      apron: '#1f5c2d',
      players: 16,
      ball: '#7a3d1a',
      size: 0.85,
    },
    basketball: { ground: '#d9a566', stripe: '#d39d5c', apron: '#1d3461', players: 10, ball: '#ec6a1c', size: 1.35 },
    tennis: { ground: '#2f66b0', stripe: '#2f66b0', apron: '#3c8a62', players: 2, ball: '#e4f53c', size: 1.5 },
  }[sport];

  // The pitch runs from -1 to 1 along its length and from 0 (far) to 1 (near) across it.
  const scaleAt = (y) => 1 / (1.55 - 0.55 * y);
  // Turns pitch coordinates into pixels. The near edge (y = 1, scale 1) runs from x 10 to 630 at
  // height 328; the far edge (y = 0, scale about 0.645) from 120 to 520 at height 128.
  const at = (x, y) => [width / 2 + x * 310 * scaleAt(y), 128 + 200 * y * scaleAt(y)];
  // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is needed.
  const trace = (points) => {
    pen.beginPath();
    for (const [x, y] of points) pen.lineTo(...at(x, y));
  };
  const corners = (x1, y1, x2, y2) => [
    [x1, y1],
    [x2, y1],
    [x2, y2],
    [x1, y2],
    [x1, y1],
  ];
  // `from` and `turns` are parts of a full turn, so -0.25 and 0.5 give a half circle. The 41
  // points span 40 steps, which makes a full ring end where it began.
  const ring = (x, y, rx, ry, from = 0, turns = 1) =>
    Array.from({ length: 41 }, (_, step) => TURN * (from + (turns * step) / 40)).map((a) => [
      x + rx * Math.cos(a),
      y + ry * Math.sin(a),
    ]);
  const area = (colour, points) => {
    trace(points);
    pen.fillStyle = colour;
    pen.fill();
  };
  const line = (points) => {
    trace(points);
    Object.assign(pen, { strokeStyle: '#ffffffd0', lineWidth: 1.5 });
    pen.stroke();
  };
  // Takes points in pixels, as `at` and `above` return them, while `area` and `line` take pitch
  // coordinates.
  const stroke = (colour, lineWidth, ...points) => {
    pen.beginPath();
    for (const point of points) pen.lineTo(...point);
    Object.assign(pen, { strokeStyle: colour, lineWidth, lineCap: 'round', lineJoin: 'round' });
    pen.stroke();
  };
  const blob = (colour, x, y, rx, ry = rx) => {
    pen.beginPath();
    pen.ellipse(x, y, rx, ry, 0, 0, TURN);
    pen.fillStyle = colour;
    pen.fill();
  };
  // `rise` is in pixels and does not shrink with distance.
  const above = (x, y, rise) => [at(x, y)[0], at(x, y)[1] - rise];
  // A repeatable number from 0 up to 1 for each `n`, so a seat keeps its colour from frame to
  // frame. Adding 1 before the second remainder lifts negative sines into the range.
  const scatter = (n) => (((Math.sin(n * 127.1) * 43758.5) % 1) + 1) % 1;

  function stadium() {
    pen.fillStyle = '#0d1420';
    pen.fillRect(0, 0, width, height);
    // Eight rows of 66 seats; odd rows shift 5 pixels left, and opacity grows from 0.2 at the top
    // to 0.62.
    for (let seat = 0; seat < 8 * 66; seat += 1) {
      const row = Math.floor(seat / 66);
      pen.globalAlpha = 0.2 + row * 0.06;
      const colour = ['#c9d3e0', '#d6453d', '#4a6fa5', '#e0b98f', '#56627a'][Math.floor(scatter(seat) * 5)];
      blob(colour, (seat % 66) * 10 - (row % 2) * 5, 6 + row * 11, 3.4, 4.2);
    }
    // Opacity must return to 1 here, or the rest of the picture would keep the last row's. The
    // font and alignment set here also serve the yard numbers.
    Object.assign(pen, { globalAlpha: 1, fillStyle: '#0b3b2c', font: 'bold 11px sans-serif', textAlign: 'center' });
    pen.fillRect(0, 92, width, 20);
    pen.fillStyle = '#7be3b4';
    for (let x = 64; x < width; x += 128) pen.fillText('V A R A N T I S', x, 106);
    pen.fillStyle = apron;
    pen.fillRect(0, 112, width, height);
    // Twelve bands, each a sixth wide, cover the length from -1 to 1 in alternating colours.
    for (let band = 0; band < 12; band += 1)
      area(band % 2 ? stripe : ground, corners(band / 6 - 1, 0, (band + 1) / 6 - 1, 1));
    for (const side of [-1, 1]) markings(side);
    line(corners(-1, 0, 1, 1));
  }

  // Draws one half of the pitch; `side` is -1 or 1 and mirrors the x values.
  function markings(side) {
    if (sport === 'tennis') {
      line(corners(0, 0.125, side, 0.875));
      line(corners(0, 0.125, side * 0.54, 0.5));
      line(corners(0, 0.5, side * 0.54, 0.875));
      stroke('#10182899', 3, at(0, -0.04), above(0, 1.04, 10));
      stroke('#fff', 2.5, at(0, -0.04), above(0, -0.04, 18), above(0, 1.04, 28), at(0, 1.04));
      return;
    }
    if (sport === 'americanfootball') {
      // The end zone takes the outer sixth. The yard lines inside it are numbered from "5 0" at
      // the middle to "1 0", and the goal line at `yard` 5 has no number.
      area(side < 0 ? '#9c2a26' : '#1d3461', corners(side * (5 / 6), 0, side, 1));
      for (let yard = 0; yard <= 5; yard += 1) {
        line([
          [(side * yard) / 6, 0],
          [(side * yard) / 6, 1],
        ]);
        pen.fillStyle = '#ffffffc0';
        if (yard < 5) pen.fillText(`${5 - yard} 0`, ...at((side * yard) / 6, 0.92));
      }
      stroke('#f5d33c', 2, above(side, 0.42, 62), above(side, 0.42, 22), above(side, 0.58, 22), above(side, 0.58, 66));
      stroke('#f5d33c', 2, at(side, 0.5), above(side, 0.5, 22));
      return;
    }
    line([
      [0, 0],
      [0, 1],
    ]);
    line(ring(0, 0.5, 0.15, 0.14));
    if (sport === 'basketball') {
      area('#1d3461', corners(side * 0.62, 0.35, side, 0.65));
      line(corners(side * 0.62, 0.35, side, 0.65));
      // The negative radius turns the half circle inward from the end line on both sides.
      line(ring(side, 0.5, -side * 0.6, 0.44, -0.25, 0.5));
      stroke('#222b38', 4, at(side * 1.06, 0.5), above(side * 1.06, 0.5, 58), above(side * 0.96, 0.5, 66));
      stroke('#fff', 4, above(side * 0.96, 0.5, 56), above(side * 0.96, 0.5, 80));
      stroke('#ec6a1c', 2.5, above(side * 0.96, 0.5, 60), above(side * 0.9, 0.5, 60));
      return;
    }
    line(corners(side * 0.7, 0.22, side, 0.78));
    line(corners(side * 0.9, 0.37, side, 0.63));
    stroke('#fff', 2.5, at(side, 0.42), above(side, 0.42, 24), above(side, 0.58, 26), at(side, 0.58));
  }

  // Gives a player's pitch position at `t`, the part of the loop from 0 to 1. The sines make whole
  // turns, so 0 and 1 give the same place; a broken number of turns would make the loop jump.
  function placeOf(player, t) {
    const phase = TURN * scatter(player + 9);
    if (sport === 'tennis')
      return [(player ? 1 : -1) * (0.9 + 0.05 * Math.sin(TURN * 2 * t)), 0.5 + 0.3 * Math.sin(TURN * t + phase)];
    // Players stand evenly along the length and share one sway, with a smaller one of their own.
    // Steps of 0.382 spread them across the width, and y stays between 0.08 and 0.92.
    const x = 1.1 * ((player + 0.5) / players - 0.5) + 0.2 * Math.sin(TURN * t) + 0.1 * Math.sin(TURN * t + phase);
    return [x, 0.16 + 0.68 * ((player * 0.382) % 1) + 0.08 * Math.cos(TURN * t + phase)];
  }

  function athlete(player, t) {
    const place = placeOf(player, t);
    const [x, y] = at(...place);
    const unit = size * scaleAt(place[1]);
    // Twelve whole strides per loop, so the legs also close; adding `player` puts the runners out
    // of step.
    const swing = 5 * unit * Math.sin(TURN * 12 * t + player);
    const [shirt, shorts] = player % 2 ? ['#f4f6f8', '#1d3461'] : ['#d6352d', '#f4f6f8'];
    const skin = ['#e8b98f', '#8a5a3a', '#c48a5c'][player % 3];
    // `rise` counts body units up from the feet and scales with distance; `across` is already in
    // pixels.
    const up = (rise, across = 0) => [x + across, y - rise * unit];
    blob('#00000038', x, y + 1, 9 * unit, 2.6 * unit);
    stroke(skin, 3 * unit, up(0, swing), up(15), up(0, -swing));
    stroke(skin, 2.4 * unit, up(17, 1.3 * swing), up(28), up(17, -1.3 * swing));
    stroke(shorts, 7 * unit, up(14), up(17));
    stroke(shirt, 8 * unit, up(20), up(27));
    blob(sport === 'americanfootball' ? shirt : skin, ...up(35), 3.8 * unit);
  }

  function play(t) {
    stadium();
    const order = Array.from({ length: players }, (_, player) => player);
    // Draws the farthest players first, so that nearer ones cover them.
    for (const player of order.sort((a, b) => placeOf(a, t)[1] - placeOf(b, t)[1])) athlete(player, t);
    // Indexes of the players who hold the ball in turn. Outside tennis they are all even, so the
    // ball stays with the red shirts.
    const passes = sport === 'tennis' ? [0, 1, 0, 1, 0, 1] : [2, 6, 8, 4];
    // With four passes, `t` = 0.3 gives 1.2: pass 1, a fifth of the way from player 6 to player 8.
    const pass = Math.floor(t * passes.length);
    const flight = t * passes.length - pass;
    // The ball leaves where the passer stood at the start of the pass and lands where the receiver
    // will be at its end. The last pass goes back to the first player, which closes the loop.
    const from = placeOf(passes[pass], pass / passes.length);
    const to = placeOf(passes[(pass + 1) % passes.length], (pass + 1) / passes.length);
    const [x, y] = at(...from.map((value, axis) => value + (to[axis] - value) * flight));
    blob('#00000050', x, y, 4, 1.6);
    blob(
      ball,
      x,
      y - (sport === 'football' ? 3 : 24) - 34 * Math.sin(Math.PI * flight),
      sport === 'basketball' ? 4.6 : 3.4,
    );
  }

  const frames = [];
  const encoder = new VideoEncoder({
    output(chunk) {
      const bytes = new Uint8Array(chunk.byteLength);
      chunk.copyTo(bytes);
      // Chunk times are in microseconds and the file writer wants milliseconds. The bytes become a
      // plain array because the result is serialised on its way to Node.
      frames.push({ atMs: chunk.timestamp / 1000, isKey: chunk.type === 'key', bytes: [...bytes] });
    },
    error: reportError,
  });
  // The codec is VP9, which the file writer names in the track; change both together.
  encoder.configure({ codec: 'vp09.00.10.08', width, height, framerate, bitrate });
  const count = seconds * framerate;
  for (let index = 0; index < count; index += 1) {
    // `t` stops at 199/200, since a frame at 1 would repeat the first.
    play(index / count);
    const frame = new VideoFrame(canvas, { timestamp: (index * 1e6) / framerate });
    encoder.encode(frame, { keyFrame: index === 0 });
    // Frees the frame's memory now; the encoder keeps what it needs.
    frame.close();
  }
  // Output arrives asynchronously, so returning before the flush could lose the last frames.
  await encoder.flush();
  return frames;
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
const page = await browser.newPage();
// The encoder exists only on a secure page.
await page.route('**/*', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
// Browsers treat localhost as secure even over plain HTTP. The route above answers the request, so
// no server has to run, but it must be set before this call.
await page.goto('http://localhost/');
for (const sport of ['americanfootball', 'basketball', 'football', 'tennis']) {
  writeFileSync(
    new URL(`${sport}.webm`, import.meta.url),
    webm(await page.evaluate(film, { sport, ...FORMAT }), FORMAT),
  );
}
await browser.close();
