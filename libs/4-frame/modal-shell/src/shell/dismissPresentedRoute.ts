interface DismissingRouter {
  canDismiss: () => boolean;
  dismiss: () => void;
  canGoBack: () => boolean;
  back: () => void;
  replace: (path: string) => void;
}

/** Closes a screen that runs outside the modal shell, whatever brought the player to it. */
export function dismissPresentedRoute(router: DismissingRouter, fallback = '/'): void {
  if (router.canDismiss()) router.dismiss();
  else if (router.canGoBack()) router.back();
  else router.replace(fallback);
}
