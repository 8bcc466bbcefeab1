/*
 * Lists the button's looks for the component gallery, with the variant axes taken straight from
 * the style table, so an option added to one of them there turns up here by itself.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Button } from './Button';
import { ButtonStyles } from './ButtonStyles';

const { type, size, variant, status, fluid, disabled, selected } = ButtonStyles.variants;

/**
 * The named states cover prop sets that no axis expresses; those with `text: undefined` have no
 * label and so bring an `accessibilityLabel`.
 */
export const gallery: GalleryEntry = {
  name: 'Button',
  component: Button,
  variants: { type, size, variant, status, fluid, disabled, selected },
  props: { text: 'Place bet' },
  surfaces: { 'type ghost': 'self-start rounded-md bg-brand-vrn-pine p-xs' },
  states: {
    leftIcon: { leftIcon: 'icon_ui_boost' },
    rightIcon: { rightIcon: 'icon_ui_chevron_right' },
    fluidRightIcon: { rightIcon: 'icon_ui_chevron_right', fluid: true },
    iconOnlyPill: { text: undefined, variant: 'pill', leftIcon: 'icon_ui_x', accessibilityLabel: 'Close' },
    iconOnly: { text: undefined, leftIcon: 'icon_ui_x', accessibilityLabel: 'Close' },
    description: { description: 'Pays $25.00' },
    dot: { notification: { type: 'dot' } },
    marker: { notification: { type: 'icon', icon: 'icon_ui_warning' } },
    disabledPill: { variant: 'pill', disabled: true },
    selectedPill: { variant: 'pill', selected: true },
  },
};
