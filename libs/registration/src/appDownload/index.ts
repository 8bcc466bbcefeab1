import { appDownloadLoginLink } from '../kyc/webExits';

interface OneLinkOptions {
  deep_link_value?: string;
  /** The vendor's names for campaign and source. Ours, which the player came with, take their place. */
  c?: string;
  pid?: string;
}

/** The link to the app's download, which then opens the app at this value. Callers name themselves first. */
export const generateOneLink = (_caller: string | undefined, options: OneLinkOptions = {}): string =>
  appDownloadLoginLink(options.deep_link_value);
