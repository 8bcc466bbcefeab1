import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { observable } from '@varantis/state';

/** The screens of the document capture, by the last segment of their address. */
export const CAPTURE_STEPS = ['consent', 'document', 'capture', 'review'] as const;
const SUBMITTING_SCREEN = 'submitting';
export const CAPTURE_SUBFLOW_SCREENS = [...CAPTURE_STEPS, SUBMITTING_SCREEN] as const;
/** Whoever leaves verification from one of these has given up on their documents. */
export const DOCS_JOURNEY_ROUTES: ReadonlySet<string> = new Set([
  ...CAPTURE_STEPS,
  'doc-upload',
  'dormancy-reactivation',
]);

export const DESKTOP_FORM_WIDTH = 477;
export const DESKTOP_CONTENT_WIDTH = 677;
export const TABLET_FORM_WIDTH = 540;

/** By the names that the identity service knows them by. */
export const DOCUMENT_IDS = {
  DRIVER_LICENSE: 'DrivingLicense',
  STATE_ID: 'IdentityCard',
  PASSPORT: 'Passport',
  SELFIE_WITH_ID: 'SelfieWithId',
  SELFIE: 'Selfie',
} as const;

const NAMES = new Map<string, string>([
  [DOCUMENT_IDS.DRIVER_LICENSE, "Driver's license"],
  [DOCUMENT_IDS.PASSPORT, 'Passport'],
  [DOCUMENT_IDS.SELFIE_WITH_ID, 'A selfie in which you hold your ID'],
  [DOCUMENT_IDS.SELFIE, 'A selfie'],
]);

/** Who issues identity cards, and asks for the check: the state, or the province. */
export const getIssuer = (): 'State' | 'Provincial' =>
  isCanadianRegion(getCurrentJurisdiction()?.jurisdictionCode) ? 'Provincial' : 'State';

export const getDocumentName = (id: string): string =>
  id === DOCUMENT_IDS.STATE_ID ? `${getIssuer()} ID` : (NAMES.get(id) ?? id);

export type CapturePhase = 'front' | 'back' | 'selfie';

interface DocumentConfig {
  /** Nothing is printed on its back. */
  frontOnly: boolean;
  skipSelfie: boolean;
}

const catalogue = new Map<string, DocumentConfig>([
  [DOCUMENT_IDS.DRIVER_LICENSE, { frontOnly: false, skipSelfie: false }],
  [DOCUMENT_IDS.STATE_ID, { frontOnly: false, skipSelfie: false }],
  [DOCUMENT_IDS.PASSPORT, { frontOnly: true, skipSelfie: false }],
  [DOCUMENT_IDS.SELFIE_WITH_ID, { frontOnly: true, skipSelfie: true }],
  [DOCUMENT_IDS.SELFIE, { frontOnly: true, skipSelfie: true }],
]);

export const getDocumentConfig = (id: string | null): DocumentConfig | undefined => catalogue.get(id ?? '');

export function getPhaseAfter(phase: CapturePhase, config: DocumentConfig | undefined): CapturePhase | null {
  if (phase === 'selfie' || config?.skipSelfie) return null;
  return phase === 'front' && !config?.frontOnly ? 'back' : 'selfie';
}

/** The documents that answer a request of the operator. One that the app can't photograph is left out. */
export const mapAdhocRequestToCaptureDocs = (
  { documentTypes }: { documentTypes: readonly string[] },
  _jurisdictionCode?: string,
): string[] => documentTypes.filter((id) => catalogue.has(id));

export interface DocumentImages {
  front?: string;
  back?: string;
  selfie?: string;
}

interface CachedDocuments {
  documentType: string;
  images: DocumentImages;
  /** The player whose account this registration opened. Nobody else's verification may send them. */
  playerId?: string;
}

/** Photographs taken while signing up, until there is an account that they belong to. In memory alone. */
export const cachedDocuments$ = observable<CachedDocuments | null>(null);

export function setCachedDocuments(documentType: string, images: DocumentImages): void {
  cachedDocuments$.set({ documentType, images });
}
export function assignCachedDocuments(playerId: string): void {
  if (hasCachedDocuments()) cachedDocuments$.assign({ playerId });
}
export const getCachedDocuments = (): CachedDocuments | null => cachedDocuments$.peek();
const hasCachedDocuments = (): boolean => getCachedDocuments() !== null;
export function clearCachedDocuments(): void {
  cachedDocuments$.set(null);
}
