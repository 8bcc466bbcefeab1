/*
 * Sends and checks codes through the identity service, whose API is fetched anew for every call;
 * without one, the promise rejects.
 */
import { authService, formatPhoneForPush } from '@varantis/core-auth';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';

function getIdentityApi() {
  const api = authService.getIdentityMfaApi();
  if (!api) throw new Error('The identity service is not available');
  return api;
}

/**
 * "ca-on" becomes "bq-ca-on"; other universes pass unchanged, and none gives an empty string.
 */
const getPushUniverse = () => (getCurrentApiUniverse() ?? '').replace(/^ca-/, 'bq-ca-');

export const pushMfaCode = async (phoneNumber: string) =>
  getIdentityApi().pushMfaCodeV2({ ...formatPhoneForPush(phoneNumber), universe: getPushUniverse() });

export const authenticateMfaCode = async (mfaId: string, code: string) =>
  getIdentityApi().authenticateMfaV2({ mfaId, code });
