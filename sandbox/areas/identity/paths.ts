/** The platform's bases: one for all states ("/pam", "/pam-can", …), one for each state. */
export const GLOBAL = '/:base{pam[a-z-]*}';
export const REGION = '/regions/:country/locations/:state/brands/:brand/pam';
