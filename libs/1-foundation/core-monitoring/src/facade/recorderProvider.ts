import { recorder } from '@varantis/platform';
import type { Attributes, MonitoringProvider } from './types';

const BEARER = /Bearer\s+[^\s"',}]+/gi;
const SIGNED_TOKEN = /\b[\w-]{8,}\.[\w-]{8,}\.[\w-]{8,}/g;

/** Messages of errors may quote a request: no session token may leave the device that way. */
function withoutSecrets(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(BEARER, 'Bearer [removed]').replace(SIGNED_TOKEN, '[removed]');
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, withoutSecrets(entry)]));
  }
  return value;
}

function record(kind: string, name: unknown, data: Attributes = {}): void {
  recorder.record('monitoring', String(name), { kind, ...(withoutSecrets(data) as Attributes) });
}

/** The provider of a build without a vendor's agent: entries are named after their metric. */
export function createRecorderProvider(): MonitoringProvider {
  return {
    onInit() {},
    onSetSessionAttribute: (name, value) => record('sessionAttribute', name, { value }),
    onRemoveSessionAttribute: (name) => record('sessionAttribute', name),
    onCaptureAction: (domain, attributes) => record('event', attributes.metric, { domain, ...attributes }),
    onCaptureError: (error, attributes) =>
      record('error', attributes.metric, { error: error.name, message: error.message, ...attributes }),
    onRecordBreadCrumb: (name, attributes) => record('breadcrumb', name, attributes),
  };
}
