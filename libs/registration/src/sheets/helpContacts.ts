/*
 * Holds the help lines by lower-case province code and looks them up with Ontario as the fallback.
 */
import { publicSites } from '@varantis/ui/Disclaimer';

export interface HelpContacts {
  phone: { label: string; link: string };
  /**
   * Not every province has a text line: Alberta's entry has none, so whoever draws the contacts
   * must check for it.
   */
  text?: { label: string };
  website: { label: string; link: string };
}

const ontario: HelpContacts = {
  phone: { label: 'Call ConnexOntario: 1-866-531-2600', link: 'tel:18665312600' },
  text: { label: 'Text CONNEX to 247247' },
  website: { label: 'Visit ConnexOntario', link: publicSites.on.url },
};

/** Who helps with a gambling problem in each province. */
export const RG_HELP_CONTACTS: Readonly<Record<string, HelpContacts>> = {
  on: ontario,
  ab: {
    phone: { label: 'Call the Alberta Mental Health Help Line: 1-877-303-2642', link: 'tel:18773032642' },
    website: { label: 'Visit GameSense Alberta', link: publicSites.ab.url },
  },
};

/**
 * 'ab' gives Alberta's contacts; null, undefined or an unlisted code gives Ontario's, so the
 * caller has contacts to show in each case.
 */
export const getHelpContacts = (code: string | null | undefined): HelpContacts =>
  RG_HELP_CONTACTS[code ?? ''] ?? ontario;
