/*
 * Frames the shared appearance panel in the account view layout; holds no state.
 */
import { ViewLayout } from '@varantis/account-flow/views';
import { AppearancePanel } from '@varantis/settings';

export const AppearanceView = () => (
  <ViewLayout>
    <AppearancePanel />
  </ViewLayout>
);
