/*
 * Renders a button that reports a press to analytics and then starts the app download, with the
 * hook's downloadQr element beside it. The exported predicate decides where the offer belongs: in
 * a browser, and not at places with a front desk.
 */
import { Button, type ButtonProps } from '@varantis/ui/Button';
import { Platform } from 'react-native';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { useAppDownload } from '../exits/useAppDownload';

/** A player checks in with the app, but for places with a front desk. */
export const showTetheredDownloadCta = (isFrontDesk: boolean): boolean => Platform.OS === 'web' && !isFrontDesk;

interface DownloadAppButtonProps {
  testID?: string;
  label?: string;
  /** Where it stands, in reports. */
  location?: string;
  type?: ButtonProps['type'];
}

export function DownloadAppButton({
  testID,
  label = 'Download the app',
  location = Locations.TETHERED_MAP,
  type,
}: DownloadAppButtonProps) {
  const { openAppDownload, downloadQr } = useAppDownload();
  return (
    <>
      <Button
        fluid
        size="lg"
        text={label}
        type={type}
        testID={testID}
        onPress={() => {
          // The report goes out first, so the press is counted whatever becomes of the download,
          // which is not waited for.
          trackCTAClick({ ctaText: CtaTexts.DOWNLOAD_THE_APP, location });
          void openAppDownload();
        }}
      />
      {downloadQr}
    </>
  );
}
