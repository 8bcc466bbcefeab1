/*
 * Shows a badge that links to the responsible gaming page, beside the disclaimer for the player's
 * jurisdiction. The brand chooses the badge, while the jurisdiction chooses both the address and
 * the text.
 */
import { getResponsibleGamingUrl } from '@varantis/account-flow/support';
import { getRgEntry, RgDisclaimerText } from '@varantis/core-auth/modals';
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { View } from 'react-native';

/**
 * Brands that are not listed get the general badge, through the fallback where the icon is drawn.
 */
const badges: Partial<Record<string, string>> = {
  [BRANDS.BQ]: 'brand_bq-responsible-gaming',
  [BRANDS.QUENMARK]: 'brand_quenmark-responsible-gaming_color_onLight',
  [BRANDS.VARANTIS_CASINO]: 'brand_vog-responsible-gaming_color',
};

/** New Jersey approved a line of its own for players, and the general one for whoever registers. */
const getNewcomersEntry = (code: string | null | undefined) => getRgEntry(code === 'nj' ? undefined : code);

/** Whom to call about a gambling problem, as the state prescribes it. */
export function ResponsibleGamingFooter() {
  // In New Jersey the two uses of this code part: the link still gets "nj", but the disclaimer is
  // looked up without a code. The comparison expects lower case.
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
      <RgDisclaimerText entry={getNewcomersEntry(jurisdictionCode)} size="sm" className="shrink" />
    </View>
  );
}
