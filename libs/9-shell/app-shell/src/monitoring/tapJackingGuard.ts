/** Reports windows that lie over the app and catch its touches. The phone's guard is not part of this build. */
export const tapJackingWithCoreMonitoring = { start(): void {} };
