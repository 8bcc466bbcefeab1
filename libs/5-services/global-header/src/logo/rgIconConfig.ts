/** The responsible-gaming logo, and the states that ask for one of their own. */
export const rgIconConfig: { default: string; jurisdictions: Readonly<Record<string, string>> } = {
  default: 'brand_vrn_responsible_gaming_color',
  jurisdictions: {},
};
