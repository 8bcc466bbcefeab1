/*
 * Composes the responsible gaming text for one region in the form that the surrounding page asks
 * for. getRegionConfig supplies the hotline and the region's exceptions, and the context then
 * selects the part to show. The checks run in a fixed order: the self-exclusion text, then a
 * region's own disclaimer, then the first line alone, and last the standard block. Links in the
 * texts built here open through openExternalUrl.
 */
import { openExternalUrl } from '@varantis/account-flow/links';
import { getHelpTopicUrl, getResponsibleGamingUrl } from '@varantis/account-flow/support';
import { getRgEntry, RgDisclaimerText } from '@varantis/core-auth/modals';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { publicSites, RG_SLOGAN } from '@varantis/ui/Disclaimer';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getRegionConfig } from './regionConfig';

interface ResponsibleGamingDisclaimerProps {
  regionCode: string;
  brandName?: string;
  /** Names the state or province after the brand. */
  showBrandAndState?: boolean;
  /** The page about responsible gaming. */
  helpUrl?: string;
  /**
   * "partial" is the first line alone, "rest" the others for a page that begins with it, and "selfExclusion" what
   * belongs under the pages of self-exclusion.
   */
  context?: 'footer' | 'partial' | 'rest' | 'selfExclusion';
}

const Paragraph = ({ children }: { children: ReactNode }) => <Body size="sm">{children}</Body>;

/**
 * A link inside running text. For "tel:18005550100" the number is kept on one line, while a web
 * address may still wrap.
 */
const PageLink = ({ url, children }: { url: string; children: string }) => (
  <Link
    inline
    size="sm"
    color="fg-primary"
    // Browsers break lines at hyphens, which tears a phone number apart.
    className={url.startsWith('tel:') ? 'whitespace-nowrap underline' : 'underline'}
    onPress={() => openExternalUrl(url)}
  >
    {children}
  </Link>
);

/**
 * Age limit, slogan and helpline. The hotline is there for regions without an entry of their own
 * too, because getRegionConfig adds it to each result.
 */
const FirstLine = ({ regionCode }: { regionCode: string }) => {
  const { hotline } = getRegionConfig(regionCode);
  return (
    <Paragraph>
      {`Must be 21 or older to gamble. ${RG_SLOGAN}. Gambling Problem? Call `}
      <PageLink url={hotline.phone}>{hotline.display}</PageLink>
      {' or visit '}
      <PageLink url={publicSites.generalHelp.url}>ncpgambling.org</PageLink>
    </Paragraph>
  );
};

/** The words that the law wants at the foot of the pages about limits, breaks and the account. */
export function ResponsibleGamingDisclaimer(props: ResponsibleGamingDisclaimerProps) {
  const { regionCode, brandName = brandDisplayName, showBrandAndState = false, context = 'footer' } = props;
  // The region's page stands in only when helpUrl is undefined; an empty string would be kept as
  // it is.
  const { helpUrl = getResponsibleGamingUrl(regionCode) } = props;
  const config = getRegionConfig(regionCode);

  // Must come before the custom disclaimer. Ontario's 'on' has a custom text but no self-exclusion
  // footer, so in this context it renders nothing instead of its general disclaimer.
  if (context === 'selfExclusion') {
    // With 'nj' there is one line of three parts: a sentence, the helpline as a link, and a full
    // stop. Strings are rendered as they are, and objects become links.
    if (!config.selfExclusionFooter) return null;
    return (
      <View className="mt-md gap-sm">
        {config.selfExclusionFooter.map((parts, line) => (
          <Paragraph key={line}>
            {parts.map((part) =>
              typeof part === 'string' ? (
                part
              ) : (
                <PageLink key={part.url} url={part.url}>
                  {part.text}
                </PageLink>
              ),
            )}
          </Paragraph>
        ))}
      </View>
    );
  }
  // Stands before the check for 'partial', so that a region with its own text never gets the
  // standard first line. Brand, helpUrl and the remaining contexts have no effect from here on.
  if (config.useCustomDisclaimer) return <RgDisclaimerText entry={getRgEntry(regionCode)} className="mt-md" />;
  if (context === 'partial') return <FirstLine regionCode={regionCode} />;

  // From here the context is 'footer' or 'rest', which differ only in the first line. For 'nj'
  // with 'rest' the block starts at the commitment sentence and, as showPatronProtection is set,
  // goes on with the Patron Protection link.
  const brand = showBrandAndState ? `${brandName} ${toJurisdictionDisplayName(regionCode)}` : brandName;
  return (
    <View className="mt-md gap-sm">
      {context !== 'rest' && <FirstLine regionCode={regionCode} />}
      {!config.hideLine3AndRgLink && (
        <Paragraph>
          {`${brand} is committed to supporting `}
          <PageLink url={helpUrl}>Responsible Gaming.</PageLink>
          {config.showPatronProtection && (
            <>
              {' and ensuring '}
              <PageLink url={getHelpTopicUrl('terms-and-conditions-privacy#patron-protection', regionCode)}>
                Patron Protection.
              </PageLink>
            </>
          )}
        </Paragraph>
      )}
      {config.extraDisclaimer ? <Paragraph>{config.extraDisclaimer}</Paragraph> : null}
    </View>
  );
}
