import { useMappingHelper } from '../../../hooks/useMappingHelper';
import { memo } from 'react';
import { View } from 'react-native';
import { TemplateClickArea } from '../MarketControls';
import { type MarketRecord, type MarketTemplateProps, resolveType } from '../MarketData';
import { type MarketTemplateContextValue, MarketTemplateProvider, useMarketBatchContext } from './context';
import { MarketLayout } from './MarketLayout';
import { MarketMapper } from './MarketMapper';

interface MarketBatchProps {
  /** The whole group's. */
  marketTemplateProps: MarketTemplateProps;
  /** A consecutive slice of the group's markets, which starts at `startIndex`. */
  markets: MarketRecord[];
  startIndex: number;
  renderHeader?: boolean;
  /** A whole context, not a part of one. */
  precomputedContext?: MarketTemplateContextValue;
}

/** A slice of a market group as one item of a virtualised list. */
export const MarketBatch = memo(function MarketBatch(props: MarketBatchProps) {
  const { marketTemplateProps: group, markets, startIndex, precomputedContext } = props;
  const { getMappingKey } = useMappingHelper();
  // The whole group decides the type, or its batches could be drawn in different layouts.
  const type = resolveType(group.type, group.markets);
  const { contextValue } = useMarketBatchContext({
    props: { ...group, type, markets },
    startIndex,
    skip: Boolean(precomputedContext),
  });
  const context = precomputedContext ?? contextValue;
  if (!context) return null;
  const isOneLayout =
    context.type === 'rowgrouped' ||
    context.type === 'squares' ||
    (context.type === 'scrollable' && context.scrollType === 'col');
  return (
    <MarketTemplateProvider value={context}>
      <TemplateClickArea onPress={context.onTemplateClick}>
        <View className="px-sm pb-1">
          {props.renderHeader && (
            <View className="pt-xs">
              <MarketLayout.Header />
            </View>
          )}
          {isOneLayout ? (
            <MarketLayout.Markets />
          ) : (
            <View className="flex flex-col gap-1">
              {markets.map((market, index) => (
                <MarketMapper
                  key={getMappingKey(market.id ?? index, index)}
                  market={market}
                  marketIndex={startIndex + index}
                  skipVisibility
                />
              ))}
            </View>
          )}
        </View>
      </TemplateClickArea>
    </MarketTemplateProvider>
  );
});
