export type MonitoringResult =
  | 'Success'
  | 'Failure'
  | 'Failed'
  | 'Failed-UnexpectedError'
  | 'Failed-BusinessRules'
  | 'Cancelled';

export type Attributes = Record<string, unknown>;

export interface UserEvent {
  domain: string;
  metric: string;
  /** A duration in milliseconds, a count, a size, 1 or 0. */
  value?: number;
  result?: MonitoringResult;
  /** Screen, route or endpoint. */
  screen?: string;
  /** Made with `createEventContext` or `createErrorContext`. */
  context?: string;
}

export interface ErrorAttributes {
  domain: string;
  metric: string;
  context?: string;
  screen?: string;
  result?: MonitoringResult;
}

/** What `init` accepts: one vendor's agent, or the recorder of this build. */
export interface MonitoringProvider {
  onInit(): void;
  onSetSessionAttribute(name: string, value: string | boolean): void;
  onRemoveSessionAttribute(name: string): void;
  onCaptureAction(domain: string, attributes: Attributes): void;
  onCaptureError(error: Error, attributes: Attributes): void;
  onRecordBreadCrumb(name: string, attributes?: Attributes): void;
}

interface BackgroundSubscription {
  remove(): void;
}

export type SubscribeToBackground = (
  onBackground: () => void,
  onForeground: () => void,
) => BackgroundSubscription | void;
