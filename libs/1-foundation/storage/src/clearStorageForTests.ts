import { device } from './device';
import { clearMemoryKeeper } from './memoryStorage';

/** Both kinds of storage answer from memory in unit tests; this empties them between two tests. */
export function clearStorageForTests(): void {
  device().clearAll();
  clearMemoryKeeper();
}
