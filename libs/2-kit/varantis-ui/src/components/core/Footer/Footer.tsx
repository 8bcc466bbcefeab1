/*
 * Draws the regulatory footer: an optional button to the top, groups of links, then logos,
 * disclaimers and version. The build and the region decide what appears: a casino-only build has
 * fewer link groups, while the region code picks the disclaimer and adds a state's own logo. Link
 * groups come from useFooterLinkSections and are drawn by FooterLinks. The caller's link opener is
 * handed on to the links, the Massachusetts logo and the disclaimers, so one handler serves them
 * all.
 */
import { isCasinoOnly, isCasinoSupportedState } from '@varantis/core-buildtime-config';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useVUITheme } from '../../../theme/useVUITheme';
import { Button } from '../Button/Button';
import { getDisclaimerComponent } from '../Disclaimer/getDisclaimerComponent';
import { GoogleRequiredRGDisclaimer } from '../Disclaimer/GoogleRequiredRGDisclaimer';
import { Icon } from '../Icon/Icon';
import type { LinkOpener } from '../Link/openLink';
import { LogoLockup } from '../LogoLockup/LogoLockup';
import type { LogoSlot } from '../LogoLockup/types';
import { VersionInfo } from '../VersionInfo/VersionInfo';
import { FooterLinks } from './FooterLinks';
import MGCLogo from './MGCLogo';
import TNRedlineLogo from './TNRedlineLogo';
import { useFooterLinkSections } from './useFooterLinkSections';

interface FooterProps {
  /**
   * Compared with lower-case codes such as 'ma' and 'tn'; 'MA' would not bring up the
   * Massachusetts logo.
   */
  regionCode?: string;
  brandDisplayName?: string;
  rgIcon?: string;
  brandLogoIcon?: string;
  onScrollToTop?: () => void;
  helpUrl?: string;
  rgHelpUrl?: string;
  onRGIconClick?: () => void;
  onLinkPress?: LinkOpener;
  onLiveChatPress?: () => void;
  /**
   * Left out, the theme's mode applies.
   */
  mode?: 'light' | 'dark';
  version?: string;
  buildNumber?: string;
  beforeDisclaimers?: ReactNode;
  beforeVersion?: ReactNode;
  /**
   * Puts the link groups in half-width cells instead of full-width rows with a line above each.
   */
  twoColumns?: boolean;
}

/**
 * Collects only the logos that have an icon name, brand first, and leaves their layout to
 * LogoLockup. With neither name the slot list is empty.
 */
function Logos({ brandLogoIcon, brandDisplayName, rgIcon, onRGIconClick, mode }: FooterProps) {
  const slots: LogoSlot[] = [];
  if (brandLogoIcon) {
    slots.push({
      content: <Icon name={brandLogoIcon} size={120} mode={mode} decorative />,
      accessibilityLabel: brandDisplayName,
    });
  }
  // The icon is decorative, so the slot's label is what names it; the press handler may be
  // undefined.
  if (rgIcon) {
    slots.push({
      content: <Icon name={rgIcon} size="2xl" mode={mode} decorative />,
      onPress: onRGIconClick,
      accessibilityLabel: 'Responsible Gaming',
    });
  }
  return <LogoLockup slots={slots} gap={4} divider="first" />;
}

/** The regulatory footer at the foot of scrolling pages. */
export function Footer(props: FooterProps) {
  const {
    regionCode,
    brandDisplayName,
    rgHelpUrl,
    helpUrl,
    onLinkPress,
    onLiveChatPress,
    onScrollToTop,
    twoColumns = false,
  } = props;
  const { version, buildNumber, beforeDisclaimers, beforeVersion } = props;
  const theme = useVUITheme();
  // Passed to Logos after the spread props, so that this resolved value wins over an undefined
  // mode in them.
  const mode = props.mode ?? theme.mode;
  const links = useFooterLinkSections({ hideHouseRules: isCasinoOnly });
  const offersCasino = isCasinoSupportedState(regionCode);

  // Each group is itself a list of columns. Without casino-only there are four groups, so
  // two-column mode gives two rows of two. The choice rests on an imported value, not on props,
  // which keeps the index usable as a key.
  const groups = isCasinoOnly
    ? [links.footerCompanyLinks, links.footerGetTheAppLinks]
    : [links.footerOddsLinksTwoColumn, links.footerCompanyLinks, links.footerHowToBetLinks, links.footerGetTheAppLinks];

  return (
    <View role="contentinfo" className="vui__footer w-full gap-lg px-md py-lg">
      {onScrollToTop && (
        <Button
          type="minimal"
          size="sm"
          className="self-center"
          text="Back to top"
          rightIcon="icon_ui_arrow_up"
          onPress={onScrollToTop}
        />
      )}
      <View className="w-full flex-row flex-wrap gap-y-lg">
        {groups.map((sections, index) => (
          <View
            key={index}
            className={twoColumns ? 'w-1/2 pr-lg' : 'w-full border-t border-solid border-fg-minimal pt-lg'}
          >
            <FooterLinks sections={sections} leftAlign={!twoColumns} {...{ helpUrl, onLinkPress, onLiveChatPress }} />
          </View>
        ))}
      </View>
      <View className="w-full gap-md border-t border-solid border-fg-minimal pt-lg">
        <View className="flex-row flex-wrap items-center gap-md">
          <Logos {...props} mode={mode} />
          {regionCode === 'ma' && <MGCLogo mode={mode} onLinkPress={onLinkPress} />}
          {regionCode === 'tn' && <TNRedlineLogo />}
        </View>
        {beforeDisclaimers}
        {getDisclaimerComponent(regionCode, onLinkPress, brandDisplayName, rgHelpUrl, offersCasino)}
        {/* The store of Android apps asks for it; browsers have no store. */}
        {Platform.OS === 'android' && <GoogleRequiredRGDisclaimer regionCode={regionCode} onLinkPress={onLinkPress} />}
        {beforeVersion}
        <VersionInfo version={version} buildNumber={buildNumber} />
      </View>
    </View>
  );
}
