export { liveChatState$ } from './state/liveChatState';
export { liveChatService as default } from './service/liveChatService';
export { sprinklrProvider } from './service/sprinklrProvider';
export { loadLiveChat } from './loadLiveChat';
export { useLiveChat } from './views/useLiveChat';
export { LiveChatLink } from './views/LiveChatLink';
export { LiveChatOverlay } from './views/LiveChatOverlay';
