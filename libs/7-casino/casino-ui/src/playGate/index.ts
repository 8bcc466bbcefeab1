/** Keeps invitations to play from whoever takes a break from betting. */
export { PlayGate } from './PlayGate';
