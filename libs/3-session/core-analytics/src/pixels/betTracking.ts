/*
 * Sends betting events with their tracking metadata to the pixel service. A request is checked for
 * metadata and a jurisdiction, validated, and passed to the dispatcher, which sends or queues it.
 * One entry point lets the caller see failures; the other wraps it and turns them into a log line
 * and a monitoring report. The import of sendPixelEvent is there for its side effect: it
 * configures the dispatcher's send function.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { z } from 'zod';
import { debugLog } from '../debug/debugLog';
import { APP_SOURCE } from './pixelBody';
import { dispatchPixelEvent } from './pixelEventDispatcher';
import './sendPixelEvent';

export const BetTrackingEventType = {
  CANNED_SGP: 'canned_sgp',
  UPSELL_CLICK: 'upsell_click',
  UPSELL_IMPRESSION: 'upsell_impression',
  UPSELL_BET_PLACEMENT: 'upsell_bet_placement',
} as const;
export type BetTrackingEventType = (typeof BetTrackingEventType)[keyof typeof BetTrackingEventType];

export const SelectionTrackingMetadataSchema = z.object({
  trackingId: z.string(),
  name: z.string(),
  selectionIds: z.array(z.string()).optional(),
  /** Milliseconds since the epoch. */
  time: z.number(),
  position: z.number(),
  pageContext: z.string(),
  type: z.string().optional(),
  isLive: z.string().optional(),
  appSectionName: z.string().optional(),
});
type SelectionTrackingMetadata = z.infer<typeof SelectionTrackingMetadataSchema>;

/**
 * Requires at least one metadata item and non-empty codes. Keys that the schema doesn't name are
 * stripped by the parse, so a new field must be added here or it never reaches the service.
 */
export const BetTrackingBodySchema = z.object({
  appSource: z.string().min(1),
  domainCode: z.string().min(1),
  betTrackingMetadata: z.array(SelectionTrackingMetadataSchema).min(1),
  betIds: z.array(z.string()).optional(),
});

export interface BetTrackingRequest {
  eventType: BetTrackingEventType;
  /** Code of the jurisdiction in which the betting happened. */
  domainCode: string;
  betTrackingMetadata: SelectionTrackingMetadata[];
  betIds?: string[];
  /**
   * Used for the request's address only; the body carries domainCode. When absent or empty, the
   * current jurisdiction is used.
   */
  jurisdiction?: string;
}

const log = (...values: unknown[]): void => debugLog('[PixelServiceBetting]', ...values);

/** Completes when the event was sent, queued or skipped. */
export async function sendBetTrackingEvent(request: BetTrackingRequest): Promise<void> {
  const { eventType, domainCode, betTrackingMetadata, betIds } = request;
  // This has to come before the parse, which would throw on an empty list; here it is a quiet
  // skip.
  if (betTrackingMetadata.length === 0) {
    log(`${eventType} skipped — no tracking metadata`);
    return;
  }
  const jurisdiction = request.jurisdiction || getCurrentJurisdiction()?.jurisdictionCode;
  if (!jurisdiction) {
    log(`${eventType} skipped — no jurisdiction available`);
    return;
  }
  // Throws on an invalid body before anything is sent or queued. An empty betIds list adds no key:
  // [] is left out, ['b1'] is kept.
  const body = BetTrackingBodySchema.parse({
    appSource: APP_SOURCE,
    domainCode,
    betTrackingMetadata,
    ...(betIds?.length && { betIds }),
  });
  await dispatchPixelEvent(eventType, body, jurisdiction);
}

/** Returns at once and never fails: a press on the betslip doesn't depend on its pixel. */
export function safeSendBetTrackingEvent(request: BetTrackingRequest): void {
  // Since the function is async, a throw from the parse also arrives here as a rejection.
  sendBetTrackingEvent(request).catch((error: unknown) => {
    log(`${request.eventType} failed`, error);
    monitoring.captureError(error instanceof Error ? error : new Error(String(error)), {
      domain: DOMAIN.APP_PERFORMANCE,
      metric: 'pixel_service.bet_tracking_failed',
      context: createEventContext({ eventType: request.eventType }),
    });
  });
}
