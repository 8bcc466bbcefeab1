export interface HealthMonitorOptions {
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
    let timeout: ReturnType<typeof setTimeout> | undefined;
    try {
      const late = new Promise<never>((_resolve, reject) => {
        timeout = setTimeout(() => reject(new Error('Ping timeout')), this.options.pingTimeout);
      });
      await Promise.race([this.options.doPing(), late]);
    } catch (error) {
      if (run !== this.run) return;
      console.warn('[ConnectionHealthMonitor] Ping failed:', error);
      this.stop();
      this.options.onConnectionLost();
    } finally {
      clearTimeout(timeout);
    }
  }
}
