import { CAPTURE_SUBFLOW_SCREENS, isStandAlone, kyc$ } from '@varantis/sign-up-journey/flow';

type CaptureScreenName = (typeof CAPTURE_SUBFLOW_SCREENS)[number];

/** Documents are photographed while signing up and while proving one's identity, each under its own address. */
export function captureRoute(step: CaptureScreenName | `review?phase=${string}`): string {
  if (kyc$.captureGroup.peek() !== 'registration') return `/verification/${step}`;
  return isStandAlone() ? `/${step}` : `/registration/${step}`;
}

let resumeTarget: string | null = null;

/** Where the sign-up goes on when all pictures are taken. */
export const setResumeTarget = (route: string | null): void => {
  resumeTarget = route;
};
export const peekResumeTarget = (): string | null => resumeTarget;
export function consumeResumeTarget(): string | null {
  const route = resumeTarget;
  resumeTarget = null;
  return route;
}
