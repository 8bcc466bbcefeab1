/** What frames the pages of the rewards tab. Fetched when the tab is first opened. */
export { LoginNeeded } from './LoginNeeded';
export { RewardTabs } from './RewardTabs';
