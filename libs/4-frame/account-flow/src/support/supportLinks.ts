import { getSettings, supportConfig } from '@varantis/core-buildtime-config';

/** The operator's contact page. */
export const CUSTOMER_SUPPORT_URL = `${getSettings().mainWebOrigin}/contact-us`;
/** As it stands in texts. */
export const SUPPORT_PHONE_NUMBER = supportConfig.phoneNumber;
export const SUPPORT_PHONE_TEL = `tel:${SUPPORT_PHONE_NUMBER.replace(/\D/g, '')}`;

type Code = string | null | undefined;

/** The help centre of a jurisdiction, or the general one. */
export const getHelpUrl = (code?: Code) => `${supportConfig.helpBaseUrl}${code ? `/${code}` : ''}/support`;
/** A topic may name a place on its page: "my-account#deposits". */
export const getHelpTopicUrl = (topic: string, code?: Code) => `${getHelpUrl(code)}/${topic}`;
export const getResponsibleGamingUrl = (code?: Code) => getHelpTopicUrl('responsible-gaming', code);
export const getContactUsUrl = (code?: Code) => getHelpTopicUrl('about-us#contact-us', code);
export const getBetting101Url = (code?: Code) => getHelpTopicUrl('getting-started#how-to-bet-guide', code);
