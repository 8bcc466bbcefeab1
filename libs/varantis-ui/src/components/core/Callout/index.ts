export { Callout } from './Callout';
export { CalloutArrow } from './CalloutArrow';
export { CalloutCTA } from './CalloutCTA';
export { CalloutHeader } from './CalloutHeader';
export { CalloutStyles, statusDescColorMap, statusIconMap, statusTitleColorMap } from './calloutStyles';
export type { CalloutProps } from './types';
export { useCallout } from './useCallout';
