import { observe } from '@varantis/state';
import { Directory, File, Paths } from 'expo-file-system';
import { cachedDocuments$, kyc$ } from '@varantis/sign-up-journey/flow';

// The camera leaves its pictures in files. Those of somebody's papers must not outlive their use.

const taken = new Set<string>();

/** The types of the package's browser half lack them. */
interface Removable {
  exists: boolean;
  delete(): void;
}

function remove(entry: object): void {
  try {
    const file = entry as Removable;
    if (file.exists) file.delete();
  } catch {
    // The system empties this folder as well.
  }
}

function removeForgotten(): void {
  const held = { ...cachedDocuments$.get()?.images, latest: kyc$.latestCaptureUri.get() };
  const inUse = new Set([...Object.values(held), ...Object.values(kyc$.capturedImages.get())]);
  for (const uri of taken) {
    if (inUse.has(uri)) continue;
    taken.delete(uri);
    remove(new File(uri));
  }
}

observe(removeForgotten);

/** The picture's file is deleted as soon as nobody holds its address any more. */
export function keepPicture(uri: string): string {
  taken.add(uri);
  // Whoever asked for it may have left meanwhile.
  setTimeout(removeForgotten, 0);
  return uri;
}

/**
 * Those left by an app that was ended in the middle, which nothing remembers. Called before a picture is taken:
 * on a phone this module runs only once something of it is used, and would take the first new picture with it.
 */
export function removeLeftovers(): void {
  if (taken.size === 0) remove(new Directory(Paths.cache, 'Camera'));
}
