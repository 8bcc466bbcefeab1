import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';
import { chatPage$, liveChatService } from '../service/liveChatService';
import { ChatPage } from './ChatPage';
import { useLiveChat } from './useLiveChat';

/** The chat inside the app. Mounted once for the whole app; while it is missing the chat opens in the browser. */
export function LiveChatOverlay() {
  const { isChatOpen, closeChat } = useLiveChat();
  const url = useValue(chatPage$);
  useEffect(() => liveChatService.attachOverlay(), []);

  return (
    <Overlay
      type="sheet"
      open={isChatOpen}
      zIndex="top"
      onOpenChange={closeChat}
      navTitle="Live chat"
      scrollable={false}
      dataQa="live-chat"
    >
      {url ? <ChatPage key={url} url={url} /> : null}
    </Overlay>
  );
}
