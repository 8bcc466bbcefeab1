import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import { WebModalShell } from '../frame/WebModalShell';
import { ModalShellProvider } from '../shell/ModalShellProvider';
import { coverablePage } from './coverablePage';
import { dialogScreenOptions, modalScreenOptions } from '../frame/screenOptions';

/** Layout of the route group "(modal)". */
export function ModalLayout() {
  const isDesktopWeb = useIsDesktopWeb();
  return (
    <ModalShellProvider>
      {/* Always there, though only a desktop page shows a frame: without it a resized window would lose the screens inside. */}
      <WebModalShell>
        <Stack screenLayout={coverablePage} screenOptions={isDesktopWeb ? dialogScreenOptions : modalScreenOptions} />
      </WebModalShell>
    </ModalShellProvider>
  );
}
