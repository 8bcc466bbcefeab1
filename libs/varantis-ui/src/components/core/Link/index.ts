export { Link, type LinkProps } from './Link';
export { actionLinkProps, linkProps } from './linkProps';
export { openLink, type LinkOpener } from './openLink';
