export { CoolOffView } from './CoolOffView';
