import { draw, type Sprite } from '../animation/draw';

const WIDTH = 1600;
const HEIGHT = 12;
const APART = 20;
/** In two seconds: slow enough for eyes that flashes harm. */
const FRAMES = 60;

/** Every second bulb of the strip. */
const bulbs = (first: number, opacity: Sprite['opacity']): Sprite => ({
  shapes: Array.from({ length: WIDTH / APART / 2 }, (_, index) => ({
    kind: 'circle',
    size: [7, 7],
    at: [first + index * APART * 2, HEIGHT / 2],
    color: '#FFE08A',
  })),
  opacity,
});

/** A strip of bulbs that glow by turns. */
export const JACKPOT_LIGHTS = draw(WIDTH, HEIGHT, FRAMES, [
  bulbs(APART / 2, [
    [0, [100]],
    [FRAMES / 2, [25]],
    [FRAMES, [100]],
  ]),
  bulbs(APART * 1.5, [
    [0, [25]],
    [FRAMES / 2, [100]],
    [FRAMES, [25]],
  ]),
]);
