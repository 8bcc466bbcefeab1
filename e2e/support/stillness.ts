import type { Page } from '@playwright/test';

interface Shift extends PerformanceEntry {
  value: number;
  hadRecentInput: boolean;
  sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[];
}

interface Unrest {
  /** The browser's own measure of what moved on the screen without a press. */
  shifted: number;
  /** Prices that stood elsewhere before. The browser doesn't count those that were drawn anew. */
  movedPrices: string[];
  /** What moved most, to find the cause. */
  causes: string[];
}

/** Call it before the page opens. The returned function tells what has moved since the first price or picture stood. */
export async function watchStillness(page: Page): Promise<() => Promise<Unrest>> {
  await page.addInitScript(() => {
    if (window !== top) return;
    const shifts: Shift[] = [];
    const places = new Map<string, number>();
    const movedPrices = new Set<string>();
    let stoodAt = Infinity;
    new PerformanceObserver((list) => shifts.push(...(list.getEntries() as Shift[]))).observe({
      type: 'layout-shift',
      buffered: true,
    });

    const look = () => {
      const seen = new Map<string, number>();
      for (const button of document.querySelectorAll<HTMLElement>('[data-testid^="MarketButton_"]')) {
        const { top: y, height } = button.getBoundingClientRect();
        // A covered page has no height.
        if (height === 0) continue;
        const id = button.dataset.testid ?? '';
        const number = (seen.get(id) ?? 0) + 1;
        seen.set(id, number);
        const name = `${id} (${number})`;
        const before = places.get(name);
        if (before !== undefined && Math.abs(before - y) > 2) movedPrices.add(`${name}: ${before} → ${y}`);
        places.set(name, y);
      }
      if (stoodAt === Infinity && (places.size > 0 || document.querySelector('[role="main"] img'))) {
        stoodAt = performance.now();
      }
      requestAnimationFrame(look);
    };
    look();

    const describe = ({ node, previousRect, currentRect }: Shift['sources'][number]) =>
      `"${(node?.textContent ?? '').slice(0, 40)}" ${previousRect.y} → ${currentRect.y}, ${previousRect.height} → ${currentRect.height} high`;
    Object.assign(globalThis, {
      __unrest: (): Unrest => {
        const counted = shifts.filter((shift) => !shift.hadRecentInput && shift.startTime > stoodAt);
        return {
          shifted: counted.reduce((sum, { value }) => sum + value, 0),
          movedPrices: [...movedPrices],
          causes: counted
            .toSorted((a, b) => b.value - a.value)
            .flatMap(({ sources }) => sources.slice(0, 2).map(describe)),
        };
      },
    });
  });
  return () => page.evaluate(() => (globalThis as unknown as { __unrest: () => Unrest }).__unrest());
}
