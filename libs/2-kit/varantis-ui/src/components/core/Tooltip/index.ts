export { Tooltip } from './Tooltip';
export { tooltipStyles } from './tooltipStyles';
