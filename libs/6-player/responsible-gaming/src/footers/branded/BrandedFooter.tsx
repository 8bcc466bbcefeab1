/*
 * Fills the shared Footer with what belongs to the player's jurisdiction. Two readings of the
 * jurisdiction are at work: the effective one picks texts, icon and help pages, while the current
 * one decides on the Delaware venue block. Links and the icon go through openSupportLink, and the
 * chat button opens live chat.
 */
import { getHelpUrl, getResponsibleGamingUrl } from '@varantis/account-flow/support';
import { brandDisplayName, isRetailMode } from '@varantis/core-buildtime-config';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction, useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { UpdatesManager } from '@varantis/core-updates';
import { rgIconConfig } from '@varantis/global-header';
import liveChatService from '@varantis/live-chat';
import { Footer } from '@varantis/ui/Footer';
import { useWindowDimensions, View } from 'react-native';
import { DelawareRetailFooter } from './DelawareRetailFooter';

/**
 * Compared with the window's width, and inclusive: at 1094 the footer has two columns, at 1093
 * one.
 */
const TWO_COLUMNS_FROM = 1094;

/** The app's footer for the jurisdiction at hand: its text, marks and help pages. */
export function BrandedFooter({ onScrollToTop }: { onScrollToTop: () => void }) {
  // Looks up every region-specific part below, so text, icon and links agree with each other.
  const regionCode = useEffectiveJurisdiction().jurisdictionCode;
  // In a venue the state is known; the one that is shown while none is known must not count.
  const isInDelawareVenue = useCurrentJurisdiction().jurisdictionCode === 'de' && isRetailMode();
  // Used twice: handed to the footer as an address, and opened when the icon is pressed.
  const rgHelpUrl = getResponsibleGamingUrl(regionCode);
  return (
    <View className="w-full items-center">
      <Footer
        regionCode={regionCode}
        brandDisplayName={brandDisplayName}
        rgIcon={rgIconConfig.jurisdictions[regionCode] ?? rgIconConfig.default}
        brandLogoIcon="brand_varantis_sportsbook_color"
        onScrollToTop={onScrollToTop}
        helpUrl={getHelpUrl(regionCode)}
        rgHelpUrl={rgHelpUrl}
        onRGIconClick={() => openSupportLink(rgHelpUrl)}
        onLinkPress={openSupportLink}
        onLiveChatPress={() => void liveChatService.open('footer')}
        version={UpdatesManager.fullVersionString}
        buildNumber=""
        beforeDisclaimers={isInDelawareVenue ? <DelawareRetailFooter /> : undefined}
        twoColumns={useWindowDimensions().width >= TWO_COLUMNS_FROM}
      />
    </View>
  );
}
