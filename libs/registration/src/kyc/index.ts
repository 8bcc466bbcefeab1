// What the screens of verification share, without a view.
export {
  CAPTURE_STEPS,
  CAPTURE_SUBFLOW_SCREENS,
  clearCachedDocuments,
  DESKTOP_CONTENT_WIDTH,
  DESKTOP_FORM_WIDTH,
  DOCS_JOURNEY_ROUTES,
  DOCUMENT_IDS,
  getCachedDocuments,
  getDocumentConfig,
  hasCachedDocuments,
  mapAdhocRequestToCaptureDocs,
  setCachedDocuments,
  SUBMITTING_SCREEN,
  TABLET_FORM_WIDTH,
} from './documents';
export type { CachedDocuments, CapturePhase, DocumentImages } from './documents';
export { kyc$, kycActions } from './kycStore';
export type { AttestationPlayerDetails, CaptureContext, KycState } from './kycStore';
