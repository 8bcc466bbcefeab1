/*
 * Stacks this tab's pages above `inplay`, as `index` only leads there.
 */
import { TabStack } from '@varantis/app-shell/TabStack';

export const unstable_settings = { anchor: 'inplay' };

export default function InPlayLayout() {
  return <TabStack />;
}
