import { openUrl } from '@varantis/platform';

/** Opens an address without waiting; one that can't be opened is dropped. */
export const defaultOpenLink = (url: string): void => void openUrl(url);
