import { withoutNulls } from '@varantis/core-networking/answers';
import { requireOptionalNativeModule } from 'expo';
import type { PasskeyAdapter } from './passkeyAdapter.types';
import { errorText } from './passkeyErrors';

type Passkeys = typeof import('react-native-passkeys');

// The package throws while it loads if its native module is not linked.
const load = (): Passkeys | null =>
  requireOptionalNativeModule('ReactNativePasskeys') ? (require('react-native-passkeys') as Passkeys) : null;

/** The identity service writes an absent field as null, which some of the native records refuse. */
const forDevice = <Options>(options: object): Options => withoutNulls(options) as Options;

/** The native side names the cause in the message only: "UserCancelled", "DomError: NotAllowedError - …". */
function toWebAuthnError(error: unknown): unknown {
  const message = errorText(error);
  const named = (name: string) => Object.assign(new Error(message, { cause: error }), { name });
  if (/UserCancelled|NotAllowedError/.test(message)) return named('NotAllowedError');
  if (message.includes('InvalidStateError')) return named('InvalidStateError');
  // What else it says are names of its classes. Without a message the screen's own sentence shows.
  return new Error('', { cause: error });
}

async function run(ceremony: (passkeys: Passkeys) => Promise<object | null>): Promise<object> {
  const passkeys = load();
  if (!passkeys) throw new Error('Passkeys are not supported on this device');
  const credential = await ceremony(passkeys).catch((error: unknown) => {
    throw toWebAuthnError(error);
  });
  if (!credential) throw new Error('The device returned no passkey');
  return credential;
}

/** The phone's credential service, which speaks the JSON forms of Web Authentication. */
export const createPasskeyAdapter = (): PasskeyAdapter => ({
  isSupported: async () => load()?.isSupported() ?? false,
  create: (options) => run((passkeys) => passkeys.create(forDevice(options))),
  get: (options) => run((passkeys) => passkeys.get(forDevice(options))),
});
