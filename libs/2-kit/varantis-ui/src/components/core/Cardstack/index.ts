export { Cardstack } from './Cardstack';
