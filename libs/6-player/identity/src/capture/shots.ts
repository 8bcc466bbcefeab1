/*
 * Chooses the wording, camera and frame shape for the picture the player is about to take. The two
 * selfie cases are settled first and return shared constants; other documents get a fresh object
 * whose title is built from the document id and the phase, with one common hint and question.
 */
import { type CapturePhase, DOCUMENT_IDS, getIssuer } from '@varantis/sign-up-journey/flow';

/** One picture that the player takes. */
interface Shot {
  title: string;
  hint: string;
  /** What the review asks about it. */
  question: string;
  facing: 'front' | 'back';
  shape: 'document' | 'face';
}

const READABLE = 'Is everything sharp, and can each word be read?';
const FRAME = 'Fill the frame, in good light and without reflections.';

const SELFIE: Shot = {
  title: 'Take a selfie',
  hint: 'Look straight ahead, with your whole face in the circle.',
  question: 'Is your whole face in the picture, and sharp?',
  facing: 'front',
  shape: 'face',
};

const WITH_ID: Shot = {
  title: 'Take a selfie with your ID',
  hint: 'Hold your ID beside your face, so that both can be seen.',
  question: 'Are your face and your ID both sharp?',
  facing: 'front',
  shape: 'document',
};

function subjectOf(documentId: string | null): string {
  if (documentId === DOCUMENT_IDS.DRIVER_LICENSE) return "driver's license";
  // Null and unlisted ids fall through to "document", so the title still reads as a whole
  // sentence.
  return documentId === DOCUMENT_IDS.STATE_ID ? `${getIssuer().toLowerCase()} ID` : 'document';
}

export function getShot(documentId: string | null, phase: CapturePhase): Shot {
  // The phase wins over the document: a passport in the 'selfie' phase yields the selfie.
  if (phase === 'selfie' || documentId === DOCUMENT_IDS.SELFIE) return SELFIE;
  if (documentId === DOCUMENT_IDS.SELFIE_WITH_ID) return WITH_ID;
  // A passport has the same title in either phase. For the rest, 'back' with a driver's license
  // gives "Back of your driver's license".
  const title =
    documentId === DOCUMENT_IDS.PASSPORT
      ? 'Photo page of your passport'
      : `${phase === 'back' ? 'Back' : 'Front'} of your ${subjectOf(documentId)}`;
  return { title, hint: FRAME, question: READABLE, facing: 'back', shape: 'document' };
}
