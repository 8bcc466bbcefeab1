/*
 * Sorts the current jurisdiction into national, valid or invalid, and reports the invalid case.
 * The judging is a plain function of the code and the mode; the hook memoizes its result and does
 * the reporting in an effect. Callers get the error as a value, and nothing is thrown.
 */
import { type CasinoState, isCasinoSupportedState } from '@varantis/core-buildtime-config';
import { getCountry, useEffectiveJurisdiction, useIsNationalMode } from '@varantis/core-jurisdiction';
import { useEffect, useMemo } from 'react';
import { reportError } from '../runner/failures';

export interface CasinoRegion {
  jurisdictionCode: CasinoState;
  countryCode: 'ca' | 'us';
  stateCode: CasinoState;
}

class CasinoJurisdictionError extends Error {
  override name = 'CasinoJurisdictionError';
  code = 'INVALID_CASINO_JURISDICTION';

  constructor(readonly jurisdiction: string) {
    super(`Casino feature requested in a non-casino jurisdiction: ${jurisdiction}`);
  }
}

/**
 * `status` decides which fields exist: check for `valid` before reading `region`.
 */
type CasinoJurisdiction =
  | { status: 'national'; error: null }
  | { status: 'valid'; region: CasinoRegion; error: null }
  | { status: 'invalid'; jurisdiction: string; error: CasinoJurisdictionError };

function judge(code: string, isNational: boolean): CasinoJurisdiction {
  // National mode is decided first, so the code is not examined there and cannot be invalid.
  if (isNational) return { status: 'national', error: null };
  if (!isCasinoSupportedState(code)) {
    return { status: 'invalid', jurisdiction: code, error: new CasinoJurisdictionError(code) };
  }
  const countryCode = getCountry(code);
  return { status: 'valid', region: { jurisdictionCode: code, countryCode, stateCode: code }, error: null };
}

/**
 * Whether a casino feature may run here, and for which region. The result stays the same object
 * until the jurisdiction changes, so work can be keyed on it. `source` names the caller in reports.
 */
export function useCasinoValidJurisdiction(source?: string): CasinoJurisdiction {
  const code = useEffectiveJurisdiction()?.jurisdictionCode ?? '';
  const isNational = useIsNationalMode();
  const result = useMemo(() => judge(code, isNational), [code, isNational]);
  // Reporting waits for the effect, so rendering has no side effects. The stable `result` keeps
  // ordinary renders from reporting again; a changed code, mode or `source` does report again.
  useEffect(() => {
    if (result.status !== 'invalid') return;
    const context = { jurisdiction: code, isNational, source: source ?? 'unknown' };
    reportError(result.error, 'casino_jurisdiction.invalid', context);
  }, [result, code, isNational, source]);
  return result;
}
