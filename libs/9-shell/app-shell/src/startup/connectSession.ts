import {
  authService,
  pamDiffusionService,
  PamAuthAdapter,
  registerSessionExpiredInterceptor,
  wireWalletSync,
} from '@varantis/core-auth';
import { pamDiffusionBaseUrl, sportsbookConfig } from '@varantis/core-buildtime-config';
import { cashoutDiffusionService } from '@varantis/core-data-stream/sportsbook';
import { analytics } from '@varantis/core-analytics';
import { LogBox } from 'react-native';

/** The player's session and the pushes that follow it. Nothing here waits for the first answer. */
export function connectSession(): void {
  analytics.start();
  // Streams come and go with the network: a developer needs no red box for each time.
  LogBox.ignoreLogs([/ERROR|Connection|Error from transport/]);
  (globalThis as { logPamDiffusion?: boolean }).logPamDiffusion = false;
  void authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  registerSessionExpiredInterceptor();
  pamDiffusionService.wireToAuth(pamDiffusionBaseUrl());
  cashoutDiffusionService.wireToAuth(
    (code) => sportsbookConfig.cashoutDiffusionSocket(code),
    () => authService.authState.playerId.get(),
  );
  wireWalletSync();
}
