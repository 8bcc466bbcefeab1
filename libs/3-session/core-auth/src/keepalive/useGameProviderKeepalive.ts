import type { messageBus, Topic } from '@varantis/core-data-stream';
import { useEffect } from 'react';
import { sessionKeepalive } from './sessionKeepalive';

/** A game runs in a page of its own, whose touches the app does not see: the provider reports them. */
export function useGameProviderKeepalive(bus: Pick<typeof messageBus, 'on'>, topic: Topic, enabled: boolean): void {
  useEffect(() => (enabled ? bus.on(topic, () => sessionKeepalive.ping()) : undefined), [bus, topic, enabled]);
}
