export { ButtonGroup, ButtonGroupComponent, ButtonGroupStyles } from './ButtonGroup';
