/*
 * Shows the cash-out button in its various states without stores or a back-end. inState builds a
 * finished hook result for each entry, with handlers that do nothing, while the texts come from
 * the same buildCashoutDisplayProps that the live hook uses. Amounts are in cents.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { CashOutButton } from './CashOutButton';
import { buildCashoutDisplayProps, type CashOutButtonState, type DisplayInput } from './cashoutButtonState';

const nothing = () => undefined;

/**
 * The spread comes last, so a progress passed in more replaces the whole default one,
 * cashedOutAmount included.
 */
const inState = (state: CashOutButtonState, more: Partial<DisplayInput> = {}) => ({
  hook: {
    state,
    displayProps: buildCashoutDisplayProps({
      state,
      cashoutValue: 1200,
      priceDirection: 'up',
      geoStatus: 'in-bounds',
      progress: { cashedOutAmount: 1150 },
      ...more,
    }),
    onCashout: nothing,
    onConfirm: nothing,
    onCancel: nothing,
  },
});

/**
 * With 1200 offered after 1400 was refused, the button points down and reads "Price Change
 * $12.00".
 */
const refusal = { attemptedValue: 1400, errorMessage: 'The cash out value has changed.' };

export const gallery: GalleryEntry = {
  name: 'CashOutButton',
  component: CashOutButton,
  props: inState('ready'),
  states: {
    loading: inState('loading'),
    'price change': inState('updating'),
    confirmation: inState('confirmation'),
    'cashing out': inState('cashingOut'),
    'cashed out': inState('cashedOut'),
    suspended: inState('suspended'),
    'without a location': inState('suspended', { geoStatus: 'out-of-bounds' }),
    'refused, with a new value': inState('error', { progress: { ...refusal, errorNewValue: 1200 } }),
    refused: inState('error', { cashoutValue: null, progress: { errorMessage: 'Cash Out failed' } }),
  },
  width: 340,
};
