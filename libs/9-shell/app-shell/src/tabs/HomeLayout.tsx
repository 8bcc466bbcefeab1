import { sheetScreenOptions } from '@varantis/modal-shell';
import { INITIAL_ROUTE_NAME } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import { TabStack } from './TabStack';

export const HomeLayout = () => (
  <TabStack>
    {/* The first one named is where a stack without an address begins. */}
    <Stack.Screen name={INITIAL_ROUTE_NAME} />
    <Stack.Screen name="promo/[slug]" options={sheetScreenOptions} />
  </TabStack>
);
