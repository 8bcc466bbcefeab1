import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { when } from '@varantis/state';

import { StreamConnection, type StreamConnectionOptions } from './StreamConnection';

interface ConnectorOptions extends StreamConnectionOptions {
  resolveSocketUrl: (jurisdictionCode: string) => string | null | undefined;
}

/**
 * The operation that opens a stream, once for the first jurisdiction that is known. The shell calls
 * it each time it mounts: while a connection exists, a further call waits for the same one.
 */
export function createDiffusionConnector(options: ConnectorOptions): () => Promise<void> {
  const { log, manager, resolveSocketUrl } = options;
  let running: Promise<void> | undefined;

  async function connect(): Promise<void> {
    let connection: StreamConnection | undefined;
    try {
      log('init');
      connection = new StreamConnection(options);
      const code = String(await when(() => jurisdiction$.jurisdictionCode.get()));
      const url = resolveSocketUrl(code);
      log('resolved socket', { code, url });
      if (url) return await connection.open(url);
      log('no socket configured for jurisdiction; aborting connect', { code });
    } catch (err) {
      const error = err instanceof Error ? err : new Error(`Stream ${manager} fatal initialization error`);
      monitoring.captureError(error, {
        domain: DOMAIN.DATA_STREAM,
        metric: 'diffusion.establish_connection_error',
        context: JSON.stringify({ adapter: manager }),
      });
      log('fatal error — diffusion SDK may have failed to load', { err });
    }
    connection?.end();
    running = undefined;
  }

  return () => (running ??= connect());
}
