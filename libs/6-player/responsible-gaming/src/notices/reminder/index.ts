export { RGMonthlyReminderOverlay } from './RGMonthlyReminderOverlay';
export { CompletedDepositsSchema } from './reminderApi';
