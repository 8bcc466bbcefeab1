import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { flowActions, type OverlayKind, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { useIsFocused } from 'expo-router';
import { useEffect, useState, type ComponentType } from 'react';
import { catalogue } from './catalogue';

const RETRY_MS = 1000;

function useOverlay(kind: OverlayKind | undefined): { Component?: ComponentType } {
  const [loaded, setLoaded] = useState<{ kind?: OverlayKind; Component?: ComponentType }>({});
  useEffect(() => {
    if (!kind) return undefined;
    let isWanted = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const load = catalogue[kind];
    if (!load) {
      // One that nobody can see would hold back all that wait behind it.
      console.warn(`[registration] nothing draws the overlay "${kind}"`);
      flowActions.closeOverlay();
      return undefined;
    }
    const attempt = () =>
      void load().then(
        (Component) => isWanted && setLoaded({ kind, Component }),
        (error: unknown) => {
          monitoring.captureError(error, {
            domain: DOMAIN.REGISTRATION,
            metric: 'overlay.failed',
            context: createErrorContext(error),
          });
          // Some of them say why a player was logged out, so they may not get lost.
          if (isWanted) timer = setTimeout(attempt, RETRY_MS);
        },
      );
    attempt();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [kind]);
  return loaded.kind === kind ? loaded : {};
}

/** Draws the active sheet or dialog. Registration and verification have one each, and the one in front draws. */
export function RegistrationOverlayHost() {
  const isInFront = useIsFocused();
  const kind = useValue(() => registrationFlowState.activeOverlay.get()?.kind);
  const { Component } = useOverlay(isInFront ? kind : undefined);
  return Component ? <Component /> : null;
}
