/*
 * Shows a fixed message for an address that leads nowhere, with one button that hands the router
 * to goHome. MessagePage centres the content, and its default background is replaced here because
 * the black text needs a white one whatever the theme.
 */
import { Button } from '@varantis/ui/Button';
import { Typography } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { goHome } from '../root/goHome';
import { MessagePage } from './MessagePage';

export function NotFoundScreen() {
  const router = useRouter();
  return (
    <MessagePage className="bg-fg-global-white" accessibilityLabel="Page not found">
      <Typography variant="heading" size="lg" color="fg-global-black" accessibilityRole="header" aria-level={1}>
        Page Not Found
      </Typography>
      <Typography color="fg-global-black" className="text-center">
        Sorry, the page you're looking for doesn't exist or has been moved.
      </Typography>
      <Button
        className="self-center"
        text="Go Home"
        accessibilityLabel="Go to home screen"
        accessibilityHint="Navigates to the main home screen"
        onPress={() => goHome(router)}
      />
    </MessagePage>
  );
}
