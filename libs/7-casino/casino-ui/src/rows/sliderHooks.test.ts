/*
 * Drives useCarouselLoop by hand: a queue stands in for requestAnimationFrame, so a test decides
 * when a frame comes and can report slides between two of them.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useCarouselLoop } from './sliderHooks';

let due: (() => void)[] = [];
beforeEach(() => {
  due = [];
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((work) => due.push(() => work(0)));
});
afterEach(() => jest.restoreAllMocks());

/**
 * The queue is emptied before its work runs, so what a callback asks for waits for the next frame.
 */
function frames(count: number): void {
  for (let frame = 0; frame < count; frame += 1) act(() => due.splice(0).forEach((work) => work()));
}

function start(realCount: number) {
  const slideTo = jest.fn();
  const carouselRef = { current: { slideTo } };
  const { result, unmount } = renderHook(() => useCarouselLoop({ realCount, carouselRef }));
  frames(2);
  const report = (index: number) => act(() => result.current.handleItemChange(index));
  return { slideTo, result, report, unmount };
}

it('puts whoever leaves the middle copy back there, without hearing its own move', () => {
  const { slideTo, result, report } = start(4);
  expect(slideTo.mock.calls).toEqual([[4, false]]);
  report(5);
  frames(3);
  expect(slideTo).toHaveBeenCalledTimes(1);

  // With four items the middle copy is 4 to 7: 11 and 8 go back by four, 3 goes forward by four.
  for (const [reported, settled] of [
    [11, 7],
    [3, 7],
    [8, 4],
  ] as const) {
    report(reported);
    expect(result.current.activeLoopIndex).toBe(reported);
    // Dropped, because the jump is still pending. So is the report of settled + 1 below: the flag
    // falls one frame after slideTo.
    report(0);
    frames(1);
    expect(slideTo).toHaveBeenLastCalledWith(settled, false);
    report(settled + 1);
    frames(1);
    expect(result.current.activeLoopIndex).toBe(settled);
  }
});

it('leaves a single item and a carousel that is gone alone', () => {
  const single = start(1);
  single.report(0);
  frames(3);
  expect(single.result.current).toMatchObject({ shouldLoop: false, startIndex: 0, activeLoopIndex: 0 });
  expect(single.slideTo).not.toHaveBeenCalled();

  const gone = start(4);
  gone.report(8);
  // The jump for 8 is already queued. Its callback finds the hook unmounted and leaves, so the one
  // call is the first placing.
  gone.unmount();
  frames(3);
  expect(gone.slideTo).toHaveBeenCalledTimes(1);
});
