export type AnalyticsParameters = Record<string, unknown>;

export interface AnalyticsEvent {
  name: string;
  parameters?: AnalyticsParameters;
}

export interface AnalyticsTrigger {
  eventName: string;
  onlyIf?: (event: AnalyticsEvent) => boolean;
}

/** One outside service. What a provider declares, the client honours; what it does, stays its own. */
export interface AnalyticsProvider {
  readonly enabled: boolean;
  /** With triggers, a provider receives only the events that one of them admits. */
  readonly triggers?: readonly AnalyticsTrigger[];
  /** Receives parameters without personal data. */
  readonly stripPii?: boolean;
  onInit(): Promise<void>;
  onLogEvent(event: AnalyticsEvent): Promise<void>;
  onLogScreen(screenName: string, properties?: AnalyticsParameters): Promise<void>;
  setUserId(id?: string | null): Promise<void>;
  setUserProperties(properties: AnalyticsParameters): Promise<void>;
  setUserProperty(name: string, value: unknown): Promise<void>;
}
