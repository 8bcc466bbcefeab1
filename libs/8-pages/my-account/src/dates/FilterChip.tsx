/*
 * Draws a rounded button with the current choice of a filter and calls `onPress`. It keeps no
 * state.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';

interface FilterChipProps {
  text: string;
  /**
   * Joined with `text` for screen readers unless it already contains it: "Date Filter" and "Last 7
   * Days" become "Date Filter, Last 7 Days". The comparison heeds upper and lower case.
   */
  accessibilityLabel: string;
  /** It narrows what is shown. */
  isActive?: boolean;
  onPress: () => void;
}

/** Says what a list is narrowed to, and opens the choice. */
export const FilterChip = ({ text, accessibilityLabel, isActive, onPress }: FilterChipProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel.includes(text) ? accessibilityLabel : `${accessibilityLabel}, ${text}`}
    onPress={onPress}
    className={cx(
      'min-h-[44px] max-w-full flex-row items-center gap-2xs rounded-full border px-md',
      isActive ? 'border-fg-primary' : 'border-fg-subtle',
    )}
  >
    <Body size="sm-bold" numberOfLines={1} className="shrink">
      {text}
    </Body>
    <Icon name="icon_ui_chevron_down" size={12} color="fg-moderate" decorative />
  </Pressable>
);
