/*
 * Draws the racebook's menu row together with the question asked before leaving the app. Both take
 * their state and handlers from one `useRacebookLaunch` call, so a press on the row can open the
 * dialog beside it. The row's colours follow `isActive`, and its right-hand icon follows the
 * destination.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { RacebookLeaveModal } from './RacebookLeaveModal';
import { useRacebookLaunch } from './useRacebookLaunch';

/** The racebook's row in the side menu of the wide layout. */
export function RacebookItem({ isActive = false }: { isActive?: boolean }) {
  // `internal` picks the icon here and the route inside `launch`, so the chevron or launch symbol
  // agrees with what a press does.
  const { internal, launch, confirmVisible, confirm, dismiss } = useRacebookLaunch();
  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel="Racebook"
        onPress={launch}
        className={`vui-focus-inset min-h-[48px] w-full flex-row items-center gap-sm px-md ${isActive ? 'bg-bg-primary' : ''}`}
      >
        <Icon
          name="brand_varantis_racebook_horse_color_onLight"
          size={24}
          color={isActive ? 'fg-inverse' : 'fg-primary'}
          decorative
        />
        <Body size="lg-bold" color={isActive ? 'fg-inverse' : 'fg-default'} className="flex-1 text-left">
          Racebook
        </Body>
        {internal ? (
          <Icon name="icon_ui_chevron_right" size={16} color={isActive ? 'fg-inverse' : 'fg-subtle'} decorative />
        ) : (
          <Icon name="icon_ui_launch" size={10} color="fg-moderate" decorative />
        )}
      </Pressable>
      <RacebookLeaveModal visible={confirmVisible} onConfirm={confirm} onDismiss={dismiss} />
    </>
  );
}
