/*
 * Puts into one table what the live streams say about a single event: connections, status, score,
 * a market statistic, two prices and the moving lines of the spread. The address gives the event's
 * id and sport, and the ids of its market and selections are built from the event's id. The status
 * is read first because the score's subscription takes its `started` flag. Each of the two prices
 * has a subscription of its own inside its row.
 */
import { useStreamSubscription } from '@varantis/core-data-stream';
import {
  livescoresDiffusionState$,
  microbettingDiffusionState$,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
  selectionPriceMessageSchema,
  useLivescoresSubscription,
  useMarketStatSubscription,
  useMovingLineSubscription,
  usePricingEventStatus,
  usePricingTopic,
  type LineSelection,
  type PushedPrice,
} from '@varantis/core-data-stream/sportsbook';
import { useObservable, useValue } from '@varantis/state';
import { Body, Heading, vuiFontAssets } from '@varantis/ui/Typography';
import { useFonts } from 'expo-font';
import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

/**
 * The American price with its sign: 150 becomes "+150", while -110 brings its own minus. A missing
 * price and one without `a` both give a dash.
 */
const american = (price: PushedPrice | null | undefined) =>
  price?.a === undefined ? '–' : `${Number(price.a) > 0 ? '+' : ''}${price.a}`;

/**
 * Belongs inside an element with the role of a table. The cell bears the row's name as its label,
 * so that a value can be found by that name.
 */
function Row({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View className="flex-row justify-between gap-md border-b border-fg-minimal py-xs" role="row">
      <Body color="fg-moderate" role="rowheader">
        {name}
      </Body>
      <Body role="cell" aria-label={name}>
        {children}
      </Body>
    </View>
  );
}

/**
 * Keeps the last price that was pushed for one path, and shows a dash until the first one arrives.
 */
function SelectionPrice({ name, path }: { name: string; path: string }) {
  const price$ = useObservable<PushedPrice | null>(null);
  useStreamSubscription(
    usePricingTopic(path),
    (_topic, value) => {
      // `safeParse` reports a message of the wrong shape instead of throwing, so such a message is
      // passed over and the price before it stays.
      const message = selectionPriceMessageSchema.safeParse(value);
      // A message may come without a price, which means no news of it and must not wipe out the
      // one shown.
      if (message.success && message.data.price !== undefined) price$.set(message.data.price);
    },
    { manager: PRICING_DIFFUSION_MANAGER },
  );
  return <Row name={name}>{american(useValue(price$))}</Row>;
}

/**
 * Two selections of types home and away at -110 and 100 read "home -110, away +100".
 */
const lineText = (selections: LineSelection[]) =>
  selections.map(({ selectionType, price }) => `${selectionType} ${american(price)}`).join(', ');

/** Everything the streams say about one event: "?event=1008" shows another one. */
export default function LiveEvent() {
  const [loaded] = useFonts(vuiFontAssets);
  const { event: id = '1001', sport = 'basketball' } = useLocalSearchParams<{ event?: string; sport?: string }>();
  const status = useValue(usePricingEventStatus({ id }));
  // The cast names just the part that is read here. Points of 98 and 101 are shown as "98 : 101",
  // and a dash stands in while there are no scores.
  const score = useValue(useLivescoresSubscription({ id, sportId: sport, started: status.started })) as
    | { scores?: { points?: number }[] }
    | undefined;
  const lines = useValue(useMovingLineSubscription({ id }, 'spread'));
  // For event 1001 these ids are "1001-moneyline" and "1001-moneyline-home".
  const statistic = useValue(useMarketStatSubscription(`${id}-moneyline`, `${id}-moneyline-home`, true));
  // The keys are the words that the table shows: with the first two connected it reads "prices,
  // scores". With none, the joined text is empty and "none" takes its place.
  const streams = {
    prices: useValue(pricingDiffusionState$.isConnected),
    scores: useValue(livescoresDiffusionState$.isConnected),
    'micro-betting': useValue(microbettingDiffusionState$.isConnected),
  };
  // Comes after the hooks, so the subscriptions already run while the fonts load.
  if (!loaded) return null;
  return (
    <ScrollView className="flex-1 bg-bg-base" contentContainerClassName="w-full max-w-screen-sm self-center p-md">
      <Heading size="lg-bold">{id}</Heading>
      <View role="table" aria-label={id}>
        <Row name="Connected">
          {Object.entries(streams)
            .flatMap(([name, isConnected]) => (isConnected ? [name] : []))
            .join(', ') || 'none'}
        </Row>
        <Row name="Status">{`${status.started ? 'in play' : 'not started'}, ${status.display ? 'shown' : 'hidden'}`}</Row>
        <Row name="Score">{score?.scores?.map(({ points }) => points).join(' : ') ?? '–'}</Row>
        <Row name="Statistic">{String(statistic?.marketStat ?? '–')}</Row>
        <SelectionPrice name="Home wins" path={`${id}/${id}-moneyline/${id}-moneyline-home`} />
        <SelectionPrice name="Away wins" path={`${id}/${id}-moneyline/${id}-moneyline-away`} />
        {lines?.linePrices?.map(({ line, selections }) => (
          <Row key={line} name={`Line ${line}`}>
            {lineText(selections)}
          </Row>
        ))}
      </View>
    </ScrollView>
  );
}
