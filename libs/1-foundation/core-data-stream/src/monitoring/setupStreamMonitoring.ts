/*
 * Passes the connection states of an adapter on to monitoring as user events, with its name and
 * the time as JSON. The returned function comes straight from the adapter's own registration.
 */
import type { Monitoring } from '@varantis/core-monitoring';
import { platformNow } from '@varantis/platform';

import { ConnectionState } from '../stream/ConnectionState';
import type { StreamAdapter } from '../stream/StreamAdapter';

/** Reports every change of a stream's connection. Returns the way to stop that. */
export function setupStreamMonitoring(
  adapter: Pick<StreamAdapter, 'onConnectionChange'>,
  monitoring: Pick<Monitoring, 'captureUserEvent' | 'captureError'>,
  managerName: string,
): () => void {
  return adapter.onConnectionChange((state) => {
    monitoring.captureUserEvent({
      domain: 'data_stream',
      metric: 'connection_state_change',
      context: JSON.stringify({ adapter: managerName, state, timestamp: platformNow() }),
    });
    // An ERROR state gives two reports: the event above and the error below.
    if (state !== ConnectionState.ERROR) return;
    monitoring.captureError(new Error(`Stream ${managerName} connection error`), {
      domain: 'data_stream',
      metric: 'connection.error',
      context: JSON.stringify({ adapter: managerName }),
    });
  });
}
