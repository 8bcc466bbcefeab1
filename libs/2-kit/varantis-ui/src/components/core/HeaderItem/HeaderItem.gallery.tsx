/*
 * Shows the header's search button, balance and avatar together on a dark strip in the gallery.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { ActionButtonItem } from './ActionButtonItem';
import { AvatarItem } from './AvatarItem';
import { BalanceDisplay } from './BalanceDisplay';
import type { AvatarDescriptor } from './types';

/**
 * The component's props are the avatar descriptor itself, so a gallery state is simply a
 * descriptor.
 */
function HeaderItems(avatar: AvatarDescriptor) {
  return (
    <View className="flex-row items-center gap-sm p-sm bg-brand-vrn-pine">
      <ActionButtonItem action={{ icon: 'icon_ui_search', label: 'Search' }} />
      <BalanceDisplay balance={1234.5} rewardCredits={120} />
      <AvatarItem avatar={avatar} size={36} />
    </View>
  );
}

/**
 * The first state shows initials with a tier badge, the second a person icon with the alert mark.
 */
export const gallery: GalleryEntry = {
  name: 'HeaderItem',
  component: HeaderItems,
  width: 340,
  states: {
    initials: { initials: 'AB', borderColor: 'rewards-gold' },
    alert: { status: 'alert' },
  },
};
