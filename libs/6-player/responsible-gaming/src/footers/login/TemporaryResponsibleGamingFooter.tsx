/*
 * Builds the foot of the login from up to three layers: the operator's brands in Canadian regions,
 * the region's marks, and its legal text. The jurisdiction code and the dark mode flag are read
 * once in the exported component and handed down, so the layers agree on both. The helpers hold no
 * state and only turn these two values into pictures and links.
 */
import { getRgEntry, RgDisclaimerText } from '@varantis/core-auth/modals';
import { getSettings } from '@varantis/core-buildtime-config';
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { rgIconConfig } from '@varantis/global-header';
import { publicSites } from '@varantis/ui/Disclaimer';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { AlbertaLogo, RgLogoMaPlayWell } from './logos';

const PLAY_WELL_URL = 'https://playwellma.com';

/**
 * The label on the link names the logo within, which is why the pictures passed in need no label
 * of their own. The minimum width keeps a narrow logo easy to tap.
 */
const ClickableLogo = ({ url, label, children }: { url: string; label: string; children: ReactNode }) => (
  <Link
    url={url}
    accessibilityLabel={label}
    accessibilityHint="Opens in browser"
    className="min-w-11 items-center justify-center"
  >
    {children}
  </Link>
);

/** One login serves all of the operator's brands in the province. */
function CanadianBrandLogos({ isDarkMode }: { isDarkMode: boolean }) {
  // Completes the names of the two icons that come in a variant for each background. In dark mode
  // the first becomes "brand_varantis_sportsbook_color_onDark"; the Orlenza icon is the same on
  // both.
  const surface = isDarkMode ? 'onDark' : 'onLight';
  // Pairs of icon name and spoken label, shown in this order. `as const` makes each pair a tuple,
  // so that name and label keep their own types when they are taken apart below. A bar goes before
  // each entry but the first, hence two bars for three brands.
  const brands = [
    [`brand_varantis_sportsbook_color_${surface}`, 'Varantis Sportsbook'],
    ['brand_varantis_orlenza', 'Varantis Orlenza'],
    [`brand_quenmark_color_${surface}`, 'Quenmark'],
  ] as const;
  return (
    <View className="mb-sm w-full items-center gap-sm">
      <View className="flex-row items-center justify-center gap-xs">
        {brands.map(([name, label], index) => (
          <Fragment key={name}>
            {index > 0 && (
              <Body size="xs" color="fg-moderate" aria-hidden>
                |
              </Body>
            )}
            <Icon name={name} size={96} accessibilityLabel={label} />
          </Fragment>
        ))}
      </View>
      <Body size="xs" color="fg-moderate" className="w-full">
        Your account details, including Log In, are shared across Varantis Sportsbook & Casino, Varantis Orlenza Online
        Casino, and Quenmark Online Casino.
      </Body>
    </View>
  );
}

/**
 * Chooses the picture by jurisdiction: two linked logos for 'ma', a drawn logo for 'ab', and
 * otherwise an icon from the shared table. A code that the table lacks gets the default icon.
 */
function Marks({ code, isDarkMode }: { code: string; isDarkMode: boolean }) {
  if (code === 'ma') {
    // Loaded from the sportsbook's web origin at run time, so it depends on the network and on
    // this path staying in place there. The fixed width and height below reserve its room before
    // it arrives.
    const picture = `${getSettings().sportsbookWebOrigin}/us/build/vrn/assets/ma/maHelplineLogo.png`;
    return (
      <View className="flex-row flex-wrap items-center justify-center gap-md">
        <ClickableLogo url={publicSites.ma.url} label="Massachusetts gambling helpline">
          <Image
            source={{ uri: picture }}
            accessibilityLabel=""
            style={{ width: 120, height: 40 }}
            contentFit="contain"
          />
        </ClickableLogo>
        <ClickableLogo url={PLAY_WELL_URL} label="PlayWell">
          <RgLogoMaPlayWell isDarkMode={isDarkMode} />
        </ClickableLogo>
      </View>
    );
  }
  if (code === 'ab') return <AlbertaLogo isDarkMode={isDarkMode} />;
  return <Icon name={rgIconConfig.jurisdictions[code] ?? rgIconConfig.default} size="2xl" decorative />;
}

/** The jurisdiction's words and marks of responsible gaming, at the foot of the login. */
export function TemporaryResponsibleGamingFooter() {
  // While no jurisdiction is known the code is an empty string, and the same value goes to the
  // brands, the marks and the disclaimer. It is the current jurisdiction, not the effective one
  // that the other footers take their texts from.
  const code = useCurrentJurisdiction().jurisdictionCode ?? '';
  const isDarkMode = useVUITheme().mode === 'dark';
  return (
    <View className="w-full items-center gap-sm">
      {isCanadianRegion(code) && <CanadianBrandLogos isDarkMode={isDarkMode} />}
      <Marks code={code} isDarkMode={isDarkMode} />
      <RgDisclaimerText entry={getRgEntry(code)} className="text-center" linkClassName="underline" />
    </View>
  );
}
