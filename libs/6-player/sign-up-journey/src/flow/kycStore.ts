/*
 * Keeps the state of an identity check in one observable: the quiz with its answers, and the
 * photographing of documents. `kycActions` changes it, mostly by merging a few fields and leaving
 * the rest. A photograph goes from `captureImage` to `confirmImage` or `retakeImage`, and
 * `getNextCapturePhase` then tells which side `setCapturePhase` should turn to. A change of player
 * resets all but `registrationInProgress`, which the sign-up flow reads to decide whether its own
 * journey survives the login.
 */
import type { KbaQuestion } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { batch, observable } from '@varantis/state';
import { getDocumentConfig, getPhaseAfter, type CapturePhase } from './documents';

/** Why documents are photographed. */
export type CaptureContext =
  | { type: 'standard' }
  | { type: 'registration' }
  | { type: 'adhoc'; requestId: string; documentTypes: string[] }
  | { type: 'tethered'; geoToken: string };

interface KycState {
  entryContext: 'registration' | 'account' | null;
  rejectionReason: string | null;
  isLoading: boolean;
  error: string | null;
  /** Meanwhile nobody is led to an account in another state. */
  registrationInProgress: boolean;
  genderEthnicityPrompt: { gender: boolean; ethnicity: boolean } | null;
  ssnValue: string;
  kbaQuestions: KbaQuestion[];
  /** The chosen answer by the question's id. */
  kbaAnswers: Record<string, string>;
  kbaQuizExpiration: string | null;
  /**
   * Index into `kbaQuestions` of the question to answer next. It equals the length of the list
   * once the last one is answered.
   */
  kbaCurrentQuestion: number;
  isKbaSubmitting: boolean;
  /** No answer came to the quiz. Sent again, also after leaving its page, it could count as another try. */
  isKbaUnsettled: boolean;
  captureContext: CaptureContext;
  captureGroup: 'verification' | 'registration';
  captureInProgress: boolean;
  selectedDocumentId: string | null;
  capturePhase: CapturePhase;
  /** Confirmed photographs. */
  capturedImages: Partial<Record<CapturePhase, string>>;
  /** The photograph just taken, not confirmed yet. */
  latestCaptureUri: string | null;
  isUploading: boolean;
  captureAttempts: Partial<Record<CapturePhase, number>>;
}

/**
 * Shared by `newRun` and `clearCapturedData`, so that both start a capture alike.
 * `captureContext`, `captureGroup`, `captureInProgress` and `isUploading` are not part of it and
 * outlive a clearing of the photographs.
 */
const newCapture = (): Pick<
  KycState,
  'capturedImages' | 'latestCaptureUri' | 'selectedDocumentId' | 'capturePhase' | 'captureAttempts'
> => ({
  capturedImages: {},
  latestCaptureUri: null,
  selectedDocumentId: null,
  capturePhase: 'front',
  captureAttempts: {},
});

const newRun = (): KycState => ({
  entryContext: null,
  rejectionReason: null,
  isLoading: false,
  error: null,
  registrationInProgress: false,
  genderEthnicityPrompt: null,
  ssnValue: '',
  kbaQuestions: [],
  kbaAnswers: {},
  kbaQuizExpiration: null,
  kbaCurrentQuestion: 0,
  isKbaSubmitting: false,
  isKbaUnsettled: false,
  captureContext: { type: 'standard' },
  captureGroup: 'verification',
  captureInProgress: false,
  isUploading: false,
  ...newCapture(),
});

/** What the screens of verification share while a player works through them. */
export const kyc$ = observable<KycState>(newRun());

function assign(fields: Partial<KycState>): void {
  kyc$.assign(fields);
}

/**
 * Ties the type of the value to the field, so a setter made for one field refuses the value of
 * another.
 */
const setter =
  <Field extends keyof KycState>(field: Field) =>
  (value: KycState[Field]): void =>
    assign({ [field]: value });

