/*
 * Checks which loaded pictures are reported and that repeats stay silent, with monitoring replaced
 * by a spy whose calls add up through the test.
 */
import { monitoring } from '@varantis/core-monitoring';

import { reportHeavyTileImage, resetHeavyTileImageReports } from './heavyPictures';

const report = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
const load = (url: string, rest = {}) =>
  reportHeavyTileImage({
    url,
    width: 2000,
    height: 501,
    mediaType: null,
    cacheType: 'none',
    isAnimated: false,
    ...rest,
  });

it('tells of each very large or moving picture once, whatever size was asked for', () => {
  load('https://pictures.example/a.png?width=1');
  load('https://pictures.example/a.png?width=2');
  load('https://pictures.example/small.png', { width: 1000, height: 1000 });
  load('https://pictures.example/moving.gif', { width: 1, height: 1, isAnimated: true });
  // 2000 × 501 is just over the limit, 1000 × 1000 lies exactly on it and isn't reported, and the
  // moving picture counts at a single pixel.
  expect(report.mock.calls.map(([{ value }]) => value)).toEqual([1_002_000, 1]);
  resetHeavyTileImageReports();
  load('https://pictures.example/a.png');
  expect(report).toHaveBeenCalledTimes(3);
});
