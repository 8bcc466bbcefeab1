/*
 * Gives the gallery one entry for the deposit button, with the variants read from the component's
 * own styles and a null balance as an extra state.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { DepositButton } from './DepositButton';
import { DepositButtonStyles } from './depositButtonStyles';

const { variant, disabled } = DepositButtonStyles.variants;

export const gallery: GalleryEntry = {
  name: 'DepositButton',
  component: DepositButton,
  variants: { variant, disabled },
  props: { balance: 1234.5 },
  states: { 'balance unknown': { balance: null } },
};
