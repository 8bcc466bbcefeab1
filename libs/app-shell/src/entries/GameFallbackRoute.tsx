import { Button } from '@varantis/ui/Button';
import { Typography } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { MessagePage } from './MessagePage';

/** Where a game link without a game ends. */
export function GameFallbackRoute() {
  const router = useRouter();
  return (
    <MessagePage className="bg-bg-base" accessibilityLabel="Game unavailable">
      <Typography variant="heading" size="md" accessibilityRole="header">
        Game Unavailable
      </Typography>
      <Typography color="fg-moderate" className="max-w-sm text-center">
        Sorry, this game is not available. The link may be invalid or the game may have been removed.
      </Typography>
      <Button
        className="self-center"
        text="Go to Casino"
        accessibilityLabel="Navigate to casino lobby"
        // Opened by a link there is nothing above the first screen, and the router would complain.
        onPress={() => (router.canDismiss() ? router.dismissAll() : router.replace('/casino'))}
      />
    </MessagePage>
  );
}
