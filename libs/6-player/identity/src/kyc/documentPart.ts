import { File } from 'expo-file-system';

/** A photograph as part of a form: its bytes are read when the form is sent. */
export async function readDocumentPart(uri: string, name: string): Promise<Blob> {
  // All that the phone's `fetch` reads of a part. The file itself would bring the camera's name along.
  const bytes = async () => new Uint8Array(await new File(uri).arrayBuffer());
  return { name, type: 'image/jpeg', bytes } as unknown as Blob;
}
