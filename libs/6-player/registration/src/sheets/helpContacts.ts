/*
 * Gives the labels and links of a province's gambling helpline, built mostly from values shared
 * with the disclaimer.
 */
import { FOOTER_HELPLINES, publicSites } from '@varantis/ui/Disclaimer';

const { on, ab } = FOOTER_HELPLINES;

interface HelpContacts {
  phone: { label: string; link: string };
  /**
   * Missing for Alberta, so check for it before showing a text option.
   */
  text?: { label: string };
  website: { label: string; link: string };
}

const ontario: HelpContacts = {
  phone: { label: `Call ConnexOntario: ${on.display}`, link: on.phone },
  text: { label: 'Text CONNEX to 247247' },
  website: { label: 'Visit ConnexOntario', link: publicSites.on.url },
};

/** Who helps with a gambling problem in each province. */
const RG_HELP_CONTACTS: Readonly<Record<string, HelpContacts>> = {
  on: ontario,
  ab: {
    phone: { label: `Call the Alberta Mental Health Help Line: ${ab.display}`, link: ab.phone },
    website: { label: 'Visit GameSense Alberta', link: publicSites.ab.url },
  },
};

/**
 * Codes match in lower case: "ab" gives Alberta, while null, undefined and unknown codes fall back
 * to Ontario.
 */
export const getHelpContacts = (code: string | null | undefined): HelpContacts =>
  RG_HELP_CONTACTS[code ?? ''] ?? ontario;
