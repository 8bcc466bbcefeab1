/*
 * Shows a notice about a running or an ended cool-off until the player has closed it or opened the
 * account pages. The state is derived from the queried status, and the states already seen are
 * kept in the component, so they last as long as it stays mounted. A move from active to ended is
 * a new state and shows the notice again.
 */
import { ACCOUNT_PATHS, openAccountMenu } from '@varantis/account-flow/menu';
import { trackResponsibleGaming } from '@varantis/responsible-gaming/analytics';
import {
  COOL_OFF_STATE,
  deriveCoolOffState,
  useCoolOffStatus,
  type CoolOffState,
} from '@varantis/responsible-gaming/coolOff';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';

/**
 * A state without an entry adds no title and no body, as spreading undefined adds nothing.
 */
const texts: Partial<Record<CoolOffState, { title: string; body: string }>> = {
  active: {
    title: 'You are within a Cool Off period',
    body: 'Play, deposits and changes to your account are on hold until it ends. You can still withdraw funds.',
  },
  'post-active': {
    title: 'Your Cool Off period has ended',
    body: 'You can play and deposit again. Take your time, and take another break whenever you need one.',
  },
};

/** Once for each login and state. */
export function CoolOffNotification() {
  const { data } = useCoolOffStatus();
  const state = deriveCoolOffState(data);
  const [seen, setSeen] = useState<string[]>([]);
  // The cool-off's own page tells as much.
  const isInAccount = usePathname().startsWith('/account');
  const shown = state === COOL_OFF_STATE.NOT_EXCLUDED || seen.includes(state) || isInAccount ? null : state;

  // Runs when the shown state changes, not on each render, so one appearance is tracked once.
  // While the notice is closed, nothing is sent.
  useEffect(() => {
    if (!shown) return;
    const name = shown === COOL_OFF_STATE.ACTIVE ? 'active' : 'post_active';
    trackResponsibleGaming('cool_off_notification_shown', {
      metric: `cool_off_notification.${name}_shown`,
      parameters: { state: name },
    });
  }, [shown]);

  const close = () => setSeen((states) => [...states, state]);
  // Opening an account page counts as having seen the notice, so it doesn't come up after leaving.
  // The state is set during render, and React then renders again at once; the check on seen keeps
  // that from looping.
  if (isInAccount && !seen.includes(state)) close();
  return (
    <Overlay
      open={shown !== null}
      mustBeRead
      onOpenChange={close}
      size="lg"
      ctaInline={false}
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="cool-off-notification"
      content={{
        ...texts[state],
        primaryCta: 'OK',
        primaryButton: { size: 'lg', onPress: close },
        secondaryCta: 'View details',
        secondaryButton: {
          size: 'lg',
          onPress: () => {
            close();
            openAccountMenu(ACCOUNT_PATHS.responsibleGaming.coolOff);
          },
        },
      }}
    />
  );
}
