import {
  authService,
  authState,
  AuthStatus,
  pamDiffusionService,
  PamAuthAdapter,
  registerSessionExpiredInterceptor,
  wireWalletSync,
} from '@varantis/core-auth';
import { pamDiffusionBaseUrl, sportsbookConfig } from '@varantis/core-buildtime-config';
import { cashoutDiffusionService } from '@varantis/core-data-stream/sportsbook';
import { analytics } from '@varantis/core-analytics';
import { forgetPages, playerScope } from '@varantis/platform';
import { LogBox } from 'react-native';

async function startSession(): Promise<void> {
  playerScope.register({ name: 'cookies of pages', reset: forgetPages });
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  // The last player's session may have ended while the app was closed.
  if (authState.status.peek() === AuthStatus.UNAUTHENTICATED) forgetPages();
}

/** The player's session and the pushes that follow it. Nothing here waits for the first answer. */
export function connectSession(): void {
  analytics.start();
  // Streams come and go with the network: a developer needs no red box for each time.
  LogBox.ignoreLogs([/ERROR|Connection|Error from transport/]);
  (globalThis as { logPamDiffusion?: boolean }).logPamDiffusion = false;
  void startSession();
  registerSessionExpiredInterceptor();
  pamDiffusionService.wireToAuth(pamDiffusionBaseUrl());
  cashoutDiffusionService.wireToAuth(
    (code) => sportsbookConfig.cashoutDiffusionSocket(code),
    () => authService.authState.playerId.get(),
  );
  wireWalletSync();
}
