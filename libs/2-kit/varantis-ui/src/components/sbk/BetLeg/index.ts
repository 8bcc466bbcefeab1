export { type Leg, Legs } from './Legs';
