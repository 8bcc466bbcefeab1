/*
 * Shows markets side by side in two columns, either at the one line picked on a slider or, under
 * the list filter, at all their lines. A stop is an index into the selections of both markets, so
 * the same index has to mean matching lines on both sides. Picks already made set where the slider
 * starts, and together with the limit they decide what each market may still take.
 */
import { useValue } from '@varantis/state';
import { useState } from 'react';
import { View } from 'react-native';
import { Grid } from '../../../core/Grid';
import { Slider } from '../../../core/Slider';
import { PressShield } from '../../MarketControls';
import { type MarketRecord, type MarketTemplateProps, SLIDER_LIST_VIEW } from '../../MarketData';
import { useMarketTemplateContext } from '../context';
import { MarketMapper } from '../MarketMapper';

/** Whether the markets take a further pick: one answer for all of them, or one for each by its index. */
export function resolveCanSelectMarkets({
  allowableSelections: limit,
  markets,
}: Pick<MarketTemplateProps, 'allowableSelections' | 'markets'>) {
  // A market without selections gives an empty list, which keeps picks in step with the market
  // indexes.
  const picks = markets.map(({ selections = [] }) => selections.filter(({ isSelected }) => isSelected));
  const selectedSelections = picks.flat();
  const hasSelectionSelected = selectedSelections.length > 0;
  // With no pick this stays true, whatever the limit. Under a total limit of 2, one pick leaves it
  // true and the second makes it false for all markets.
  let canSelectMarkets: boolean | Record<number, boolean> = true;
  if (hasSelectionSelected && limit?.type === 'total') canSelectMarkets = selectedSelections.length < limit.value;
  // The answer becomes a record as soon as one market has a pick: with a limit of 1 and a pick in
  // the first market only, it is { 0: false, 1: true }. Picks without an id are not counted here.
  if (hasSelectionSelected && limit?.type === 'per-market') {
    canSelectMarkets = Object.fromEntries(
      picks.map((own, index) => [index, own.filter(({ id }) => id).length < limit.value]),
    );
  }
  return { canSelectMarkets, selectedSelections, hasSelectionSelected };
}

/** At the first pick, else in the middle of the lines that both sides have. */
function initialStop(markets: MarketRecord[]): number {
  // Markets are searched in order, so a pick in the first one wins even if the second has a pick
  // at an earlier stop. The -1 of a market without picks is passed over.
  const picked = markets
    .map(({ selections = [] }) => selections.findIndex(({ isSelected }) => isSelected))
    .find((stop) => stop >= 0);
  // Seven lines on each side start at stop 3; seven against four start at 2. A missing market
  // counts as 0 lines and gives stop 0.
  return picked ?? Math.floor(Math.min(markets[0]?.selections?.length ?? 0, markets[1]?.selections?.length ?? 0) / 2);
}

/** Both sides of a market at one of its lines, which a slider moves; or, as a list, at all of them. */
export function SliderLayout() {
  const context = useMarketTemplateContext();
  const { $state, markets, sliderKeyBy, sliderKeyFrom } = context;
  const isList = useValue($state.activeFilter) === SLIDER_LIST_VIEW;
  // The initializer runs at mount only, so later picks do not move the slider.
  const [chosenStop, setChosenStop] = useState(() => initialStop(markets));
  const { canSelectMarkets, selectedSelections } = resolveCanSelectMarkets(context);
  const selectedSelectionIds = selectedSelections.map(({ id }) => id).filter(Boolean);
  // The labels come from one side, but their number sets the range of stops for both. A selection
  // without the chosen key shows its odds instead.
  const labels = (markets[sliderKeyFrom === 'second' ? 1 : 0]?.selections ?? []).map((selection) =>
    String((sliderKeyBy ? selection[sliderKeyBy] : undefined) ?? selection.odds ?? ''),
  );
  // A push can take lines away from under the slider.
  const stop = Math.max(0, Math.min(chosenStop, labels.length - 1));
  // One line leaves nothing to slide between, so it is drawn at stop 0 without a slider.
  const hasSlider = !isList && labels.length > 1;

  return (
    <View className={hasSlider ? undefined : 'pb-sm'}>
      <Grid columns={2} flush>
        {markets.map((market, index) => (
          <Grid.Cell key={market.id ?? `market-${index}`}>
            <MarketMapper
              market={market}
              marketIndex={index}
              layoutType={isList ? 'col' : 'slider'}
              sliderValue={isList ? undefined : stop}
              canSelectMarkets={typeof canSelectMarkets === 'boolean' ? canSelectMarkets : canSelectMarkets[index]}
              selectedSelectionIds={selectedSelectionIds}
              skipVisibility
            />
          </Grid.Cell>
        ))}
      </Grid>
      {hasSlider && (
        <PressShield className="mt-xs min-h-[54px] items-stretch justify-center pb-sm">
          <Slider
            accessibilityLabel={context.header?.title ? `${context.header.title} line` : 'Line'}
            withButtons
            showCenterMark
            showFirstAndLastMarks
            origin="center"
            buttonType="minimal"
            marks={Object.fromEntries(labels.entries())}
            defaultValue={stop}
            disabled={canSelectMarkets === false}
            onChange={setChosenStop}
          />
        </PressShield>
      )}
    </View>
  );
}
