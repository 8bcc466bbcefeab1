import { withTimeout } from '@varantis/platform';

interface HealthMonitorOptions {
  pingInterval: number;
  pingTimeout: number;
  doPing: () => Promise<void>;
  onConnectionLost: () => void;
}

/** Notices a connection that is dead although nobody closed it. */
export class ConnectionHealthMonitor {
  private timer: ReturnType<typeof setInterval> | undefined;
  /** A ping that fails after its monitor was stopped says nothing about the connection of now. */
  private run = 0;

  constructor(private readonly options: HealthMonitorOptions) {}

  start(): void {
    this.stop();
    if (this.options.pingInterval > 0) {
      this.timer = setInterval(() => void this.checkHealth(), this.options.pingInterval);
    }
  }

  stop(): void {
    this.run += 1;
    clearInterval(this.timer);
    this.timer = undefined;
  }

  async checkHealth(): Promise<void> {
    const { run } = this;
    try {
      await withTimeout(this.options.doPing(), this.options.pingTimeout, () => new Error('Ping timeout'));
    } catch (error) {
      if (run !== this.run) return;
      console.warn('[ConnectionHealthMonitor] Ping failed:', error);
      this.stop();
      this.options.onConnectionLost();
    }
  }
}
