export interface RgLink {
  /** "tel:", "sms:" or a web address. */
  link: string;
  linkText: string;
  /** Stands in the text where the link goes; without it the link's own words do. */
  placeholder?: string;
}

/** A text of responsible gaming. Its links are listed in the order in which they stand in the text. */
export interface RgEntry {
  text: string;
  links: readonly RgLink[];
}

export type RgTextSegment = { type: 'text'; content: string } | { type: 'link'; link: RgLink };