export const kycActions = {
  setEntryContext: setter('entryContext'),
  setCaptureContext: setter('captureContext'),
  setCaptureGroup: setter('captureGroup'),
  setCaptureInProgress: setter('captureInProgress'),
  setRegistrationInProgress: setter('registrationInProgress'),
  setSsnValue: setter('ssnValue'),
  setKbaQuizExpiration: setter('kbaQuizExpiration'),
  setKbaSubmitting: setter('isKbaSubmitting'),
  setKbaUnsettled: setter('isKbaUnsettled'),
  setLoading: setter('isLoading'),
  setUploading: setter('isUploading'),
  setError: setter('error'),
  setGenderEthnicityPrompt: setter('genderEthnicityPrompt'),

  // Clears `registrationInProgress` too, unlike the reset on a change of player below.
  reset: (): void => kyc$.set(newRun()),

  setKbaQuestions(kbaQuestions: KbaQuestion[]): void {
    // In one batch, so that nobody who follows the state sees new questions with old answers or an
    // old index. The expiration is not touched and has to be set on its own.
    batch(() => {
      kycActions.resetKbaAnswers();
      assign({ kbaQuestions, isKbaUnsettled: false });
    });
  },
  addKbaAnswer(questionId: string, answer: string): void {
    const { kbaAnswers, kbaCurrentQuestion } = kyc$.peek();
    assign({
      kbaAnswers: { ...kbaAnswers, [questionId]: answer },
      kbaCurrentQuestion: kbaCurrentQuestion + 1,
    });
  },
  // The index points past the last answer, so the one to remove is at index - 1: at 2, the answer
  // to question 1 goes and the index becomes 1. At 0 nothing happens.
  removeLastKbaAnswer(): void {
    const { kbaAnswers, kbaCurrentQuestion, kbaQuestions } = kyc$.peek();
    if (kbaCurrentQuestion <= 0) return;
    const last = kbaQuestions[kbaCurrentQuestion - 1]?.id;
    assign({
      kbaAnswers: Object.fromEntries(Object.entries(kbaAnswers).filter(([id]) => id !== last)),
      kbaCurrentQuestion: kbaCurrentQuestion - 1,
    });
  },
  resetKbaAnswers: (): void => assign({ kbaAnswers: {}, kbaCurrentQuestion: 0 }),

  // `captureAttempts` stays, so the counts run on from one document to the next until
  // `clearCapturedData` or a reset.
  selectDocument: (selectedDocumentId: string): void =>
    assign({ selectedDocumentId, capturePhase: 'front', capturedImages: {}, latestCaptureUri: null }),
  // Drops a photograph that is not confirmed yet. Call `confirmImage` first, as it files the
  // photograph under the phase that is current at that moment.
  setCapturePhase: (capturePhase: CapturePhase): void => assign({ capturePhase, latestCaptureUri: null }),
  captureImage: (uri: string): void => assign({ latestCaptureUri: uri }),
  confirmImage(): void {
    const { latestCaptureUri, capturePhase, capturedImages } = kyc$.peek();
    // Without a photograph nothing changes, so a second tap on confirm does no harm: the first has
    // already emptied `latestCaptureUri`.
    if (latestCaptureUri) {
      assign({ capturedImages: { ...capturedImages, [capturePhase]: latestCaptureUri }, latestCaptureUri: null });
    }
  },
  retakeImage: (): void => assign({ latestCaptureUri: null }),
  // Returns the count including this attempt: 1 for the first of a phase, 2 for the next. Other
  // phases keep theirs.
  countCaptureAttempt(phase: CapturePhase): number {
    const captureAttempts = kyc$.captureAttempts.peek();
    const count = (captureAttempts[phase] ?? 0) + 1;
    assign({ captureAttempts: { ...captureAttempts, [phase]: count } });
    return count;
  },
  /** The operator's own requests take one photograph for each document. */
  getNextCapturePhase(): CapturePhase | null {
    // Only answers and does not move on: the caller hands the phase to `setCapturePhase`. Null
    // also comes back while no document is selected.
    const { selectedDocumentId, captureContext, capturePhase } = kyc$.peek();
    if (!selectedDocumentId || captureContext.type === 'adhoc') return null;
    return getPhaseAfter(capturePhase, getDocumentConfig(selectedDocumentId));
  },
  clearCapturedData: (): void => assign(newCapture()),
};

playerScope.register({
  name: 'identity verification',
  // A sign-up ends with a login of the new player, while its screens are still open.
  reset: () => kyc$.set({ ...newRun(), registrationInProgress: kyc$.registrationInProgress.peek() }),
});
