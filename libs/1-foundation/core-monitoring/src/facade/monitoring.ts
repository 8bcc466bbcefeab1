/*
 * Passes events, errors, breadcrumbs and session attributes to the registered providers, in the
 * order of their registration. Nothing is queued: what is captured before the first `init` is
 * lost. Timings wait in a map under their name until they end, and then leave as an ordinary
 * action. While the app is in the background, `pausedAt` holds the moment it left and takes the
 * place of the clock.
 */
import { DOMAIN } from './domain';
import type { Attributes, ErrorAttributes, MonitoringProvider, SubscribeToBackground, UserEvent } from './types';

interface Timing {
  startedAt: number;
  attributes: Attributes;
}

const now = (): number => performance.now();

/** Absent means absent: a vendor would store an undefined value as a text. */
const given = (record: Attributes): Attributes =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));

export function createMonitoring() {
  const providers: MonitoringProvider[] = [];
  const timings = new Map<string, Timing>();
  let pausedAt: number | undefined;

  function tell(call: (provider: MonitoringProvider) => void): void {
    for (const provider of providers) {
      // Caught for each provider apart, so a throw reaches neither the caller nor the providers
      // that come after.
      try {
        call(provider);
      } catch (error) {
        console.warn('[core-monitoring] A provider failed:', error);
      }
    }
  }

  return {
    init(provider: MonitoringProvider): void {
      if (providers.includes(provider)) return;
      providers.push(provider);
      // Goes through `tell` so that a throwing `onInit` is caught as well; the comparison keeps
      // earlier providers from being initialised again.
      tell((each) => each === provider && each.onInit());
    },

    captureError(error: unknown, attributes: ErrorAttributes): void {
      const reported = error instanceof Error ? error : new Error(String(error));
      tell((provider) => provider.onCaptureError(reported, given({ ...attributes })));
    },

    captureUserEvent({ domain, ...attributes }: UserEvent): void {
      tell((provider) => provider.onCaptureAction(domain, given(attributes)));
    },

    recordBreadCrumb(name: string, attributes?: Attributes): void {
      tell((provider) => provider.onRecordBreadCrumb(name, attributes && given(attributes)));
    },

    /** A running timing of the same name is replaced. */
    startTiming(name: string, attributes: Attributes = {}): void {
      // A start in the background counts from the return: left at 100, started at 300, back at 500
      // gives 100 + 400 = 500.
      timings.set(name, { startedAt: pausedAt ?? now(), attributes });
    },

    /** Without a running timing of that name there is nothing to report. */
    endTiming(name: string, attributes: Attributes = {}): void {
      const timing = timings.get(name);
      if (!timing) return;
      timings.delete(name);
      // Attributes of the end win over those of the start. `metric` and `value` are written last
      // below, so no attribute of that name can replace them.
      const { domain = DOMAIN.APP_PERFORMANCE, ...rest } = { ...timing.attributes, ...attributes };
      const value = Math.max(0, (pausedAt ?? now()) - timing.startedAt);
      tell((provider) => provider.onCaptureAction(String(domain), given({ ...rest, metric: name, value })));
    },

    // `false` is a value and is set; only null and undefined remove the attribute.
    setSessionAttribute(name: string, value: string | boolean | null | undefined): void {
      tell((provider) =>
        value === null || value === undefined
          ? provider.onRemoveSessionAttribute(name)
          : provider.onSetSessionAttribute(name, value),
      );
    },

    /** Time that the app spends in the background doesn't count for the timings that are running. */
    enableBackgroundDetection(subscribe: SubscribeToBackground) {
      return subscribe(
        () => {
          // A second notice without a return in between keeps the first moment, so no absence is
          // cut short.
          pausedAt ??= now();
        },
        () => {
          if (pausedAt === undefined) return;
          const away = now() - pausedAt;
          pausedAt = undefined;
          for (const timing of timings.values()) timing.startedAt += away;
        },
      );
    },
  };
}

export type Monitoring = ReturnType<typeof createMonitoring>;

export const monitoring = createMonitoring();
