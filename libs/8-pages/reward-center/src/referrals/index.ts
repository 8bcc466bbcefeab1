/** Inviting friends: the page of the rewards tab, and the slim banner that leads there. */
export { ReferPage } from './ReferPage';
