/*
 * Turns the photographs taken of one document into a form for upload, leaving out each side that
 * has no picture.
 */
import { DOCUMENT_IDS, type DocumentImages } from '@varantis/sign-up-journey/flow';
import { readDocumentPart } from './documentPart';

const SELFIES: readonly string[] = [DOCUMENT_IDS.SELFIE_WITH_ID, DOCUMENT_IDS.SELFIE];

export async function buildDocumentFormData(documentType: string, images: DocumentImages): Promise<FormData> {
  const form = new FormData();
  // With a selfie type the front picture goes out as the part 'selfie', though its name still ends
  // in '-front.jpg'.
  const parts = [
    [SELFIES.includes(documentType) ? 'selfie' : 'front', images.front, `${documentType}-front.jpg`],
    ['back', images.back, `${documentType}-back.jpg`],
    ['selfie', images.selfie, 'selfie.jpg'],
  ] as const;
  for (const [part, uri, name] of parts) {
    if (uri) form.append(part, await readDocumentPart(uri, name));
  }
  return form;
}
