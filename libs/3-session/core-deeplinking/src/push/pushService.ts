import { recorder } from '@varantis/platform';

const tell = (name: string, data?: unknown): void => recorder.record('optimove', name, data);

/** This build has no account with the push service: what it would be told is recorded. */
export const pushService = {
  registerUser: (userId: string, email: string): void => tell('registerUser', { userId, email }),
  signOutUser: (): void => tell('signOutUser'),
  tell,
};
