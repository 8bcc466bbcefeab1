/*
 * Renders 300 price cells, each subscribed to a topic of its own, and shows once a second how well
 * delivery keeps up. The effect creates a bench source, connects its adapter and only then
 * registers it under the manager name 'bench', which the cells use to subscribe. Each message goes
 * two ways: into a counter shared by the whole grid and into the observable of its cell. The
 * report sets that counter against the number of messages sent.
 */
import { observable, useObservable, useValue, type Observable } from '@varantis/state';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { setStreamAdapter } from '../stream/streamManagers';
import { useStreamSubscription } from '../stream/useStreamSubscription';
import { createBenchSource, type BenchLoad } from './createBenchSource';
import { measureFrames, type FrameReport } from './measureFrames';

const MANAGER = 'bench';
const CELLS = 300;
const topics = Array.from({ length: CELLS }, (_, index) => `bench/${index}`);

interface Report extends FrameReport {
  seconds: number;
  delivered: number;
  deliveredPerSecond: number;
  waiting: number;
}

/** A screen full of prices that follow the stream's full pace; the first line tells how it does. */
export function StreamBench({ messagesPerSecond = 480, most = Infinity }: Partial<BenchLoad>) {
  // A plain object that stays the same across renders: counted in state, each message would render
  // the whole grid.
  const [delivered] = useState(() => ({ count: 0 }));
  const report$ = useObservable<Report | undefined>(undefined);

  useEffect(() => {
    const { adapter, sent } = createBenchSource({ messagesPerSecond, most });
    const online = { isOnline: async () => true, onOnline: () => () => {} };
    // Without health checks: nothing here can be lost.
    void adapter.connect({ url: 'bench', networkDetector: online, pingInterval: 0 }).then(
      () => setStreamAdapter(adapter, MANAGER),
      () => {},
    );
    let seconds = 0;
    // The count at the previous report: 960 delivered now and 480 then give 480 for the time
    // between.
    let before = 0;
    const stop = measureFrames((frames) => {
      seconds += 1;
      // With 960 sent and 900 delivered, 60 are waiting; a number that keeps growing means that
      // delivery falls behind.
      report$.set({
        ...frames,
        seconds,
        delivered: delivered.count,
        deliveredPerSecond: delivered.count - before,
        waiting: sent() - delivered.count,
      });
      before = delivered.count;
    });
    return () => {
      stop();
      adapter.disconnect();
    };
  }, [messagesPerSecond, most, delivered, report$]);

  return (
    <View className="flex-1 bg-bg-base p-2">
      <BenchReport report$={report$} />
      <View className="flex-row flex-wrap">
        {topics.map((topic) => (
          <PriceCell key={topic} topic={topic} onMessage={() => (delivered.count += 1)} />
        ))}
      </View>
    </View>
  );
}

function BenchReport({ report$ }: { report$: Observable<Report | undefined> }) {
  // Read here and not in StreamBench, so that a new report renders this line without the 300
  // cells.
  const report = useValue(report$);
  return (
    <Text testID="bench-report" accessibilityRole="header" className="text-fg-default">
      {report ? JSON.stringify(report) : 'measuring'}
    </Text>
  );
}

function PriceCell({ topic, onMessage }: { topic: string; onMessage: () => void }) {
  const [price$] = useState(() => observable(0));
  useStreamSubscription(
    topic,
    (_topic, value) => {
      onMessage();
      price$.set((value as { price: number }).price);
    },
    { manager: MANAGER },
  );
  return (
    <View className="w-16 p-1">
      <Price price$={price$} />
    </View>
  );
}

function Price({ price$ }: { price$: Observable<number> }) {
  return <Text className="text-fg-default">{useValue(price$).toFixed(2)}</Text>;
}
