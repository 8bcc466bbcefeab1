/*
 * Publishes a debug record, connects the monitoring core to its provider and starts the monitors.
 * The order matters: the provider is set before attributes, region and player are reported, and
 * the monitors wait for an idle moment. The debug record is made first and is there even when the
 * vendor is disabled. Region and player are then followed through observed state for as long as
 * the app runs.
 */
import { getUniqueDeviceID } from '@varantis/core-analytics';
import { authService } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import monitoring, {
  initStartupMonitor,
  startHitchHangMonitor,
  startNetworkLatencyMonitor,
} from '@varantis/core-monitoring';
import { UpdatesManager } from '@varantis/core-updates';
import { platformNow, whenIdle } from '@varantis/platform';
import { observe } from '@varantis/state';
import { AppState } from 'react-native';
import { dynatraceConfig } from './dynatraceConfig';
import { DynatraceRNMonitoring } from './DynatraceRNMonitoring';
import { readIntegritySignatures } from './integritySignatures';
import { startPerformanceMonitor } from './performance/PerformanceMonitor';
import { syncUserIdentityToDynatrace } from './syncUserIdentityToDynatrace';
import { tapJackingWithCoreMonitoring } from './tapJackingGuard';

interface DebugRecord {
  version: string;
  runtimeVersion: string;
  integritySignatures: Record<string, string>;
  /**
   * Missing until the device id has arrived, and for good if that fails or the vendor is disabled.
   */
  sessionMarker?: string;
}

function publishDebugRecord(): DebugRecord {
  const integritySignatures = readIntegritySignatures();
  const { shortVersion: version, runtimeVersion } = UpdatesManager;
  const record: DebugRecord = { version, runtimeVersion, integritySignatures };
  (globalThis as { __vrn_debug?: DebugRecord }).__vrn_debug = record;
  console.info('Controlled Component Integrity Signatures', integritySignatures);
  return record;
}

/** Lets support find one run of the app among those of a device. */
async function markSession(record: DebugRecord): Promise<void> {
  try {
    // An id of "device-1" at time 1000 gives "device-1-1000".
    const marker = `${await getUniqueDeviceID()}-${platformNow()}`;
    monitoring.setSessionAttribute('session_marker', marker);
    // The record is the same object that globalThis holds, so the marker shows up there late.
    record.sessionMarker = marker;
  } catch (error) {
    // Caught here because the caller doesn't wait: otherwise a failed device id would be an
    // unhandled rejection.
    console.warn('[Core Monitoring]', error);
  }
}

function startMonitors(): void {
  startPerformanceMonitor({ intervalMs: 30_000, memoryThresholdMB: 200, reportOnLowMemory: true });
  startNetworkLatencyMonitor({ thresholdMs: 3000, rateLimitIntervalMs: 30_000 });
  startHitchHangMonitor({
    enabled: true,
    samplingRate: 0.1,
    hangThresholdMs: 250,
    pingIntervalMs: 100,
    reportingWindowMs: 10_000,
    hitchRatioThreshold: 0.1,
    debug: false,
  });
  tapJackingWithCoreMonitoring.start();
}

/** Once, early in the start: what is reported before it reaches nobody. */
export function bootstrapMonitoring(): void {
  const record = publishDebugRecord();
  // Comes before the check of the vendor, so it runs in both cases.
  initStartupMonitor({ debug: false });
  if (!dynatraceConfig.enabled) {
    console.warn('[Core Monitoring] Dynatrace is not enabled for this environment.');
    // Nothing below runs without the vendor, and that includes the performance, latency and hang
    // monitors.
    return;
  }

  const provider = new DynatraceRNMonitoring();
  monitoring.init(provider);
  monitoring.enableBackgroundDetection((onBackground, onForeground) =>
    AppState.addEventListener('change', (state) => {
      // Other states, such as "inactive" on iOS, call neither, so a short interruption doesn't
      // pause the monitors.
      if (state === 'background') onBackground();
      if (state === 'active') onForeground();
    }),
  );
  // Works on a copy, and its own field comes last so that it wins over one in the event.
  provider.addEventModifier((event) => ({ ...event, 'event_properties.is_dev_build': false }));
  monitoring.setSessionAttribute('is_dev_build', false);
  void markSession(record);
  observe(() => {
    const code = jurisdiction$.jurisdictionCode.get();
    // Without a code nothing is sent, and the session keeps the region it had: after "nj" and then
    // null it is still "nj".
    if (code) monitoring.setSessionAttribute('region', code);
  });
  syncUserIdentityToDynatrace(provider, authService.authState.user);
  whenIdle(startMonitors);
}
