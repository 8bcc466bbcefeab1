export { RGMonthlyReminderOverlay } from './RGMonthlyReminderOverlay';
export { AcknowledgementSchema, CompletedDepositsSchema } from './reminderApi';
