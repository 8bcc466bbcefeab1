/*
 * Turns the state and texts of the journey into the labels that reports carry. The step position
 * comes from the flow store at the moment of the call, while documents and photo phases are looked
 * up in fixed maps.
 */
import { type CapturePhase, DOCUMENT_IDS } from '../flow/documents';
import { currentIndex$, screens$ } from '../flow/flowStore';

/** The step on display, counted from 1. */
export const getFlowPosition = (): { stepNumber: number; totalSteps: number } => ({
  stepNumber: currentIndex$.peek() + 1,
  totalSteps: screens$.peek().length,
});

/** "Continue to Terms!" gives "continue_to_terms". */
export const ctaId = (text: string | null | undefined): string | null =>
  text?.trim()
    ? text
        .toLowerCase()
        .replaceAll(/[^a-z0-9]+/g, '_')
        .replaceAll(/^_+|_+$/g, '')
    : null;

const idTypes = new Map<string, string>([
  [DOCUMENT_IDS.DRIVER_LICENSE, 'drivers_license'],
  [DOCUMENT_IDS.STATE_ID, 'state_id'],
  [DOCUMENT_IDS.PASSPORT, 'passport'],
]);

/**
 * Null, undefined and an id that is not in the map all give null, whereas `photoType` gives
 * undefined for an unknown phase.
 */
export const idTypeSelected = (documentId: string | null | undefined): string | null =>
  idTypes.get(documentId ?? '') ?? null;

const photoTypes = new Map<string, string>([
  ['front', 'id_front'],
  ['back', 'id_back'],
  ['selfie', 'selfie'],
]);

export const photoType = (phase: CapturePhase): string | undefined => photoTypes.get(phase);
