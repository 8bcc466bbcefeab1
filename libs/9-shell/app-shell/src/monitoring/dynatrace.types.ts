export type EventProperties = Record<string, unknown>;
export type EventModifier = (event: EventProperties) => EventProperties;

/** What the app uses of the monitoring vendor's agent. */
export interface DynatraceSdk {
  sendSessionPropertyEvent(properties: EventProperties): void;
  sendEvent(properties: EventProperties): void;
  sendExceptionEvent(error: Error, properties: EventProperties): void;
  /** Null: nobody is signed in any more. */
  identifyUser(id: string | null): void;
  addEventModifier(modifier: EventModifier): void;
  removeEventModifier(modifier: EventModifier): boolean;
  endSession(): void;
}
