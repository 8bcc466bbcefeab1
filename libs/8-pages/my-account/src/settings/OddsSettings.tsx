/*
 * Frames the shared odds settings in the account view layout.
 */
import { ViewLayout } from '@varantis/account-flow/views';
import { OddsSettingsView } from '@varantis/betslip-data/oddsSettings';

export const OddsSettings = () => (
  <ViewLayout>
    <OddsSettingsView />
  </ViewLayout>
);
