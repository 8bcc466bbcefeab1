export { Link, type LinkProps } from './Link';
export { actionLinkProps, linkProps } from './linkProps';
