/*
 * Chooses the template component for a market group and puts the group's context around it. With
 * the internal skeleton enabled, the first draw shows only the skeleton, and the next animation
 * frame brings in the real content.
 */
import { type ComponentType, memo, useEffect, useState } from 'react';
import type { MarketTemplateProps, MarketTemplateType } from '../MarketData';
import { MarketTemplateSkeleton } from '../MarketTemplateSkeleton';
import { MarketTemplateProvider, useMarketTemplate } from './context';
import { MicroMarket, NColGrouped, Scrollable, SixPack, SliderMarket, Squares } from './templates';

const registry: Record<MarketTemplateType, ComponentType> = {
  sixpack: SixPack,
  standard: NColGrouped,
  markettabs: NColGrouped,
  selectiontabs: NColGrouped,
  combined: NColGrouped,
  stacked: NColGrouped,
  rowgrouped: NColGrouped,
  slider: SliderMarket,
  squares: Squares,
  scrollable: Scrollable,
  micromarket: MicroMarket,
};

/**
 * Kept apart from MarketTemplate so that the context is not built, nor its state made, until the
 * skeleton frame is over.
 */
const ReadyTemplate = memo(function ReadyTemplate(props: MarketTemplateProps) {
  const { contextValue } = useMarketTemplate(props);
  // Looks up the type from the prepared context, since the one in the props may be absent.
  const Template = registry[contextValue.type];
  return (
    <MarketTemplateProvider value={contextValue}>
      <Template />
    </MarketTemplateProvider>
  );
});

/** Draws one market group. What the player opens, filters and unfolds lasts until its key changes. */
export const MarketTemplate = memo(function MarketTemplate(props: MarketTemplateProps) {
  // Read at mount only: switching enableInternalSkeleton on later does not bring the skeleton
  // back.
  const [isReady, setIsReady] = useState(!props.enableInternalSkeleton);
  useEffect(() => {
    if (isReady) return undefined;
    const frame = requestAnimationFrame(() => setIsReady(true));
    // Without this, a template removed within its first frame would still have its state set
    // afterwards.
    return () => cancelAnimationFrame(frame);
  }, [isReady]);
  return isReady ? <ReadyTemplate {...props} /> : <MarketTemplateSkeleton type={props.type} />;
});
