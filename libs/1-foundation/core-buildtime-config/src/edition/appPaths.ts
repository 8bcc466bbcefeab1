import { isCasinoOnly } from './editionValues';

/** Where the tabs begin that every app has. One that is a casino alone has no other: its lobby is the home page. */
export const homePath = () => (isCasinoOnly ? '/(casino)' : '/(home)');
export const casinoPath = () => (isCasinoOnly ? homePath() : '/casino');
export const rewardsPath = () => (isCasinoOnly ? '/rewards' : '/promos');
