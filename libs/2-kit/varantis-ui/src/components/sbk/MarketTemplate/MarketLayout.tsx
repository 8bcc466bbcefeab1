/*
 * Draws the header and the body of a market template from the context of the provider around it,
 * without which the context hook throws. The body is chosen by type, and for scrollable groups by
 * scrollType as well; whatever matches no case becomes a plain stack of market rows. The slider
 * and squares layouts load on demand behind a skeleton of their own type.
 */
import { View } from 'react-native';
import { MarketHeader } from '../MarketHeader';
import { MarketTemplateSkeleton } from '../MarketTemplateSkeleton';
import { useMarketTemplateContext } from './context';
import { GridLayout } from './layouts/GridLayout';
import { GroupedHorizontalLayout } from './layouts/GroupedHorizontalLayout';
import { MicroMarketLayout } from './layouts/MicroMarketLayout';
import { ScrollableColumnLayout } from './layouts/ScrollableColumnLayout';
import { MarketMapper } from './MarketMapper';
import { onDemand } from './onDemand';

/**
 * Made at module level so that the component stays the same from draw to draw; made inside
 * Markets, it would be mounted afresh each time.
 */
const SliderLayout = onDemand(
  async () => (await import('./layouts/SliderLayout')).SliderLayout,
  <MarketTemplateSkeleton type="slider" />,
);
const SquaresLayout = onDemand(
  async () => (await import('./layouts/SquaresLayout')).SquaresLayout,
  <MarketTemplateSkeleton type="squares" />,
);

/** These draw their labels themselves, or have no columns for labels to stand above. */
const WITHOUT_HEADER_LABELS: ReadonlySet<string> = new Set(['rowgrouped', 'scrollable', 'squares', 'micromarket']);

function Header() {
  const { computedMarketHeader: header, type, markets } = useMarketTemplateContext();
  if (!header) return null;
  // A rowgrouped body draws the description itself, directly above its labels, so passing it on
  // here would show it twice.
  return (
    <MarketHeader
      {...header}
      description={type === 'rowgrouped' ? undefined : header.description}
      noLabels={WITHOUT_HEADER_LABELS.has(type) || markets.length === 0}
      noBorder
    />
  );
}

function Markets() {
  const { type, scrollType, markets } = useMarketTemplateContext();
  // Leaves before the choice of layout, so an empty group mounts neither of the layouts that load
  // on demand.
  if (markets.length === 0) return null;
  if (type === 'rowgrouped') return <GroupedHorizontalLayout />;
  if (type === 'scrollable' && scrollType === 'col') return <ScrollableColumnLayout />;
  if (type === 'slider') return <SliderLayout />;
  if (type === 'squares') return <SquaresLayout />;
  if (type === 'micromarket') return <MicroMarketLayout />;
  // A scrollable group whose scrollType is not 'col' also ends here, and MarketMapper then gives
  // each market a scrolling row.
  return (
    <View className="flex-col gap-1 overflow-visible">
      {markets.map((market, index) => (
        <MarketMapper key={market.id ?? index} market={market} marketIndex={index} />
      ))}
    </View>
  );
}

/** The parts of a template's body. Each reads the template's context. */
export const MarketLayout = { Header, Markets, GridMarkets: GridLayout };
