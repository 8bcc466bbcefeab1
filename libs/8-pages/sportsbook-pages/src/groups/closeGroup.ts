import { MATCH_OVER } from '@varantis/sportsbook-shared/liveScores';
import type { MarketGroupProps } from '@varantis/sportsbook-shared/markets';

/** A group that is no longer offered, for where it keeps its place: what stands below must not move under a finger. */
export function closeGroup(group: MarketGroupProps, isOver: boolean): MarketGroupProps {
  const { eventDetails, markets, ...props } = group.marketTemplateProps;
  return {
    ...group,
    marketTemplateProps: {
      ...props,
      hasSGP: props.hasSGP && !isOver,
      eventDetails: eventDetails && isOver ? { ...eventDetails, ...MATCH_OVER } : eventDetails,
      markets: markets.map((market) => ({
        ...market,
        selections: market.selections?.map((selection) => ({ ...selection, isLocked: true })),
      })),
    },
  };
}
