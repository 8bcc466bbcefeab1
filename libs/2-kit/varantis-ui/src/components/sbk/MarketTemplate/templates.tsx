/*
 * Sets up the card for each kind of market: which parts MTWrapper shows around the body, and what
 * the body is. The cards take no props; what they need is read from the template context. Most
 * share one body of header and markets, which the grouped card swaps for a grid and the micro card
 * for a skeleton.
 */
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import { MarketHeader } from '../MarketHeader';
import { MicroMarketSkeleton } from '../MarketTemplateSkeleton';
import { useMarketTemplateContext } from './context';
import { MarketLayout } from './MarketLayout';
import { EventFooter, MTWrapper } from './MTWrapper';

/**
 * One element serves all cards. It carries no props, so nothing specific to a card can be passed
 * through it.
 */
const headerAndMarkets = (
  <>
    <MarketLayout.Header />
    <MarketLayout.Markets />
  </>
);

export function SixPack() {
  const { eventDetails } = useMarketTemplateContext();
  return (
    <MTWrapper cardBodyClasses="pt-xs pb-sm" footer={eventDetails && <EventFooter />}>
      {headerAndMarkets}
    </MTWrapper>
  );
}

export function NColGrouped() {
  const { supportsGridView, $state, computedMarketHeader } = useMarketTemplateContext();
  // Any mode but 'list' counts as grid, an unset one too, provided the group supports it.
  const isGrid = useValue($state.selectionMode) !== 'list' && supportsGridView;
  // The grid body leaves out MarketLayout.Header, so the description is drawn separately above it.
  const description = computedMarketHeader?.description;
  return (
    <MTWrapper showFilters showEventDetails showViewToggle={supportsGridView} showFooter cardBodyClasses="pb-sm">
      {isGrid && description ? (
        <View className="pb-xs">
          <MarketHeader description={description} noBorder />
        </View>
      ) : null}
      {isGrid ? <MarketLayout.GridMarkets /> : headerAndMarkets}
    </MTWrapper>
  );
}

export function SliderMarket() {
  return (
    <MTWrapper showFilters showEventDetails showFooter animationSpeed={0}>
      {headerAndMarkets}
    </MTWrapper>
  );
}

export function Squares() {
  return <MTWrapper showEventDetails>{headerAndMarkets}</MTWrapper>;
}

export function Scrollable() {
  return (
    <MTWrapper showFilters showEventDetails showFooter cardBodyClasses="pb-sm">
      {headerAndMarkets}
    </MTWrapper>
  );
}

export function MicroMarket() {
  const { markets, animation, skeleton } = useMarketTemplateContext();
  // The first market decides the look of the whole card; an empty group falls back to 'standard'.
  const { variant = 'standard', cardBodyClasses } = markets[0] ?? {};
  // These apply only if the market brings no class string of its own; even an empty string
  // replaces them.
  const variantClasses =
    variant === 'condensed' ? 'mb-sm rounded-[8px] border border-fg-minimal overflow-hidden' : undefined;
  return (
    <MTWrapper
      cardBodyClasses={`pt-0 ${(typeof cardBodyClasses === 'string' ? cardBodyClasses : variantClasses) ?? ''}`}
    >
      {skeleton ? <MicroMarketSkeleton animation={animation} variant={variant} /> : headerAndMarkets}
    </MTWrapper>
  );
}
