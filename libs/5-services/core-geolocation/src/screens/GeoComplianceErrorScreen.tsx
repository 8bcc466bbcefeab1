/*
 * Shows a failed location check as a notice with one button, and leaves the route once the store's
 * status is no longer a failure. That status decides whether the overlay is drawn, which delay
 * useDialogExit gets and what the breadcrumbs say. The button and the overlay's own close event
 * both go through dismiss, which records the exit before it navigates.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect, useEffectEvent } from 'react';
import type { UseGeo } from '../store/createGeoCompliance';
import { useGeoCompliance } from '../store/defaultInstance';
import { useDialogExit } from './useDialogExit';

const ERROR_MODAL_TITLE = 'Location Error';
const ERROR_MODAL_BODY = "We can't find your location. Please make sure you're within a permitted area and try again.";
const ERROR_MODAL_CTA = 'OK';

interface GeoComplianceErrorScreenProps {
  useGeo?: UseGeo;
  copy?: { title?: string; body?: string };
}

/** Never outlives the failure that it reports. */
export function GeoComplianceErrorScreen({ useGeo = useGeoCompliance, copy }: GeoComplianceErrorScreenProps) {
  const { status } = useGeo().state;
  const { jurisdictionCode } = useCurrentJurisdiction();
  const hasFailed = status === 'out-of-bounds' || status === 'error';
  // While a failure lasts, the delay is undefined and a logged-in player sees no timer; a new
  // check makes it 0, and the route closes itself.
  const { isFocused, close } = useDialogExit(hasFailed ? undefined : 0);
  const details = { screen: '/geo-compliance-error', status, jurisdictionCode: jurisdictionCode ?? 'unknown' };

  const reportShown = useEffectEvent(() => {
    if (hasFailed) monitoring.recordBreadCrumb('GeoCompliance:ErrorModalShown', details);
  });
  // Another status or jurisdiction is recorded anew, while a mere render is not.
  useEffect(() => reportShown(), [status, jurisdictionCode]);

  function dismiss() {
    monitoring.recordBreadCrumb('GeoCompliance:ErrorModalDismiss', details);
    close();
  }

  if (!isFocused || !hasFailed) return null;
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      textAlign="center"
      ctaInline={false}
      showClose={false}
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={dismiss}
      content={{
        icon: { name: 'icon_ui_location', size: '2xl', color: 'fg-primary' },
        title: copy?.title ?? ERROR_MODAL_TITLE,
        body: copy?.body ?? ERROR_MODAL_BODY,
        primaryCta: ERROR_MODAL_CTA,
        primaryButton: { onPress: dismiss },
      }}
    />
  );
}
