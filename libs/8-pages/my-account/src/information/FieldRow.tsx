/*
 * Draws a label with its value below it and, when a handler is given, an Edit button beside the
 * label. The label is part of the button's accessible name, so a screen reader can tell the
 * buttons of several rows apart.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface FieldRowProps {
  label: string;
  value: string;
  /**
   * Left out, the row is read-only: the button isn't rendered at all, rather than disabled.
   */
  onEdit?: () => void;
}

/** One thing that the account says about the player. */
export const FieldRow = ({ label, value, onEdit }: FieldRowProps) => (
  <View className="gap-2xs border-b border-fg-minimal py-sm">
    <View className="flex-row items-center justify-between">
      <Body size="sm" color="fg-moderate">
        {label}
      </Body>
      {onEdit && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Edit ${label}`}
          hitSlop={12}
          className="flex-row items-center gap-2xs"
          onPress={onEdit}
        >
          <Icon name="ui_pencil" size="xs" color="fg-primary" decorative />
          <Body size="sm-bold" color="fg-primary">
            Edit
          </Body>
        </Pressable>
      )}
    </View>
    <Body size="md">{value}</Body>
  </View>
);
