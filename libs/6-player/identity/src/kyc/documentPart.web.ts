import { fetchWithTimeout } from '@varantis/core-networking';

/** A photograph as part of a form. */
export async function readDocumentPart(uri: string, name: string): Promise<Blob> {
  const picture = await (await fetchWithTimeout(uri)).blob();
  return new File([picture], name, { type: 'image/jpeg' });
}
