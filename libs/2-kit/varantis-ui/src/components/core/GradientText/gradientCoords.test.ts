/*
 * Checks the end points to four decimals, also for angles outside one turn: 450 acts as 90, and
 * -90 as 270.
 */
import { gradientCoords } from './gradientCoords';

test.each([
  [180, 0.5, 0, 0.5, 1],
  [90, 0, 0.5, 1, 0.5],
  [450, 0, 0.5, 1, 0.5],
  [-90, 1, 0.5, 0, 0.5],
  [45, 0.1464, 0.8536, 0.8536, 0.1464],
])('%i degrees', (angle, x1, y1, x2, y2) => {
  const { start, end } = gradientCoords(angle);
  [
    [start.x, x1],
    [start.y, y1],
    [end.x, x2],
    [end.y, y2],
  ].forEach(([is, wanted]) => expect(is).toBeCloseTo(wanted!, 4));
});
