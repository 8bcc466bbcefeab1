import { createRecorderProvider } from '@varantis/core-monitoring';
import type { DynatraceSdk, EventModifier, EventProperties } from './dynatrace.types';

const METRIC = 'event_properties.metric';

/**
 * Takes the place of the vendor's agent, which this build doesn't hold: events go to the recorder,
 * which takes tokens out of them. Put the agent's own module here to report to the vendor.
 */
export function loadDynatraceSdk(): DynatraceSdk {
  const recorder = createRecorderProvider();
  const modifiers = new Set<EventModifier>();
  const modified = (properties: EventProperties) =>
    [...modifiers].reduce((event, modifier) => modifier(event), { ...properties });

  return {
    sendSessionPropertyEvent(properties) {
      for (const [name, value] of Object.entries(properties)) {
        recorder.onSetSessionAttribute(name.replace('session_properties.', ''), value as string | boolean);
      }
    },
    sendEvent(properties) {
      const event = modified(properties);
      recorder.onCaptureAction(String(event['event_properties.domain']), { ...event, metric: event[METRIC] });
    },
    sendExceptionEvent(error, properties) {
      const event = modified(properties);
      recorder.onCaptureError(error, { ...event, metric: event[METRIC] });
    },
    identifyUser: (id) => recorder.onRecordBreadCrumb('identify_user', { id }),
    addEventModifier: (modifier) => void modifiers.add(modifier),
    removeEventModifier: (modifier) => modifiers.delete(modifier),
    endSession: () => recorder.onRecordBreadCrumb('end_session'),
  };
}
