/**
 * Plays the vendor's service in memory: a caller connects, lays down answers by API class and
 * method, and sends pushes and broadcasts by hand to whoever listens. Each call of the factory has
 * its own listeners, answers and connection state.
 */
type Listener = (message: unknown) => void;

interface RpcAnswer {
  result?: unknown;
  error?: string;
}

/** The vendor in memory, without a socket: for screens and tests that drive it by hand. */
export function createMockZiqniService() {
  const pushListeners = new Set<Listener>();
  const broadcastListeners = new Set<Listener>();
  const answers = new Map<string, RpcAnswer>();
  let isConnected = false;
  const add = (listeners: Set<Listener>) => (listener: Listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const tell = (listeners: Set<Listener>) => (message: unknown) => listeners.forEach((listener) => listener(message));

  return {
    connect: async () => void (isConnected = true),
    // Drops the listeners but keeps the laid-down answers, so after another connect the listeners
    // have to be added again.
    disconnect(): void {
      isConnected = false;
      pushListeners.clear();
      broadcastListeners.clear();
    },
    isConnected: () => isConnected,
    async rpc({ apiClass, method }: { apiClass: string; method: string; params?: unknown }): Promise<RpcAnswer> {
      if (!isConnected) return { error: 'Not connected (mock)' };
      const name = `${apiClass}.${method}`;
      // Failures come back as an `error` and not as a rejection: without an answer for it, `A.b`
      // gives "No mock configured for A.b".
      return answers.get(name) ?? { error: `No mock configured for ${name}` };
    },
    onPush: add(pushListeners),
    onBroadcast: add(broadcastListeners),
    subscribeBroadcast: (): void => undefined,

    simulatePush: tell(pushListeners),
    simulateBroadcast: tell(broadcastListeners),
    mockRpcResponse: (apiClass: string, method: string, response: RpcAnswer) =>
      void answers.set(`${apiClass}.${method}`, response),
    clearRpcMocks: () => answers.clear(),
    listenerCount: () => pushListeners.size,
  };
}
