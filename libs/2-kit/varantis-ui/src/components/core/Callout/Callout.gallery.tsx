/*
 * Sets up the callout's gallery entry, with shared props and a few named states that differ from
 * them.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Callout } from './Callout';
import { CalloutStyles } from './calloutStyles';

/**
 * Read from the styles themselves, so a status or variant added there turns up here too.
 */
const { status, variant } = CalloutStyles.variants;

/**
 * The arrow is shown with the info status, whose border has the arrow's colour.
 */
export const gallery: GalleryEntry = {
  name: 'Callout',
  component: Callout,
  variants: { status, variant },
  props: { title: 'Something went wrong', description: 'Please try again.', showDismiss: true },
  width: 340,
  states: {
    'two actions': { status: 'info', primaryCta: { text: 'Install' }, secondaryCta: { text: 'Later' } },
    inline: { inline: true, title: 'Ready to Bet?', description: undefined, primaryCta: { text: 'Install and Play' } },
    'pending without title': { status: 'pending', title: undefined, description: 'Cashing out' },
    'with arrow': { status: 'info', withArrow: true, arrowPosition: 'bottom-left' },
  },
};
