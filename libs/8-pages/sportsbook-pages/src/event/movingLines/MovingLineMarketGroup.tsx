/*
 * Draws a market whose line can be slid, with prices kept up to date. `useUpdateSportsbook` turns
 * the group's sportsbook into the current one, and the slider's markets, the selected state and
 * the press handler are all built from that same result. They therefore agree on which lines and
 * selections exist.
 */
import {
  SELECTION_TYPES,
  type Market,
  type MarketDisplayGroup,
  type SportsbookMaps,
} from '@varantis/sportsbook-shared/api';
import type { MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import { lineForSide } from '@varantis/sportsbook-shared/odds';
import { splitButtonId } from '@varantis/sportsbook-shared/selections';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import type { MarketTemplateProps } from '@varantis/ui/sbk/MarketData';
import { MarketTemplate } from '@varantis/ui/sbk/MarketTemplate';
import { useVUITheme } from '@varantis/ui/theme';
import { memo, useCallback, useMemo } from 'react';
import { View } from 'react-native';

import { usePriceDisplayFormatter } from '../../groups';
import { movingLineIsSelectedBuilder, useOnMovingLineSelectionClicked } from '../../presses';
import { configureMovingLineMarket, displayedLines } from './configureMovingLines';
import { useUpdateSportsbook } from './useUpdateSportsbook';

/**
 * Also used for the ordinary groups of the event page, so that both kinds of card look alike.
 */
export const MARKET_CARD_CLASS = 'rounded-md border-fg-minimal px-sm';

/**
 * Tells for a button whether it is selected. The button id yields the selection, whose type
 * decides the side from which a line is seen. The function is renewed when the market changes, as
 * its lines may have changed with it.
 */
function useIsSelectedBuilder(market: Market | undefined) {
  return useCallback(
    (buttonId: string) => {
      const { selectionId } = splitButtonId(buttonId);
      const type = market?.selections?.find(({ id }) => id === selectionId)?.type;
      // `position` is an index into the displayed lines, so both must come from the same market. A
      // position past the end gives undefined, while a line of 0 is kept because the test is for
      // undefined alone.
      const lineAt = (position: number) => {
        const line = displayedLines(market)[position]?.line;
        return line === undefined ? undefined : lineForSide(type, line);
      };
      return movingLineIsSelectedBuilder(buttonId, lineAt, type === SELECTION_TYPES.AWAY, market?.line);
    },
    [market],
  );
}

function useMovingLineMarketTemplateProps({
  marketGroup,
  updatedSportsbook,
  isOddsBoost,
}: {
  marketGroup: MarketDisplayGroup;
  updatedSportsbook: SportsbookMaps;
  isOddsBoost?: boolean;
}): MarketTemplateProps {
  const { oddsFormat } = usePriceDisplayFormatter();
  // The slider's markets are rebuilt only when the group, the current sportsbook, the odds format
  // or the boost changes, not on each render.
  return useMemo(() => {
    const { eventMap, marketMap: marketsById, selectionMap } = updatedSportsbook;
    const { marketDisplayRows } = marketGroup;
    // Only the first event is used. If the map is empty, the slider gets no markets instead of
    // failing.
    const event = Object.values(eventMap)[0];
    const markets = event
      ? configureMovingLineMarket({ marketDisplayRows, selectionMap, marketsById, event, oddsFormat, isOddsBoost })
      : [];
    return { type: 'slider', sliderKeyBy: 'line', markets };
  }, [marketGroup, updatedSportsbook, oddsFormat, isOddsBoost]);
}

interface MovingLineMarketGroupProps {
  /** As received. */
  marketGroup: MarketDisplayGroup;
  /**
   * The same group prepared for display: it brings the template props and the sportsbook, while
   * `marketGroup` brings the display rows.
   */
  vuiMarketGroup: MarketGroupProps;
  pageTrackingDetails: PageTrackingDetails;
}

/** A market with alternative lines, which the player slides through. */
export const MovingLineMarketGroup = memo(function MovingLineMarketGroup({
  marketGroup,
  vuiMarketGroup,
  pageTrackingDetails,
}: MovingLineMarketGroupProps) {
  const updatedSportsbook = useUpdateSportsbook(vuiMarketGroup.sportsbook);
  // The first market stands for the whole group in the selected state and the test id. It may be
  // undefined, which the helpers above allow for.
  const market = Object.values(updatedSportsbook.marketMap)[0];
  const eventId = Object.keys(updatedSportsbook.eventMap)[0];
  const { isOddsBoost } = vuiMarketGroup.marketTemplateProps;

  const isSelectedBuilder = useIsSelectedBuilder(market);
  const { formatter } = usePriceDisplayFormatter();
  const templateProps = useMovingLineMarketTemplateProps({ marketGroup, updatedSportsbook, isOddsBoost });
  const onSelectionClick = useOnMovingLineSelectionClicked(vuiMarketGroup, updatedSportsbook, pageTrackingDetails);
  const { mode } = useVUITheme();

  // The order of the spreads counts: the slider's type and markets replace those of the group, and
  // the props written out below them replace both.
  return (
    <View testID={`Event_${eventId}_${market?.id}`}>
      <MarketTemplate
        {...vuiMarketGroup.marketTemplateProps}
        {...templateProps}
        className={MARKET_CARD_CLASS}
        showBottomBorder={false}
        animation
        mode={mode}
        onSelectionClick={onSelectionClick}
        isSelectedBuilder={isSelectedBuilder}
        priceDisplayFormatter={formatter}
      />
    </View>
  );
});
