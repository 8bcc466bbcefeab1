export { clearStorageForTests } from './clearStorageForTests';
export { DeviceStorageAdapter } from './DeviceStorageAdapter';
export { createEncryptedStorage } from './encryptedStorage';
export { createObservablePersistPlugin } from './observablePersistPlugin';
export { createPersistentStorage } from './persistentStorage';
export { createSecureStorage } from './secureStorage';
export { readStoredRecord, registerStorageReporter } from './storedRecord';
export type { KeyValueStorage } from './types';
