import { FOOTER_HELPLINES, getHelpline, type Helpline, helpline } from '@varantis/ui/Disclaimer';

const { default: gambler, in: indiana, ia, nv, on, ab } = FOOTER_HELPLINES;

/** Approved for this notice alone: it names its own number in Mississippi, and everybody's in most other states. */
const MANUAL_LOGOUT_HELPLINES = {
  default: gambler,
  in: indiana,
  ia,
  ms: helpline('1-888-777-9696'),
  nv,
  on,
  ab,
};

export const getManualLogoutHelpline = (code?: string | null): Helpline =>
  getHelpline(code?.toLowerCase(), MANUAL_LOGOUT_HELPLINES);
