/** On the phone the system hands links to the router by itself. */
export function runWebDeeplinkBootstrap(): void {}
export function readFirstAddress(): void {}
