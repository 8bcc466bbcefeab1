/**
 * Pairs the text shown for a helpline with the tel: link that dials it, and picks the pair for a
 * region code, with a default for the rest.
 */
export interface ManualLogoutHelpline {
  display: string;
  phone: string;
}

/** Approved for this notice alone: other notices name other numbers for one state, on purpose. */
export const MANUAL_LOGOUT_HELPLINES: Readonly<Record<string, ManualLogoutHelpline>> & {
  readonly default: ManualLogoutHelpline;
} = {
  default: { display: '1-800-GAMBLER', phone: 'tel:18004262537' },
  in: { display: '1-800-9-WITH-IT', phone: 'tel:18009948448' },
  ia: { display: '1-800-BETSOFF', phone: 'tel:18002387633' },
  ms: { display: '1-888-777-9696', phone: 'tel:18887779696' },
  nv: { display: '1-800-522-4700', phone: 'tel:18005224700' },
  on: { display: '1-866-531-2600', phone: 'tel:18665312600' },
  ab: { display: '1-877-303-2642', phone: 'tel:18773032642' },
};

/**
 * Case does not matter: 'NV' finds the nv entry, while 'TX', null and an empty code get the
 * default. The own-property check keeps inherited names such as 'constructor' from matching.
 */
export function getManualLogoutHelpline(code?: string | null): ManualLogoutHelpline {
  const key = code?.toLowerCase();
  return (
    (key && Object.hasOwn(MANUAL_LOGOUT_HELPLINES, key) && MANUAL_LOGOUT_HELPLINES[key]) ||
    MANUAL_LOGOUT_HELPLINES.default
  );
}
