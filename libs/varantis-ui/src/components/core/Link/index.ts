export { linkProps } from './linkProps';
export { openLink, type LinkOpener } from './openLink';
