/*
 * Draws a sentence of the terms with its first link set in place of the placeholder. The flags of
 * the term choose the address, and a press is tracked before InlineLink opens it.
 */
import { Body } from '@varantis/ui/Typography';
import { trackCTAClick } from '../analytics/registrationEvents';
import { Locations } from '../analytics/vocabulary';
import { InlineLink } from '../views/InlineLink';
import { getRegionRegistrationLinks, type RegistrationLinks, type Term } from './termsOfService';

export interface TermStyle {
  registrationLinks?: RegistrationLinks;
  /** "acceptance": the link stands out, where accepting is all that the page is for. */
  linkVariant?: 'default' | 'acceptance';
}

const LINK_STYLES = {
  default: { color: 'fg-text-link', size: 'sm' },
  acceptance: { color: 'fg-primary', size: 'sm-bold' },
} as const;

/**
 * The current region's links are looked up only when the caller passed none.
 */
function targetOf({ isTOS, isPrivacyPolicy, links }: Term, registrationLinks = getRegionRegistrationLinks()): string {
  if (isTOS) return registrationLinks.termsAndConditions;
  // A term of neither kind uses its own address. An empty one makes TermItem show the link's words
  // as plain text.
  return isPrivacyPolicy ? registrationLinks.privacyPolicy : (links?.[0]?.link ?? '');
}

/** One sentence of the terms, with its link. */
export function TermItem({
  term,
  index = 0,
  registrationLinks,
  linkVariant = 'default',
}: TermStyle & { term: Term; index?: number }) {
  const link = term.links?.[0];
  if (!link) return <Body size="sm">{term.text}</Body>;
  const [before = '', after = ''] = link.placeholder ? term.text.split(link.placeholder) : [term.text];
  const target = targetOf(term, registrationLinks);
  return (
    <Body size="sm">
      {before}
      {target ? (
        <InlineLink
          external
          href={target}
          accessibilityLabel={link.linkText}
          testID={`terms-link-${index}`}
          onPress={() => trackCTAClick({ ctaText: link.linkText, location: Locations.TERMS_AND_CONDITIONS })}
          {...LINK_STYLES[linkVariant]}
        >
          {link.linkText}
        </InlineLink>
      ) : (
        link.linkText
      )}
      {after}
    </Body>
  );
}
