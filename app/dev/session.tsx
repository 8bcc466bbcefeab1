/*
 * Shows the state of the player's session and offers buttons that log out, fetch the profile again
 * and mark a game session as active or not. The texts follow `useAuthState`, so the buttons have
 * no result to hand back to the page.
 */
import { authService, timeLimitDeferralService, useAuthState } from '@varantis/core-auth';
import { manualLogoutActions } from '@varantis/core-auth/modals';
import { GlobalHeader } from '@varantis/global-header';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';

/**
 * `start` comes before the request, and its outcome then leads to `complete` or `dismiss`. Both
 * handlers go into the same `then`, so a failed logout ends in `dismiss` and isn't thrown on,
 * while an error in `complete` doesn't set off `dismiss`.
 */
async function logOut() {
  manualLogoutActions.start();
  await authService.logout().then(manualLogoutActions.complete, manualLogoutActions.dismiss);
}

/** The player's session by hand: its end, a fresh profile, and a game that is open. */
export default function Session() {
  // `user` can be absent, which reads "nobody". An empty first name reads "no name".
  const { status, user } = useAuthState();
  return (
    <View className="flex-1 bg-bg-default">
      <GlobalHeader />
      <View className="gap-md p-lg">
        <Body>{`Session: ${status}`}</Body>
        <Body>{`Player: ${user ? `${user.firstName || 'no name'}, ${user.permissions.length} permissions` : 'nobody'}`}</Body>
        <Button text="Log out" onPress={() => void logOut()} />
        <Button text="Read the profile" type="secondary" onPress={() => void authService.refreshUser()} />
        <Button
          text="Open a game"
          type="secondary"
          onPress={() => timeLimitDeferralService.setGameSessionActive(true)}
        />
        <Button
          text="Close the game"
          type="secondary"
          onPress={() => timeLimitDeferralService.setGameSessionActive(false)}
        />
      </View>
    </View>
  );
}
