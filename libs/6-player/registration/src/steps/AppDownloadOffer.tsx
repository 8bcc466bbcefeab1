/*
 * Offers the app from a browser: in a mobile one the link opens the download, on desktop web it
 * shows a QR code, and elsewhere nothing is rendered.
 */
import { useAppDownload } from '@varantis/identity/exits';
import { isMobileBrowser } from '@varantis/identity/webExits';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Link } from '@varantis/ui/Link';
import { RegistrationGroup } from '../fields/RegistrationGroup';

/** For whoever began in a browser, and would rather go on in the app. */
export function AppDownloadOffer() {
  const isDesktop = useIsDesktopWeb();
  const { openAppDownload, showDownloadQr, downloadQr } = useAppDownload();
  const isMobile = isMobileBrowser();
  // Stands after the hooks, since React needs them called in the same order on every render.
  if (!isDesktop && !isMobile) return null;
  return (
    <RegistrationGroup className="items-start">
      <Link
        size="md-bold"
        testID="registration-app-download"
        onPress={isMobile ? () => void openAppDownload() : showDownloadQr}
      >
        {isMobile ? 'Continue in the app' : 'Sign up on your phone instead'}
      </Link>
      {downloadQr}
    </RegistrationGroup>
  );
}
