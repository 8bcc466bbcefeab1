/*
 * Checks that late failures queue behind an open modal.
 */
import { getState } from '../store/cashierState';
import { closeModal, openModal } from '../store/navigation';
import { tellLateFailure } from './tellLate';

const shown = () => {
  const { modal } = getState().ui;
  return modal?.type === 'CASHIER_ERROR' ? modal.data?.title : undefined;
};
/**
 * Advancing by zero lets the waiting promises run.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

it('tells of two failures one after the other, and takes no question away that waits for an answer', async () => {
  openModal({ type: 'CASHIER_ERROR', data: { origin: 'payment_unfinished', title: 'Question' } });
  tellLateFailure('Withdrawal failed', '');
  tellLateFailure('Deposit failed', '');
  // Closing a modal wakes both waiting failures; the first takes the place, and the second finds
  // it occupied and waits again.
  for (const title of ['Question', 'Withdrawal failed', 'Deposit failed', undefined]) {
    await settle();
    expect(shown()).toBe(title);
    closeModal();
  }
});
