export { NotificationPreferencesView } from './NotificationPreferencesView';
