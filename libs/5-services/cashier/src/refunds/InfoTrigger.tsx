/*
 * Opens the refund info modal, with infoType choosing what it is about; the icon is decorative, so
 * the label is what a screen reader gets.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import type { RefundInfoType } from '../modals/refundInfo';
import { openModal } from '../store/navigation';

export const InfoTrigger = ({ infoType, testID }: { infoType: RefundInfoType; testID?: string }) => (
  <Pressable
    role="button"
    accessibilityLabel="More information"
    hitSlop={8}
    testID={testID}
    onPress={() => openModal({ type: 'REFUND_INFO', data: { infoType } })}
  >
    <Icon name="icon_ui_info" size="md" color="status-informational" decorative />
  </Pressable>
);
