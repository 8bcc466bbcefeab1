import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { BrandedFooter } from '@varantis/responsible-gaming/footers/branded';
import { SessionTimerFooter } from '@varantis/responsible-gaming/footers/session';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { View } from 'react-native';

/** Where there is no tab bar for it to stand on, the session's clock is part of the footer. */
export function SiteFooter() {
  const pageScroll = usePageScroll();
  return (
    <View className="border-t border-border-moderate bg-bg-default px-xs">
      <BrandedFooter onScrollToTop={() => pageScroll?.scrollTo(0, 'smooth')} />
      <SessionTimerFooter jurisdiction={useCurrentJurisdiction().jurisdictionCode ?? ''} />
    </View>
  );
}
