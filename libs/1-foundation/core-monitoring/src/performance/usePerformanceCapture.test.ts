/*
 * Checks that the memory of a screen is captured when its content becomes ready, and no more than
 * once per mount.
 */
import { renderHook } from '@testing-library/react-native';
import { monitoring } from '../facade/monitoring';
import { Perf } from './perf';
import { standByPerf } from './standByPerf';
import { usePerformanceCapture } from './usePerformanceCapture';

it('looks at the memory once for each mounted screen, when its content is there', () => {
  const capture = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  // A swap of 5 MB is a usable value, so its absence below shows the screen's set of metrics at
  // work, not the filter for -1.
  jest.spyOn(Perf, 'getMemoryUsage').mockReturnValue({ ...standByPerf.getMemoryUsage(), rssMB: 300, swapMB: 5 });
  const { rerender } = renderHook(({ ready }: { ready: boolean }) => usePerformanceCapture('live', ready), {
    initialProps: { ready: false },
  });
  expect(capture).not.toHaveBeenCalled();
  // Going back to false and then true runs the effect again, so only the remembered mark prevents
  // a second capture.
  for (const ready of [true, false, true]) rerender({ ready });
  const rss = capture.mock.calls.filter(([{ metric }]) => metric === 'memory.rss_mb');
  expect(rss).toEqual([[expect.objectContaining({ screen: 'live', value: 300 })]]);
  expect(capture.mock.calls.map(([{ metric }]) => metric)).not.toContain('memory.swap_mb');
});
