import { authService } from '@varantis/core-auth';
import { BulletList, getRegionRegistrationLinks, getRegionTermsOfService } from '@varantis/identity/terms';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { useBackOnWeb } from '../views/useBackOnWeb';
import { useWindowLook } from '../views/useWindowLook';
import { acceptLatestTerms } from './acceptLatestTerms';

/** Nobody plays on under terms that they have not accepted. */
export function TermsAcceptanceOverlay() {
  const look = useWindowLook('half-sheet');
  const [status, setStatus] = useState<'idle' | 'pending' | 'failed'>('idle');

  useBackOnWeb(true);

  async function accept() {
    setStatus('pending');
    // Accepted terms take this sheet away.
    await acceptLatestTerms().catch(() => setStatus('failed'));
  }

  return (
    <Overlay
      open
      stayOpen
      {...look}
      textAlign="left"
      ctaInline={false}
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="terms-acceptance"
      content={{
        title: 'Updated Terms of Service',
        primaryCta: status === 'failed' ? 'Try Again' : 'I Agree',
        primaryButton: {
          size: 'lg',
          testID: 'terms-acceptance-accept',
          loading: status === 'pending',
          onPress: () => void accept(),
        },
        secondaryCta: 'I disagree, log me out',
        secondaryButton: {
          testID: 'terms-acceptance-decline',
          disabled: status === 'pending',
          onPress: () => void authService.logout().catch(() => {}),
        },
      }}
    >
      <Body size="md">By submitting, I confirm that:</Body>
      <BulletList
        items={getRegionTermsOfService()}
        registrationLinks={getRegionRegistrationLinks()}
        linkVariant="acceptance"
      />
      {status === 'failed' ? (
        <Body size="sm" color="status-negative" role="alert">
          Something went wrong. Please try again, or log out and try again in a few minutes.
        </Body>
      ) : null}
    </Overlay>
  );
}
