export { OfflineSettingsScreen } from './screen/OfflineSettingsScreen';
export { AppearancePanel } from './panels/AppearancePanel';
