/*
 * Describes DepositButton for the gallery, with its style variants, a coloured surface behind the
 * white-texted ghost variant, and a state without a balance.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { DepositButton } from '.';
import { DepositButtonStyles } from '.';

const { variant, disabled } = DepositButtonStyles.variants;

export const gallery: GalleryEntry = {
  name: 'DepositButton',
  component: DepositButton,
  variants: { variant, disabled },
  props: { balance: 1234.5 },
  surfaces: { 'variant ghost': 'self-start rounded-md bg-brand-vrn-pine p-xs' },
  states: { 'balance unknown': { balance: null } },
};
