/*
 * Sample props for a group around one input, which carries a name of its own because the group's
 * label names the group and not its controls.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Input } from '../Input/Input';
import { FieldGroup } from '.';
import { FieldGroupStyles } from '.';

export const gallery: GalleryEntry = {
  name: 'FieldGroup',
  component: FieldGroup,
  variants: FieldGroupStyles.variants,
  props: {
    label: 'Your name',
    description: 'As it stands on your identity document.',
    role: 'group',
    children: <Input placeholder="First name" accessibilityLabel="First name" />,
  },
  states: { error: { error: 'Enter your first name.' } },
  width: 320,
};
