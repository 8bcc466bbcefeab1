/*
 * Shows when the payment hooks start a location check, and that a check which can't start doesn't
 * stop the payment.
 */
import { renderHook } from '@testing-library/react-native';
import { GeoCompliance } from '../store/defaultInstance';
import { performSoftGeoCheck, usePerformDepositGeoCheckRequirement } from './softChecks';

// The flag is on throughout, so the third row below can come out empty only because the caller's
// own `false` wins over it.
jest.mock('@varantis/feature-flags', () => ({ useVrnPamCashierGeoSoftCheckFlag: () => true }));

test.each([
  [{ isFirstTimeUsingMethod: true }, [['DEPOSIT']]],
  [{ isFirstTimeUsingMethod: false }, []],
  [{ isFirstTimeUsingMethod: true, isFlagEnabled: false }, []],
])('a deposit with %j starts %j', (deposit, checks) => {
  // The spy keeps the check from running and records the reasons that it was called with.
  const checkLocation = jest.spyOn(GeoCompliance, 'checkLocation').mockImplementation(() => {});
  renderHook(usePerformDepositGeoCheckRequirement).result.current(deposit);
  expect(checkLocation.mock.calls).toEqual(checks);
});

test('a payment goes on when the check has no adapter yet', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  // Needs the real `checkLocation`, which throws while no adapter is set. The call must return
  // normally, and the logged error shows that the throw was noticed.
  performSoftGeoCheck('WITHDRAWAL');
  expect(logged).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ errorCause: 'NOT_INITIALIZED' }));
});
