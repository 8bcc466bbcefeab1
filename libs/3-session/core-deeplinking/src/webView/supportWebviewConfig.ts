/** The help pages that open inside the app. Compared ignoring letter case. */
export const supportWebviewConfig = {
  allowlist: [
    'injury-protection-faq',
    'house-rules',
    'terms-and-conditions-privacy',
    'terms-and-conditions',
    'responsible-gaming',
    'about-us',
    'my-account',
    'chat',
  ],
};

export const SUPPORT_WEBVIEW_ROUTE = 'web-view';

/** Where a link to a help page goes that may not open inside the app. */
export const SUPPORT_HOME = '/account?path=support';

export const findAllowedPage = (name: string): string | undefined =>
  supportWebviewConfig.allowlist.find((page) => page.toLowerCase() === name.toLowerCase());
