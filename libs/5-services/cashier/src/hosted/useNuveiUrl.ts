import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { useVUITheme } from '@varantis/ui/theme';
import { useCallback, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { getApiContext } from '../api/context';
import { CashierError, isForPlayers, toApiError } from '../api/errors';
import { isCashierDisabled } from '../flags/cashierFlags';
import { ERROR_MODAL_CONFIG } from '../modals/errorModalConfig';
import { assign, markVisit } from '../store/cashierState';
import { createPlatformNuveiService } from './nuveiApiService';

type Flow = 'deposit' | 'withdrawal';

async function fetchUrl(flow: Flow, theme: 'light' | 'dark', mfaId?: string) {
  const context = getApiContext();
  if (!context) throw new Error('Please log in again to open the cashier.');
  // The switch may have been thrown since the cashier opened.
  if (isCashierDisabled()) throw new CashierError('DISABLED', ERROR_MODAL_CONFIG.cashier_disabled.message);
  const isNative = Platform.OS !== 'web';
  const request = {
    accountId: context.playerId,
    regionCode: context.jurisdictionCode,
    isNative,
    appScheme: deeplinkingConfig.customSchemes[0],
    theme,
  };
  const service = createPlatformNuveiService(context.universe, context.jurisdictionCode);
  return flow === 'deposit' ? service.getDepositUrl(request) : service.getWithdrawalUrl({ ...request, mfaId });
}

/** The page's address. For a withdrawal that needs a code first, `withdrawal.mfaId` of the store names the code. */
export function useNuveiUrl(flow: Flow) {
  const { mode } = useVUITheme();
  // The page keeps the look that it was opened with: another address would begin the payment anew.
  const [theme] = useState<'light' | 'dark'>(mode === 'dark' ? 'dark' : 'light');
  const [url, setUrl] = useState<string | null>(null);
  const [error, setError] = useState<Error | null>(null);
  const [isLoading, setLoading] = useState(true);

  const request = useCallback(
    async (mfaId?: string) => {
      const isSameVisit = markVisit();
      setLoading(true);
      setError(null);
      setUrl(null);
      // A code that the native withdrawal asked for is none of this page's.
      if (!mfaId) assign('withdrawal', { mfaId: null });
      try {
        const answer = await fetchUrl(flow, theme, mfaId);
        if (!isSameVisit()) return;
        assign('withdrawal', { mfaId: 'requiresMfa' in answer ? answer.requiresMfa.mfaId : null });
        if ('url' in answer) setUrl(answer.url);
      } catch (thrown) {
        const { code, message } = await toApiError(thrown);
        if (!isSameVisit()) return;
        assign('withdrawal', { mfaId: null });
        setError(new Error(isForPlayers(code) ? message : 'There was a problem loading the cashier.'));
      } finally {
        setLoading(false);
      }
    },
    [flow, theme],
  );
  useEffect(() => {
    void request();
  }, [request]);
  return { url, error, isLoading, request };
}
