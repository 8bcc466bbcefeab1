import type { Clock } from '../../world/clock';
import { americanPrice } from '../../world/sports/prices';
import { shortPrice } from '../sportsbook/records';
import type { PushHub } from './PushHub';
import { readSportTopic } from './sportTopics';

const ROUNDS_A_SECOND = 20;

function selectionOf(topic: string): string | undefined {
  const { kind, path } = readSportTopic(topic) ?? {};
  return kind === 'BE' && path?.[2] !== 'moving-lines' ? path?.[2] : undefined;
}

/**
 * For benchmarks: made-up prices, to the selected selections in turn, while the world's clock runs.
 * The catalogue's prices stay as they are. Returns what stops it.
 */
export function floodPrices(hub: PushHub, clock: Clock, perSecond: number): () => void {
  let [rounds, sent] = [0, 0];
  let cancel: () => void;
  const round = () => {
    cancel = clock.after(1000 / ROUNDS_A_SECOND, round);
    const topics = hub.selectedTopics().filter(selectionOf);
    for (const due = Math.floor((rounds++ * perSecond) / ROUNDS_A_SECOND); sent < due; sent += 1) {
      const topic = topics[sent % topics.length];
      const price = shortPrice(americanPrice(-105 - 5 * (Math.floor(sent / topics.length) % 7)));
      if (topic) hub.publish(topic, { id: selectionOf(topic), active: true, display: true, price });
    }
  };
  round();
  return () => cancel();
}
