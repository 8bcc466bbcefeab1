import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useIsFocused } from 'expo-router';

import { Picture } from '../shared/Picture';
import { shopLandingIntroModalDismissed } from '../topics';
import { landing$ } from './landingStore';

/** Greets a member who opens the shop for the first time. */
export function ShopIntroModal() {
  const isDue = useValue(landing$.isIntroVisible);
  // A link may lead elsewhere before it is dismissed.
  const isFocused = useIsFocused();
  const picture = useValue(() => landing$.page.get()?.introductoryImageUrl);
  const dismiss = () => messageBus.emit(shopLandingIntroModalDismissed, {});
  return (
    <Overlay
      open={isDue && isFocused}
      type="modal"
      size="lg"
      // All of it fits on the smallest phone.
      maxHeight="90%"
      dataQa="shop-intro-modal"
      showClose
      onOpenChange={(open) => !open && dismiss()}
      content={{
        media: picture ? (
          <Picture uri={picture} className="w-full rounded-md" style={{ aspectRatio: 1.5 }} />
        ) : undefined,
        title: 'Welcome to the Credit Shop',
        body: 'Trade your Reward Credits for casino bonus cash, or for bonus spins on your favorite slots.',
        primaryCta: 'Start Shopping',
        primaryButton: { onPress: dismiss },
      }}
    />
  );
}
