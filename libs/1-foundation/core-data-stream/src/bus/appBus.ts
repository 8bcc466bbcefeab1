import { MessageBus } from './MessageBus';

/** The app's one bus. */
export const messageBus = new MessageBus();
