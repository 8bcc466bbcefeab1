/*
 * Draws a placeholder for a market group that is loading, using the real market template with
 * three blank markets of two prices each. Its animation is switched on one frame after mounting.
 */
import type { MarketTemplateProps } from '@varantis/ui/sbk/MarketData';
import { MarketTemplate } from '@varantis/ui/sbk/MarketTemplate';
import { useEffect, useState } from 'react';

/**
 * The position keeps selection ids apart across rows: row 1 has s1 and s2, row 2 has s3 and s4,
 * row 3 has s5 and s6.
 */
const skeletonMarketTemplateProps: MarketTemplateProps = {
  skeleton: true,
  showBorder: false,
  paddingClasses: 'px-sm',
  markets: [1, 2, 3].map((row) => ({
    id: `skeleton-${row}`,
    competitor: { displayName: ' ', team: null },
    selections: [2 * row - 1, 2 * row].map((position) => ({ id: `s${position}`, odds: '' })),
  })),
};

/** True from the first animation frame after mounting. */
function useAnimationReady(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsReady(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isReady;
}

export function MarketGroupComponentSkeleton() {
  return <MarketTemplate {...skeletonMarketTemplateProps} className="px-md" animation={useAnimationReady()} />;
}
