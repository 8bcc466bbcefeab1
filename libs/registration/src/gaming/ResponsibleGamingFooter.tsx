/*
 * Shows the brand's badge beside the helpline text of the current jurisdiction. The jurisdiction
 * code picks an entry through getRgEntry, toSegments cuts that entry into plain text and links,
 * and the parts are rendered in order inside one Body so that they read as a single line. The
 * badge goes through openSupportLink, while links within the text go straight to openUrl.
 */
import { getResponsibleGamingUrl } from '@varantis/account-flow/support';
import { getBrand } from '@varantis/core-buildtime-config';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { BRANDS } from '../offers/brands';
import { getRgEntry } from './rgTextConfig';
import { toSegments } from './toSegments';

/**
 * Looked up by getBrand(). A brand without an entry gets the vrn badge, so a new brand needs a
 * line here only if it has a badge of its own.
 */
const badges: Partial<Record<string, string>> = {
  [BRANDS.BQ]: 'brand_bq-responsible-gaming',
  [BRANDS.QUENMARK]: 'brand_quenmark-responsible-gaming_color_onLight',
  [BRANDS.VARANTIS_CASINO]: 'brand_vog-responsible-gaming_color',
};

/** Whom to call about a gambling problem, as the state prescribes it. */
export function ResponsibleGamingFooter() {
  // The code serves both the badge's link and the text. With no code, or one without an entry,
  // getRgEntry returns the default text, so the line is never empty.
  const { jurisdictionCode } = useCurrentJurisdiction();
  return (
    <View className="flex-row items-center justify-center gap-sm">
      <Link
        accessibilityLabel="Responsible Gaming"
        testID="registration-rg-footer-logo"
        hitSlop={6}
        onPress={() => openSupportLink(getResponsibleGamingUrl(jurisdictionCode))}
      >
        <Icon
          name={badges[getBrand()] ?? 'brand_vrn-responsible-gaming_color'}
          size={32}
          color="fg-moderate"
          decorative
        />
      </Link>
      <Body size="sm" color="fg-moderate" className="shrink">
        {toSegments(getRgEntry(jurisdictionCode)).map((segment, index) =>
          segment.kind === 'text' ? (
            segment.text
          ) : (
            <Link
              key={index}
              inline
              size="sm-bold"
              // Browsers break lines at hyphens, which tears a phone number apart.
              className={/^(tel|sms):/.test(segment.link) ? 'whitespace-nowrap' : undefined}
              onPress={() => void openUrl(segment.link)}
            >
              {segment.text}
            </Link>
          ),
        )}
      </Body>
    </View>
  );
}
