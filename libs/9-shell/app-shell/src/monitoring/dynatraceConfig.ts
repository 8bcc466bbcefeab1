/** The agent of the web edition is a script of the vendor's, loaded by the page that holds the app. */
export const dynatraceConfig = {
  enabled: true,
  web: { enabled: false, scriptUrl: '' },
};
