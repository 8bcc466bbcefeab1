import * as SecureStore from 'expo-secure-store';
import { memoryKeeper, type SecretKeeper } from './memoryStorage';

// Secrets stay on this phone: neither a backup nor a new device gets them.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

const deviceKeeper: SecretKeeper = {
  read: (key) => SecureStore.getItemAsync(key, options),
  write: (key, value) => SecureStore.setItemAsync(key, value, options),
  erase: (key) => SecureStore.deleteItemAsync(key, options),
};

// Unit tests have no keystore; the persistent storage's package does the same for itself.
export const secretKeeper: SecretKeeper = process.env.JEST_WORKER_ID ? memoryKeeper : deviceKeeper;
