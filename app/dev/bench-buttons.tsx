/*
 * Measures how long 300 items of one kind take to mount, and how many market buttons redraw after
 * a single price changes. Choosing a kind stores a run with its start time; the mounted items
 * report the elapsed milliseconds back from a layout effect. A push changes one selection's
 * observable, and the set that the formatters fill tells which buttons drew. Both results are
 * shown as text under test ids.
 */
import { observable } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { type LiveSelection, MarketButton } from '@varantis/ui/sbk/MarketButton';
import { formatOdds, type PriceRecord } from '@varantis/ui/sbk/Odds';
import { getThemeMode, setTheme, themeInMode, useVUITheme } from '@varantis/ui/theme';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

const COUNT = 300;
const items = Array.from({ length: COUNT }, (_, index) => index);
const press = () => {};

/** Each selection shows twice, as one does that is both featured and listed. Two in three have a line. */
const selections = Array.from({ length: COUNT / 2 }, (_, index) => ({
  id: String(index),
  ...[{ line: '+3.5' }, { line: '47.5', lineLabel: 'Over ' }, {}][index % 3],
  sync: observable<LiveSelection>({ price: { a: -110 } }),
  metadata: { displayName: 'Port Calder Mariners', columnHeader: 'Spread' },
}));
const chosen$ = observable<string[]>([]);
/**
 * One computed observable per id, made up front: both buttons of a selection share it, and a
 * redraw gets the same one again.
 */
const isSelected = new Map(selections.map(({ id }) => [id, observable(() => chosen$.get().includes(id))]));
const isSelectedBuilder = (id: string) => isSelected.get(id) ?? observable(false);

// A button formats its price whenever it draws, so its formatter can tell that it did.
const redrawn = new Set<number>();
/**
 * One formatter per button, not per selection: buttons 0 and 150 show the same selection, yet
 * count separately.
 */
const formatters = items.map((index) => (price: PriceRecord) => {
  redrawn.add(index);
  return formatOdds(price);
});

/**
 * Clearing first keeps the draws of mounting out of the count. The price alternates between -110
 * and 1250, so each push is a real change. Selection 0 stands at 0 and 150: with the prices
 * mounted, a report of 2 means that only its own buttons drew. The 100 ms leave time for drawing.
 */
function pushPrice(report: (redrawn: number) => void) {
  redrawn.clear();
  selections[0]?.sync.price.set((price) => ({ a: price?.a === -110 ? 1250 : -110 }));
  setTimeout(() => report(redrawn.size), 100);
}

const kinds: Record<string, (index: number) => ReactNode> = {
  buttons: (index) => <Button key={index} text="Place bet" onPress={press} />,
  prices: (index) => (
    <MarketButton
      key={index}
      {...selections[index % selections.length]!}
      priceDisplayFormatter={formatters[index]}
      isSelectedBuilder={isSelectedBuilder}
      onClick={press}
    />
  ),
  pressables: (index) => (
    <Pressable key={index} role="button" onPress={press}>
      <Text>Place bet</Text>
    </Pressable>
  ),
};

interface Run {
  kind: string;
  since: number;
}

/**
 * The layout effect runs once the items are committed but before they are painted, so painting is
 * not in the time. `onMounted` has to keep its identity, or the effect would report again, with a
 * longer time.
 */
function Items({ run, onMounted }: { run: Run; onMounted: (ms: number) => void }) {
  useLayoutEffect(() => {
    onMounted(performance.now() - run.since);
  }, [run, onMounted]);
  return <View className="flex-row flex-wrap gap-2xs">{items.map((index) => kinds[run.kind]?.(index))}</View>;
}

/** Mounts 300 buttons, market buttons or plain pressables, and tells how long that took. */
export default function BenchButtons() {
  const { theme } = useVUITheme();
  const [run, setRun] = useState<Run>();
  const [mountedMs, setMountedMs] = useState<number>();
  const [redrawnByPush, setRedrawnByPush] = useState<number>();
  // Clearing the old time shows "mounting" until the new one arrives. A new `since` is also a new
  // key, so choosing the same kind again mounts everything afresh.
  const choose = (kind?: string) => {
    setMountedMs(undefined);
    setRun(kind ? { kind, since: performance.now() } : undefined);
  };
  return (
    <ScrollView className="flex-1 bg-bg-base" contentContainerClassName="gap-sm p-sm">
      <View className="flex-row flex-wrap gap-xs">
        {Object.keys(kinds).map((kind) => (
          <Text key={kind} role="button" className="text-fg-default" onPress={() => choose(kind)}>
            {kind}
          </Text>
        ))}
        <Text role="button" className="text-fg-default" onPress={() => choose()}>
          none
        </Text>
        <Text
          role="button"
          className="text-fg-default"
          onPress={() => setTheme(themeInMode(theme, getThemeMode(theme) === 'dark' ? 'light' : 'dark'))}
        >
          theme
        </Text>
        <Text role="button" className="text-fg-default" onPress={() => pushPrice(setRedrawnByPush)}>
          push
        </Text>
      </View>
      <Text testID="bench-redrawn" className="text-fg-default">
        {redrawnByPush ?? 'nothing pushed'}
      </Text>
      <Text testID="bench-report" className="text-fg-default">
        {run ? (mountedMs?.toFixed(2) ?? 'mounting') : 'empty'}
      </Text>
      {run && <Items key={run.since} run={run} onMounted={setMountedMs} />}
    </ScrollView>
  );
}
