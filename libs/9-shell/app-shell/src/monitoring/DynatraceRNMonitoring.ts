/*
 * Passes the app's monitoring calls to the vendor's agent, translating attributes into flat,
 * prefixed names on the way. The agent is held in a module variable that the first construction
 * fills, and the methods that reach it go through attempt, which turns a missing agent or a thrown
 * error into undefined.
 */
import { type Attributes, DOMAIN, type MonitoringProvider } from '@varantis/core-monitoring';
import type { DynatraceSdk, EventModifier } from './dynatrace.types';
import { loadDynatraceSdk } from './dynatraceSdk';
import { flattenAttributes } from './flattenAttributes';

/**
 * Failure to load ends in undefined and a warning, which leaves the provider usable but silent.
 */
function load(): DynatraceSdk | undefined {
  try {
    return loadDynatraceSdk();
  } catch (error) {
    console.warn('[Dynatrace] Native module not available:', error);
    return undefined;
  }
}

let sdk: DynatraceSdk | undefined;

/** A vendor's agent that fails is no reason for the app to. */
function attempt<T>(what: string, call: (agent: DynatraceSdk) => T): T | undefined {
  // True before the first construction and after a failed load; the call is dropped, not queued.
  if (!sdk) return undefined;
  try {
    return call(sdk);
  } catch (error) {
    console.warn(`[Dynatrace] ${what} failed:`, error);
    return undefined;
  }
}

/** Monitoring for the vendor's agent. There is one: a second `new` gives the first again. */
export class DynatraceRNMonitoring implements MonitoringProvider {
  private static instance: DynatraceRNMonitoring | undefined;

  constructor() {
    // Returning an object from a constructor replaces the new one, so load isn't run again, even
    // if it failed the first time.
    if (DynatraceRNMonitoring.instance) return DynatraceRNMonitoring.instance;
    DynatraceRNMonitoring.instance = this;
    sdk = load();
  }

  onInit(): void {}

  onSetSessionAttribute(name: string, value: string | boolean): void {
    attempt(`setSessionAttribute('${name}')`, (agent) =>
      agent.sendSessionPropertyEvent({ [`session_properties.${name}`]: value }),
    );
  }

  onRemoveSessionAttribute(_name: string): void {}

  /**
   * For "betting" with { metric: 'bet.placed', value: 3 } the event holds event_properties.domain,
   * .metric and .value. An attribute called domain would override the argument, because the
   * attributes are spread last.
   */
  onCaptureAction(domain: string, attributes: Attributes): void {
    attempt(`captureAction('${domain}')`, (agent) =>
      agent.sendEvent({ 'event_properties.domain': domain, ...flattenAttributes(attributes) }),
    );
  }

  onCaptureError(error: Error, attributes: Attributes): void {
    attempt('captureError', (agent) => agent.sendExceptionEvent(error, flattenAttributes(attributes)));
  }

  onRecordBreadCrumb(name: string, attributes?: Attributes): void {
    attempt(`recordBreadCrumb('${name}')`, (agent) =>
      agent.sendEvent({
        'event_properties.domain': DOMAIN.BREADCRUMB,
        'event_properties.metric': name,
        ...(attributes && flattenAttributes(attributes)),
      }),
    );
  }

  identifyUser(id: string | null): void {
    attempt('identifyUser', (agent) => agent.identifyUser(id));
  }

  /**
   * Hands the modifier back even if the agent didn't take it; removal needs this same function.
   */
  addEventModifier(modifier: EventModifier): EventModifier {
    attempt('addEventModifier', (agent) => agent.addEventModifier(modifier));
    return modifier;
  }

  removeEventModifier(modifier: EventModifier): boolean {
    // False covers a missing agent and a failed call as well as the agent's own answer.
    return attempt('removeEventModifier', (agent) => agent.removeEventModifier(modifier)) ?? false;
  }

  endSession(): void {
    attempt('endSession', (agent) => agent.endSession());
  }
}
