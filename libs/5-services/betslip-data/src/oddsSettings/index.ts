export { OddsSettingsView } from './OddsSettingsView';
