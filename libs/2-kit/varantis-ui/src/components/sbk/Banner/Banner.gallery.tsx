/*
 * Shows the banner in its variants with sample teams and odds, and the two small marks that go
 * with it.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Banner, BannerCta, type BannerProps, OddsBoostBadge, PlayoffsCluster } from '.';
import { BannerStyles } from './Banner';

/**
 * `marks` and `loading` belong to the sample and are kept out of the banner's props.
 */
function Sample({ marks, loading, ...props }: BannerProps & { marks?: boolean; loading?: boolean }) {
  if (marks) {
    return (
      <View className="rounded-md bg-brand-vrn-pine p-sm">
        <OddsBoostBadge />
        <PlayoffsCluster />
      </View>
    );
  }
  // The View shrinks to the button and is centred by the banner; placed directly, the button's own
  // `self-start` would pull it to the left.
  return (
    <Banner {...props}>
      <View>
        <BannerCta label="Bet Now" loading={loading} />
      </View>
    </Banner>
  );
}

export const gallery: GalleryEntry = {
  name: 'Banner',
  component: Sample,
  width: 340,
  variants: BannerStyles.variants,
  props: {
    title: 'Altitude to Win',
    subtitle: 'Tonight, 7:30 PM',
    odds: '+140',
    teams: ['Denver Altitude', 'Miami Riptide'],
  },
  states: { loading: { loading: true }, 'boost badge and playoffs mark': { marks: true } },
};
