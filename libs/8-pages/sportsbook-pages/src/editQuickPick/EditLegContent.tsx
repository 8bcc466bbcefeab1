/*
 * Shows the markets from which one leg's replacement is chosen: a skeleton while they load, then
 * one template per key market group, or a notice with an optional retry on error. A press changes
 * nothing here. It dispatches the selection's id as the draft, and the highlighted button follows
 * the currentSelectionId that the parent passes in.
 */
import type { EventWithGroups } from '@varantis/sportsbook-shared/markets';
import { observable } from '@varantis/state';
import { MarketTemplate } from '@varantis/ui/sbk/MarketTemplate';
import { MarketTemplateSkeleton } from '@varantis/ui/sbk/MarketTemplateSkeleton';
import { useVUITheme } from '@varantis/ui/theme';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';

import type { ButtonPress } from '../presses/usePresses';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { generateSimpleOddsFromPrice, type PriceRecord } from '@varantis/ui/sbk/Odds';
import type { EditDispatch } from './editState';

interface EditLegContentProps {
  mdgData: EventWithGroups | undefined;
  mdgIsLoading: boolean;
  mdgIsError: boolean;
  mdgIsSuccess: boolean;
  /** The selections of the other legs: a press on one is ignored. */
  selectionsInSgp: ReadonlySet<string>;
  currentSelectionId: string | undefined;
  dispatch: EditDispatch;
  onRetry?: () => void;
}

/** Like the pick's own price, whatever the player's format. */
const inAmericanOdds = (price: PriceRecord) => generateSimpleOddsFromPrice(price, 'american');

/** One observable holds the choice, so that a change redraws two buttons. */
function useIsChosenBuilder(chosenId: string | undefined) {
  // The initializer runs once, so the observable and the builder keep their identity across
  // renders. Later values of chosenId arrive only through the effect below.
  const [{ chosenId$, builder }] = useState(() => {
    const id$ = observable(chosenId);
    return { chosenId$: id$, builder: (id: string) => observable(() => id$.get() === id) };
  });
  // A layout effect runs before the paint, so the highlight moves together with the rest of the
  // screen. The `void` drops the result of `set`, because an effect may return nothing but a
  // cleanup function.
  useLayoutEffect(() => void chosenId$.set(chosenId), [chosenId$, chosenId]);
  return builder;
}

export function EditLegContent(props: EditLegContentProps) {
  const { mdgData, mdgIsLoading, mdgIsError, mdgIsSuccess, selectionsInSgp, dispatch, onRetry } = props;
  const { mode } = useVUITheme();
  const isSelectedBuilder = useIsChosenBuilder(props.currentSelectionId);
  const onSelectionClick = ({ selection: { id } }: ButtonPress) => {
    // A press without an id is ignored too. If another leg's selection got through, the pick could
    // hold it twice, and the sheet keys its rows by selectionId.
    if (id && !selectionsInSgp.has(id)) dispatch({ type: 'SET_DRAFT_SELECTION', payload: id });
  };

  return (
    <View>
      {mdgIsLoading && <MarketTemplateSkeleton type="selectiontabs" />}
      {mdgIsSuccess &&
        mdgData?.keyMarketGroups.map(({ key, marketTemplateProps }) => (
          <MarketTemplate
            key={key}
            {...marketTemplateProps}
            animation
            showBorder={false}
            scrollableAutoCenterSelected
            isSelectedBuilder={isSelectedBuilder}
            onSelectionClick={onSelectionClick}
            priceDisplayFormatter={inAmericanOdds}
            mode={mode}
          />
        ))}
      {mdgIsError && (
        <PageNotice
          isError
          title="Something Went Wrong"
          description="We're having trouble loading this market."
          action={onRetry && { text: 'Try Again', onPress: onRetry }}
        />
      )}
    </View>
  );
}
