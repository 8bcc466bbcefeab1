/*
 * Draws a full-width row with a label and a chevron, which hands its press to the caller.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from 'react-native';

/**
 * The label is also what a screen reader announces, so it has to make sense by itself.
 */
export const MenuRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    className="min-h-[52px] w-full flex-row items-center gap-sm border-b border-fg-minimal active:opacity-70"
  >
    <Body size="md-bold" color="fg-default" className="flex-1 text-left">
      {label}
    </Body>
    <Icon name="icon_ui_chevron_right" size={12} color="fg-moderate" />
  </Pressable>
);
