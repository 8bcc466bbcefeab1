import { type Observable, observable } from '@varantis/state';
import { createContext, useContext, useState } from 'react';
import {
  buildGridMarkets,
  buildSelectionClickContext,
  type CardMarket,
  type MarketTemplateProps,
  type PreparedMarketGroup,
  prepareMarketGroup,
  type SelectionPress,
  type TemplateState,
} from '../MarketData';
import { useWithTeams } from '../Teams';

export interface MarketTemplateContextValue extends PreparedMarketGroup {
  supportsGridView: boolean;
  gridMarkets: CardMarket[];
  gridColumns: number;
  gridShowLimit: number | null;
  /** The place of `markets[0]` in its group: not 0 in a later batch. */
  startIndex: number;
  $state: Observable<TemplateState>;
  onSelectionClick: (press: SelectionPress) => void;
}

const MarketTemplateContext = createContext<MarketTemplateContextValue | null>(null);

export const MarketTemplateProvider = MarketTemplateContext.Provider;

export function useMarketTemplateContext(): MarketTemplateContextValue {
  const value = useContext(MarketTemplateContext);
  if (!value) throw new Error('useMarketTemplateContext must be used within a MarketTemplateProvider');
  return value;
}

export const startingShowLimit = ({ showLimit }: Pick<MarketTemplateProps, 'showLimit'>) =>
  typeof showLimit === 'number' ? showLimit : 'all';

/** Made once: pages hand over new props with every push, and the player's choices must outlive them. */
const useTemplateState = (props: MarketTemplateProps, showLimit: TemplateState['showLimit']) =>
  useState(() =>
    observable<TemplateState>({
      isOpen: props.initiallyOpen ?? true,
      activeFilter: null,
      showLimit,
      selectionMode: props.supportsGridView ? 'grid' : 'list',
      gridExpanded: false,
    }),
  )[0];

function buildContext(
  props: MarketTemplateProps,
  $state: Observable<TemplateState>,
  startIndex = 0,
): MarketTemplateContextValue {
  const { supportsGridView = false, gridColumns = 2, gridShowLimit = 3 } = props;
  const group = prepareMarketGroup(props, startIndex);
  return {
    ...group,
    $state,
    startIndex,
    supportsGridView,
    gridColumns,
    gridShowLimit,
    gridMarkets: supportsGridView ? buildGridMarkets(group.markets, group.computedMarketHeader) : [],
    onSelectionClick: (press) =>
      props.onSelectionClick?.({
        ...press,
        context: buildSelectionClickContext(group.type, $state.peek(), supportsGridView),
      }),
  };
}

/** For a memoised view: the value is made anew whenever that draws, which it also does when team data arrives. */
export function useMarketTemplate(props: MarketTemplateProps) {
  const $state = useTemplateState(props, startingShowLimit(props));
  return { contextValue: useWithTeams(() => buildContext(props, $state)) };
}

/** A batch is always rows, and shows them all: its list folds the group by itself. */
export function useMarketBatchContext(input: { props: MarketTemplateProps; startIndex: number; skip?: boolean }) {
  const { props, startIndex, skip } = input;
  const $state = useTemplateState({ markets: props.markets }, 'all');
  return { contextValue: useWithTeams(() => (skip ? undefined : buildContext(props, $state, startIndex))) };
}
