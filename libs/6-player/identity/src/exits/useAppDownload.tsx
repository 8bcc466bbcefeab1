import { openUrl } from '@varantis/platform';
import { useState } from 'react';
import { QrOverlay } from '@varantis/sign-up-journey/views';
import { appDownloadLoginLink } from './webExits';

/** The way from a browser to the app: the link itself on a phone, and its QR code on a computer. */
export function useAppDownload(link: string = appDownloadLoginLink()) {
  const [isQrOpen, setIsQrOpen] = useState(false);
  return {
    async openAppDownload(after?: () => void): Promise<void> {
      if (await openUrl(link, { browser: 'system' })) after?.();
      else console.warn('[Registration] The app download could not be opened:', link);
    },
    showDownloadQr: () => setIsQrOpen(true),
    /** Stands closed in the page until it is shown. */
    downloadQr: <QrOverlay open={isQrOpen} onClose={() => setIsQrOpen(false)} value={link} />,
  };
}
