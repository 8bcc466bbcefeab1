import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PATHS, flowActions, kycActions } from '@varantis/sign-up-journey/flow';
import { captureRoute, setResumeTarget } from './captureRoute';

/** The step of a sign-up at which documents are photographed. It shows nothing and leaves no entry to go back to. */
export function DocCaptureStep() {
  const router = useRouter();
  const isHandedOver = useRef(false);
  const handOver = useEffectEvent(() => {
    if (isHandedOver.current) return;
    isHandedOver.current = true;
    kycActions.setCaptureGroup('registration');
    kycActions.setEntryContext('registration');
    kycActions.setCaptureContext({ type: 'registration' });
    kycActions.clearCapturedData();
    setResumeTarget(flowActions.screenAfter(PATHS.DOC_UPLOAD_CAPTURE));
    router.replace(captureRoute('consent'));
  });
  useEffect(() => handOver(), []);
  return null;
}
