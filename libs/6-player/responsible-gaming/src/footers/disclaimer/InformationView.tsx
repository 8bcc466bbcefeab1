/*
 * Puts a short introduction, a button to the full responsible gaming page and the jurisdiction's
 * disclaimer on one page of the account menu.
 */
import { openResponsibleGamingPage } from '@varantis/account-flow/links';
import { ViewLayout } from '@varantis/account-flow/views';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { ResponsibleGamingDisclaimer } from './ResponsibleGamingDisclaimer';

/** The account menu's page about responsible gaming. */
export function InformationView() {
  // Only the disclaimer depends on this; the introduction and the button are the same everywhere.
  // No context is passed on, so the disclaimer takes its default, 'footer', and includes its first
  // line.
  const { jurisdictionCode } = useEffectiveJurisdiction();
  return (
    <ViewLayout title="Play for fun, and stay in control">
      <Body className="mb-md">
        Set limits on what you spend and how long you play, take a break for some days, or exclude yourself for longer.
        All of it is here, under Responsible Gaming.
      </Body>
      <Button fluid asLink type="secondary" text="More about Responsible Gaming" onPress={openResponsibleGamingPage} />
      <ResponsibleGamingDisclaimer regionCode={jurisdictionCode} showBrandAndState />
    </ViewLayout>
  );
}
