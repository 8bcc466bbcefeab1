export { Tooltip } from './Tooltip';
export { tooltipStyles } from './tooltipStyles';
export { useTooltip } from './useTooltip';
export type { TooltipProps } from './useTooltip';
