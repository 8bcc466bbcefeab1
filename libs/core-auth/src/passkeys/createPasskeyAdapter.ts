import { TurboModuleRegistry, type TurboModule } from 'react-native';
import type { PasskeyAdapter } from './passkeyAdapter.types';

/** The phone's credential service speaks the JSON forms of Web Authentication. */
interface PasskeysModule extends TurboModule {
  isSupported(): Promise<boolean>;
  create(optionsJson: string): Promise<string>;
  get(optionsJson: string): Promise<string>;
}

/** A build without the module has no passkeys: its phone counts as one that can't use them. */
export function createPasskeyAdapter(): PasskeyAdapter {
  const load = () => TurboModuleRegistry.get<PasskeysModule>('Passkeys');

  async function run(ceremony: 'create' | 'get', options: object): Promise<object> {
    const module = load();
    if (!module) throw new Error('Passkeys are not supported on this device');
    return JSON.parse(await module[ceremony](JSON.stringify(options))) as object;
  }

  return {
    isSupported: async () => (await load()?.isSupported()) ?? false,
    create: (options) => run('create', options),
    get: (options) => run('get', options),
  };
}
