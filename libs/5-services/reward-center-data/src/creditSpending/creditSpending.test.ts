/*
 * Checks the toast for a finished conversion in Ontario: 500 credits at a cent each must read
 * C$5.00. The toast is mocked, so its text can be compared.
 */
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { showToast } from '@varantis/ui/Toast';
import { announceSpending } from '.';

jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));

it('tells a Canadian of their own dollars', () => {
  setCurrentJurisdiction('on');
  const request = { on: 'casinoBonusCash' as const, credits: 500, balanceBefore: 500, wishedAt: '' };
  announceSpending({ state: 'done', request, result: { remaining: 0 } });
  expect(showToast).toHaveBeenCalledWith('C$5.00 was added to your Casino Bonus Cash.');
});
