/*
 * Shows the tooltip in the gallery, already open, around an info icon. The padding makes room for
 * the bubble, which is placed absolutely and so takes up no space of its own in the layout.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { Tooltip } from '.';
import { tooltipStyles } from '.';
import type { TooltipProps } from './useTooltip';

function TooltipExample(props: TooltipProps) {
  return (
    <View className="px-32 py-20">
      <Tooltip {...props}>
        <Icon name="icon_ui_info" size="md" color="fg-primary" accessibilityLabel="About boosts" />
      </Tooltip>
    </View>
  );
}

export const gallery: GalleryEntry = {
  name: 'Tooltip',
  component: TooltipExample,
  variants: tooltipStyles.variants,
  props: { isOpen: true, title: 'Boosted', description: 'Better odds today.' },
  states: { 'with action': { primaryCtaText: 'Got it' } },
};
