import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import type { SportEvent } from '@varantis/sportsbook-shared/api';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import {
  transformMarketGroup,
  type MarketGroupInput,
  type MarketGroupProps,
} from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { useMemo, useState } from 'react';

import { closeGroup } from '../groups/closeGroup';
import { MarketGroupComponent } from '../groups/MarketGroupList';
import { useMicrobettingMarketGroupSubscription } from '../groups/streamingGroups';
import { usePriceDisplayFormatter } from '../groups/usePriceDisplayFormatter';
import { UNFRAMED } from './groupFrame';

type Event = MarketGroupInput['event'] & Pick<SportEvent, 'secondaryMarketGroups'>;

/**
 * The micro-betting group last pushed on a topic, in its condensed, dark form. Until the first push it is
 * the one that came with the event. Whether it has a header is settled by the first of them: the page and
 * the stream may differ on that, and what stands below would move.
 */
export function useContextualMarketStream(topic?: string, event?: Event): MarketGroupProps | undefined {
  const pushed = useValue(useMicrobettingMarketGroupSubscription(topic, event));
  const current =
    pushed ?? event?.secondaryMarketGroups?.find((own) => topic && own.streamingTopic === topic && own.markets?.length);
  const { oddsFormat } = usePriceDisplayFormatter();
  const isOffered = Boolean(current?.markets?.length);
  const [last, setLast] = useState({ topic, group: current });
  if (last.topic !== topic || (isOffered && last.group !== current)) setLast({ topic, group: current });
  // After the last play the stream sends a group without markets.
  const group = isOffered ? current : last.group;
  const [first, setFirst] = useState({ topic, group });
  if (first.topic !== topic || (!first.group && group)) setFirst({ topic, group });
  const display = (first.group ?? group)?.contextDisplay;
  return useMemo(() => {
    if (!group || !event) return undefined;
    const { marketTemplateProps: template, ...built } = transformMarketGroup({
      event,
      group,
      oddsFormat,
      showExpanderHeader: !!display?.useMarketHeader,
      initiallyOpen: !!display?.expandMarkets,
    });
    const markets = template.markets.map((market) => ({ ...market, variant: 'condensed' as const }));
    const shown: MarketGroupProps = {
      ...built,
      marketTemplateProps: { ...template, markets, mode: 'dark' },
      // Or the group would subscribe a second time.
      streamingTemplateProps: undefined,
    };
    return isOffered ? shown : closeGroup(shown, false);
  }, [group, isOffered, event, oddsFormat, display]);
}

interface Props {
  topic?: string;
  event?: Event;
  pageTrackingDetails: PageTrackingDetails;
}

function ContextualMarket({ topic, event, pageTrackingDetails }: Props) {
  const group = useContextualMarketStream(topic, event);
  if (!group) return null;
  return (
    <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
      <MarketGroupComponent
        marketGroupProps={group}
        pageTrackingDetails={{ ...pageTrackingDetails, isContextualMicro: true }}
        className={
          group.marketTemplateProps.type === 'micromarket' ? `bg-transparent pt-sm ${UNFRAMED}` : 'pt-sm px-xs'
        }
        showBottomBorder={false}
        enableInternalSkeleton={false}
      />
    </VUITheme>
  );
}

export const EventDisplayGroupStreamingMarket = (props: Props) => (
  <ComponentErrorBoundary context="DOM-EventDisplayGroupStreamingMarket" fallback={null}>
    <ContextualMarket {...props} />
  </ComponentErrorBoundary>
);
