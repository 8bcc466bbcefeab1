/*
 * Draws the row at the top of the game's views: a Back button, and a pill with the time left when
 * there is an end date. What Back does is up to the caller.
 */
import { useNow } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { formatTimeLeft } from './timeLeft';

function TimerPill({ endDate }: { endDate: string }) {
  // `useNow` supplies the current time, so the text can move on while the page stays open. An
  // empty text means no pill at all.
  const text = formatTimeLeft(endDate, useNow(60_000));
  if (!text) return null;
  return (
    <View className="flex-row items-center gap-2xs rounded-tl-[8px] rounded-br-[8px] bg-[#C01F2B] px-xs py-2xs">
      <Icon name="ui_clock" size={12} color="fg-global-white" decorative />
      <Body size="sm-bold" color="fg-global-white">
        {text}
      </Body>
    </View>
  );
}

/**
 * A null `endDate` leaves out the pill, as on the boost explanation; Back then stays at the left.
 */
export function PageHeader({ endDate, onClose }: { endDate: string | null; onClose: () => void }) {
  return (
    <View className="w-full flex-row items-center justify-between px-md">
      <Pressable
        role="button"
        accessibilityLabel="Back"
        onPress={onClose}
        className="min-h-11 min-w-11 flex-row items-center gap-2xs active:opacity-80"
      >
        <Icon name="icon_ui_chevron-left" size="md" color="fg-global-white" decorative />
        <Body size="md-bold" color="fg-global-white">
          Back
        </Body>
      </Pressable>
      {endDate && <TimerPill endDate={endDate} />}
    </View>
  );
}
