/*
 * Forwards events, screens and user data to FullStory, and does nothing while the build has it
 * disabled. Two event names are commands rather than events: they set user variables or the
 * identity. After startup the link to the session replay is attached to monitoring, without
 * holding up initialization.
 */
import { fullstoryEnabled } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';
import type { AnalyticsEvent, AnalyticsParameters, AnalyticsProvider } from '../client/types';
import { debugLog } from '../debug/debugLog';
import { fullStory } from '../vendors/fullStory';
import { readSystemProperties } from '../vendors/systemProperties';
import { FULLSTORY_TRIGGERS } from './fullstoryTriggers';

/**
 * Arrays pass as well; null has to be excluded because its typeof is 'object' too.
 */
const isRecord = (value: unknown): value is AnalyticsParameters => typeof value === 'object' && value !== null;

export class FullStoryAnalytics implements AnalyticsProvider {
  readonly triggers = FULLSTORY_TRIGGERS;

  get enabled(): boolean {
    return fullstoryEnabled;
  }

  async onInit(): Promise<void> {
    if (!this.enabled) return;
    // Not awaited, so a slow or missing session doesn't delay startup. The method catches its own
    // errors, so no rejection is left unhandled.
    void this.linkSessionToMonitoring();
    const { implementation, isDeveloperBuild, brand, platform, device, os } = readSystemProperties();
    fullStory.setUserVars({
      analytics_implementation_str: implementation,
      is_developer_build_str: isDeveloperBuild,
      system_brand_str: brand,
      system_platform_str: platform,
      system_device_str: device,
      system_os_str: os,
    });
  }

  async onLogEvent({ name, parameters = {} }: AnalyticsEvent): Promise<void> {
    if (!this.enabled) return;
    // Properties that aren't an object are replaced by an empty set of variables.
    if (name === 'fs:setProperties')
      fullStory.setUserVars(isRecord(parameters.properties) ? parameters.properties : {});
    else if (name === 'fs:setIdentity') this.identify(parameters);
    else fullStory.event(name, parameters);
  }

  async onLogScreen(screenName: string, properties: AnalyticsParameters = {}): Promise<void> {
    if (this.enabled) fullStory.startPage(screenName, { ...properties });
  }

  async setUserId(id?: string | null): Promise<void> {
    if (!this.enabled) return;
    // Null, undefined and '' all end the identity.
    if (id) fullStory.identify(id);
    else fullStory.anonymize();
  }

  async setUserProperties(properties: AnalyticsParameters): Promise<void> {
    if (!this.enabled) return;
    // Only null is filtered out: { a: 1, b: null } sends a alone, while an undefined value stays
    // in.
    fullStory.setUserVars(Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== null)));
  }

  async setUserProperty(name: string, value: unknown): Promise<void> {
    // Skips null before the call, as the filter would otherwise leave an empty set to send.
    if (value !== null) await this.setUserProperties({ [name]: value });
  }

  async getSessionURL(): Promise<string | null> {
    return this.enabled ? fullStory.getCurrentSessionURL() : null;
  }

  /** Null says that nobody is logged in. */
  private identify({ globalId, ...variables }: AnalyticsParameters): void {
    if (globalId === null) fullStory.anonymize();
    // Null has been handled above. A missing, empty or non-text id changes nothing, so such an
    // event doesn't log anyone out.
    if (typeof globalId !== 'string' || !globalId) return;
    // The identity goes first, so the variables and the event follow under the new user. The id
    // itself is not among the variables.
    fullStory.identify(globalId);
    if (Object.keys(variables).length > 0) fullStory.setUserVars(variables);
    fullStory.event('user_identified', { globalId });
  }

  private async linkSessionToMonitoring(): Promise<void> {
    try {
      const { replayStartUrl } = await fullStory.onReady();
      // Without a replay link the monitoring attribute stays unset.
      if (!replayStartUrl) return;
      monitoring.setSessionAttribute('fullstory_link', replayStartUrl);
      debugLog('FullStory session URL set:', replayStartUrl);
    } catch (error) {
      debugLog('FullStory onReady failed:', error);
    }
  }
}

export const fullstoryAnalytics = new FullStoryAnalytics();
