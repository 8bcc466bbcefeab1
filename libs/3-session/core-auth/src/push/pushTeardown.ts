// The time-limit logout ends the push session, and the push session asks for the time-limit logout.
// This leaf keeps the two modules from importing each other.
let teardown: () => void | Promise<void> = () => undefined;

export function registerPushTeardown(next: () => void | Promise<void>): void {
  teardown = next;
}

export const endPushSession = async (): Promise<void> => teardown();
