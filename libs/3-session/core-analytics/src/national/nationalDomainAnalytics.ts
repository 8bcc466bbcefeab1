/*
 * Turns what happens on the national landing page into named GA4 events. The exported functions
 * fix the event name and parameter keys and pass them to one helper, which doesn't wait for the
 * result and sends a rejection to the debug log.
 */
import type { AnalyticsParameters } from '../client/types';
import { debugLog } from '../debug/debugLog';
import { ga4Analytics } from '../providers/GA4Analytics';

/** The national landing page reports to this one service only, past the analytics client. */
function track(name: string, parameters?: AnalyticsParameters): void {
  // The triggers, stripping and queueing of a provider lane don't apply on this path.
  ga4Analytics.onLogEvent({ name, parameters }).catch((error: unknown) => {
    debugLog(`[NationalDomainAnalytics] ${name} failed:`, error);
  });
}

export function trackLandingPageStart(): void {
  debugLog('[NationalDomainAnalytics] landing_page_start');
  track('landing_page_start', { page_path: '/', page_title: 'National Domain Landing Page' });
}

export function trackCtaClick(cta_text: string, cta_location: string, cta_url?: string): void {
  // Spreading undefined or an empty string adds no key, so a missing address leaves the parameter
  // out altogether.
  track('cta_click', { cta_text, cta_location, ...(cta_url && { cta_url }) });
}

export function trackFormSubmit(form_name: string, extra?: AnalyticsParameters): void {
  // The extra fields come last, so a form_name among them replaces the argument.
  track('form_submit', { form_name, ...extra });
}

export function trackNavigation(nav_component: string, nav_link_text: string, nav_link_url?: string): void {
  track('navigation', { nav_component, nav_link_text, ...(nav_link_url && { nav_link_url }) });
}

export function trackSessionPageViewRecovery(): void {
  track('session_page_view_recovery');
}

export function trackFormNext(form_name: string, form_step_number: number, form_step_name?: string): void {
  // The step number is sent even when it is 0; only the name is optional.
  track('form_next', { form_name, form_step_number, ...(form_step_name && { form_step_name }) });
}
