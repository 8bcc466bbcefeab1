/*
 * Arranges the link table into named groups of columns. Groups that no option affects are built
 * once at load; only the company group is rebuilt when an option changes.
 */
import { useMemo } from 'react';
import { FOOTER_LINK_IDS, type FooterLink, footerLinks } from './footerLinks';

export type FooterColumns = readonly (readonly FooterLink[])[];

/**
 * Taken by position; a missing column becomes an empty list.
 */
const [
  oddsOne = [],
  oddsTwo = [],
  oddsThree = [],
  support = [],
  company = [],
  getTheApp = [],
  howToBet = [],
  howToBetMore = [],
] = footerLinks;

/**
 * An odd link goes to the first column: 5 links split into 3 and 2.
 */
const halve = (links: readonly FooterLink[]): FooterColumns => {
  const half = Math.ceil(links.length / 2);
  return [links.slice(0, half), links.slice(half)];
};

/**
 * The odds columns hold 5, 5 and 4 links, so the 14 become two columns of 7.
 */
const fixed = {
  footerOddsLinksTwoColumn: halve([...oddsOne, ...oddsTwo, ...oddsThree]),
  footerGetTheAppLinks: [getTheApp] as FooterColumns,
  footerHowToBetLinks: [howToBet, howToBetMore] as FooterColumns,
};

/** The footer's links in columns, by group. The record stays the same one while the options do. */
export function useFooterLinkSections({
  hideHouseRules,
  aboutUsLabel,
}: {
  hideHouseRules?: boolean;
  aboutUsLabel?: string;
}) {
  return useMemo(() => {
    // Filtering and mapping make new lists, leaving the shared table unchanged. An empty
    // aboutUsLabel keeps the original label.
    const footerCompanyLinks: FooterColumns = [
      hideHouseRules ? support.filter(({ id }) => id !== FOOTER_LINK_IDS.houseRules) : support,
      company.map((link) =>
        link.id === FOOTER_LINK_IDS.aboutUs && aboutUsLabel ? { ...link, label: aboutUsLabel } : link,
      ),
    ];
    return { ...fixed, footerCompanyLinks };
  }, [hideHouseRules, aboutUsLabel]);
}
