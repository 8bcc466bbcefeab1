/*
 * Tests the carousel on three levels: rendered as a whole, its lazy strip, button and pagination
 * each alone, and the geometry functions with plain numbers. The test renderer lays nothing out,
 * so sizes and scroll positions are sent as events. Where a part is rendered alone, observables or
 * a mocked scroll object supply the state it reads.
 */
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { Carousel } from './Carousel';
import { CarouselPrevButton } from './CarouselControls';
import { CarouselLazy } from './CarouselLazy';
import { CarouselPagination } from './CarouselPagination';
import { pageCounts, pageOffset, slideSpans, viewAt } from './slideGeometry';
import type { NativeScroll } from './types';

const slides = (count: number) => Array.from({ length: count }, (_, index) => <Text key={index}>{`s${index}`}</Text>);

test('slides are spaced and named', () => {
  render(<Carousel itemSpacing={8}>{slides(3)}</Carousel>);
  const margins = [1, 2, 3].map((n) => screen.getByLabelText(`Slide ${n} of 3`).props.style[0].marginRight);
  // The last slide has no margin, so the strip ends with the slide and not with a gap.
  expect(margins).toEqual([8, 8, 0]);
  expect(screen.getByLabelText('Carousel slides')).toBeTruthy();
});

test('a slide is reported when it comes into view', () => {
  const seen = jest.fn();
  render(<Carousel handleItemImpression={(_slide, index) => seen(index)}>{slides(4)}</Carousel>);
  const layout = (width: number) => ({ nativeEvent: { layout: { width, height: 10, x: 0, y: 0 } } });
  const strip = screen.getByLabelText('Carousel slides');
  for (const n of [1, 2, 3, 4]) fireEvent(screen.getByLabelText(`Slide ${n} of 4`), 'layout', layout(100));
  // The width of 200 is that of the visible area, so it is sent to an element above the strip. Two
  // slides of 100 fit in it.
  fireEvent(strip.parent?.parent ?? strip, 'layout', layout(200));
  act(() => void jest.advanceTimersByTime(10));
  // Impressions are reported by index from 0, and slides 3 and 4 stay unreported while out of
  // view.
  expect(seen.mock.calls.flat()).toEqual([0, 1]);
});

test('scrolling reports offset and direction', () => {
  const calcIndexAndUpdate = jest.fn();
  // One mock serves as both widths, as the test looks at neither.
  const width = { set: jest.fn() };
  const nativeScroll = {
    calcIndexAndUpdate,
    contentWidth: width,
    layoutWidth: width,
    handleItemLayout: jest.fn(),
  } as unknown as NativeScroll;
  render(<CarouselLazy childArray={slides(9)} totalItems={9} nativeScroll={nativeScroll} itemsDescription="Game" />);
  // Only three of the nine slides are rendered before any scrolling.
  expect(screen.getAllByLabelText(/^Slide/)).toHaveLength(3);
  const strip = screen.getByLabelText('Game slides');
  for (const x of [0, 40, 40, 10]) {
    const size = { width: 100, height: 10 };
    fireEvent.scroll(strip, {
      nativeEvent: { contentOffset: { x, y: 0 }, contentSize: size, layoutMeasurement: size },
    });
  }
  // The direction comes from comparing with the offset before: 0 to 40 is right, 40 to 40 is none,
  // 40 to 10 is left. The first event, at 0, has none either.
  expect(calcIndexAndUpdate.mock.calls).toEqual([
    [0, undefined],
    [40, 'right'],
    [40, undefined],
    [10, 'left'],
  ]);
});

test('a control at the edge is disabled, or gone', () => {
  const $isBeginning = observable(true);
  const { rerender } = render(<CarouselPrevButton $isBeginning={$isBeginning} />);
  expect(screen.getByLabelText('Previous Item')).toBeDisabled();
  // The edge is the same as before; `hideAtEdge` alone turns the disabled button into no button.
  rerender(<CarouselPrevButton $isBeginning={$isBeginning} hideAtEdge />);
  expect(screen.queryByLabelText('Previous Item')).toBeNull();
});

test('pages of the pagination', () => {
  const onDotPress = jest.fn();
  const props = { visible: true, totalItems: 10, $activeIndex: observable(1), onDotPress };
  const { rerender } = render(
    <CarouselPagination {...props} mode="page" $startCount={observable(3)} $endCount={observable(2)} />,
  );
  // Ten slides with 3 on the first page and 2 on the last leave 5 between them, each with its own
  // tab: seven in all.
  expect(screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel)).toEqual([
    'Go to slides 1-3',
    'Go to slide 4',
    'Go to slide 5',
    'Go to slide 6',
    'Go to slide 7',
    'Go to slide 8',
    'Go to slides 9-10',
  ]);
  // Active index 1 is the second slide, which lies within the first page.
  expect(screen.getByLabelText('Go to slides 1-3')).toBeSelected();
  fireEvent.press(screen.getByLabelText('Go to slides 9-10'));
  // The last page leads to index 9, the last slide, and not to 8, where the page begins.
  expect(onDotPress).toHaveBeenCalledWith(9);
  // A start count of 0 draws no tabs, whereas leaving both counts out, as in the next step, gives
  // one per slide.
  rerender(<CarouselPagination {...props} mode="page" $startCount={observable(0)} $endCount={observable(2)} />);
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
  rerender(<CarouselPagination {...props} mode="page" />);
  expect(screen.getAllByRole('tab')).toHaveLength(10);
  // A single slide leaves nothing to choose between.
  rerender(<CarouselPagination {...props} totalItems={1} />);
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
});

test('pages of a strip with space for two and a half slides', () => {
  // Only three of the six slides have a width. The expected numbers fit six slides of 100, a strip
  // of 600 that can scroll to 350.
  const geometry = { widths: [100, 100, 100], total: 6, spacing: 0, leftPadding: 0, viewportWidth: 250 };
  const spans = slideSpans(geometry);
  // Only whole slides count: two fit into 250, and the half one is left for the next page.
  expect(pageCounts(spans, 250)).toEqual({ startCount: 2, endCount: 2 });
  // The view runs from 200 to 450, so slide 4, from 400 to 500, counts as seen with half its
  // width.
  expect(viewAt(spans, 200, geometry, false)).toEqual({ activeIndex: 2, seen: [2, 3, 4] });
  // At the far end the last slide is active, although the view begins in the middle of slide 3.
  expect(viewAt(spans, 350, geometry, true).activeIndex).toBe(5);
  // A page forward goes to 200 and not 250, so the slide that was cut off comes first and whole; a
  // page back returns to 0.
  expect([pageOffset(spans, 0, geometry, 1), pageOffset(spans, 200, geometry, -1)]).toEqual([200, 0]);
});
