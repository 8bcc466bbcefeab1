import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { rgIconConfig } from '@varantis/global-header';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { Footer } from '@varantis/ui/Footer';
import { View } from 'react-native';

export function SiteFooter() {
  const regionCode = useCurrentJurisdiction().jurisdictionCode ?? undefined;
  const pageScroll = usePageScroll();
  return (
    <View className="border-t border-border-moderate bg-bg-default px-xs">
      <Footer
        twoColumns
        regionCode={regionCode}
        brandDisplayName={brandDisplayName}
        rgIcon={rgIconConfig.jurisdictions[regionCode ?? ''] ?? rgIconConfig.default}
        onScrollToTop={() => pageScroll?.scrollTo(0, 'smooth')}
      />
    </View>
  );
}
