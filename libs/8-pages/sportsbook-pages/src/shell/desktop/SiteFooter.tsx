/*
 * Puts the branded footer under a top border; its back-to-top control scrolls smoothly to 0, or
 * does nothing without a page scroll.
 */
import { BrandedFooter } from '@varantis/responsible-gaming/footers/branded';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { View } from 'react-native';

export function SiteFooter() {
  const pageScroll = usePageScroll();
  return (
    <View className="border-t border-border-moderate bg-bg-default px-xs">
      <BrandedFooter onScrollToTop={() => pageScroll?.scrollTo(0, 'smooth')} />
    </View>
  );
}
