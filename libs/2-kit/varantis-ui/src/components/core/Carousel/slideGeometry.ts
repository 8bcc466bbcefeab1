export interface StripGeometry {
  widths: readonly number[];
  total: number;
  spacing: number;
  leftPadding: number;
  /** Width of the visible strip. */
  viewportWidth: number;
}

interface SlideSpan {
  start: number;
  end: number;
}

/** Where each slide stands. Slides that were never drawn count as wide as the known ones are on average. */
export function slideSpans({ widths, total, spacing, leftPadding }: StripGeometry): SlideSpan[] {
  const known = widths.filter((width) => width > 0);
  const average = known.length > 0 ? known.reduce((sum, width) => sum + width, 0) / known.length : 0;
  let start = leftPadding;
  return Array.from({ length: total }, (_, index) => {
    const width = widths[index] || average;
    const span = { start, end: start + width };
    start += width + spacing;
    return span;
  });
}

interface StripView {
  activeIndex: number;
  /** Slides of which at least half shows. */
  seen: number[];
}

export function viewAt(
  spans: readonly SlideSpan[],
  offset: number,
  geometry: StripGeometry,
  isEnd: boolean,
): StripView {
  const { viewportWidth, leftPadding } = geometry;
  const seen = spans.flatMap(({ start, end }, index) => {
    const shown = Math.min(end, offset + viewportWidth) - Math.max(start, offset);
    return end > start && shown >= (end - start) / 2 - 1 ? [index] : [];
  });
  // The last slides never reach the strip's start, so the end decides for them.
  if (isEnd && offset > 0) return { activeIndex: spans.length - 1, seen };
  let activeIndex = 0;
  spans.forEach(({ start }, index) => {
    const distance = (at: number) => Math.abs(at - leftPadding - offset);
    if (distance(start) < distance(spans[activeIndex]?.start ?? 0)) activeIndex = index;
  });
  return { activeIndex, seen };
}

/** How many slides fit into the strip at its start and at its end. */
export function pageCounts(
  spans: readonly SlideSpan[],
  viewportWidth: number,
): { startCount: number; endCount: number } {
  const first = spans[0];
  const last = spans[spans.length - 1];
  if (!first || !last || viewportWidth <= 0 || last.end <= first.start) return { startCount: 0, endCount: 0 };
  const startCount = Math.max(1, spans.filter((span) => span.end - first.start <= viewportWidth).length);
  const endCount = Math.max(1, spans.filter((span) => last.end - span.start <= viewportWidth).length);
  return { startCount, endCount: Math.min(endCount, Math.max(1, spans.length - startCount)) };
}

/** One page on shows the first slide that was cut off; one page back ends where this one begins. */
export function pageOffset(spans: readonly SlideSpan[], offset: number, geometry: StripGeometry, step: 1 | -1): number {
  const { viewportWidth, leftPadding } = geometry;
  const toOffset = (span?: SlideSpan) => Math.max(0, (span?.start ?? 0) - leftPadding);
  if (step === 1) {
    const cutOff = spans.find((span) => span.end > offset + viewportWidth + 1);
    const next = toOffset(cutOff);
    return next > offset + 1 ? next : toOffset(spans.find((span) => toOffset(span) > offset + 1) ?? cutOff);
  }
  const reachable = spans.find((span) => span.start >= offset - viewportWidth);
  const previous = toOffset(reachable);
  return previous < offset - 1 ? previous : toOffset([...spans].reverse().find((span) => toOffset(span) < offset - 1));
}
