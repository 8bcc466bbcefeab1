export { OfflineSettingsScreen as default } from '@varantis/settings';
