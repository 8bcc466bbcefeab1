/*
 * Draws one location as a pressable row and keeps no state: the tick, the spinner and the disabled
 * state all follow from the props.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from 'react-native';

interface LocationRowProps {
  label: string;
  selected: boolean;
  /** Only rows that work on something have a busy state. */
  busy?: boolean;
  /**
   * Not called while `busy` is set, since the row is then disabled. The spinner also takes the
   * tick's place, even on a selected row.
   */
  onPress: () => void;
}

export const LocationRow = ({ label, selected, busy, onPress }: LocationRowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-selected={selected}
    aria-busy={busy}
    disabled={busy}
    onPress={onPress}
    className="min-h-[52px] flex-row items-center gap-sm border-b border-fg-minimal active:opacity-70"
  >
    <Body size="md" color="fg-default" className="flex-1">
      {label}
    </Body>
    {busy ? <Loading size="sm" /> : selected && <Icon name="icon_ui_checkmark" size={16} color="fg-primary" />}
  </Pressable>
);
