import { useAuthState } from '@varantis/core-auth';
import { resumeTwoFactorChange } from '@varantis/core-auth/mfa';
import { resumePasskeyChanges } from '@varantis/core-auth/passkeys';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';
import { coolOffChanges } from '../coolOff';
import { selfExclusions } from '../exclusion/selfExclusionApi';
import { limitChanges, upheldLimits } from '../limits/useSaveLimits';
import { unmadeChange$ } from '../outcomes';

const dismiss = () => unmadeChange$.set(null);

/**
 * Goes on with changes whose answer was lost before a restart, and says it wherever the player is when one was never
 * made: by then they may count on their limit or break.
 */
export function ChangesUnderWay() {
  const { isAuthenticated, playerId } = useAuthState();
  const universe = useApiUniverse();
  useEffect(() => {
    if (!isAuthenticated || !playerId || !universe) return;
    for (const { resume } of [selfExclusions, coolOffChanges, limitChanges, upheldLimits]) void resume();
    resumePasskeyChanges();
    resumeTwoFactorChange();
  }, [isAuthenticated, playerId, universe]);
  const unmade = useValue(unmadeChange$);
  return (
    <Overlay
      open={unmade !== null}
      mustBeRead
      onOpenChange={dismiss}
      zIndex="top"
      content={{
        icon: { name: 'icon_ui_warning', size: '2xl', color: 'status-alert' },
        title: unmade?.title ?? '',
        body: unmade?.body,
        primaryCta: 'OK',
        primaryButton: { onPress: dismiss },
      }}
    />
  );
}
