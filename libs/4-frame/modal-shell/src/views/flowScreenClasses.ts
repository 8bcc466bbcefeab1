/** The boxes of a flow screen, from the outside in. */
export const FLOW_SCREEN_SHELL_CLASS = 'flex-1 bg-bg-default pt-md pb-8';
export const FLOW_SCREEN_CONTENT_CLASS = 'flex-1 bg-bg-default px-lg';
export const FLOW_SCREEN_FOOTER_CLASS = 'w-full gap-4 bg-bg-default pt-4 lg:pb-xl';
