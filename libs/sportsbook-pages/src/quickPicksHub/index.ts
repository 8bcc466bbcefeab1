export { QuickPicksHubScreen } from './QuickPicksHubScreen';
