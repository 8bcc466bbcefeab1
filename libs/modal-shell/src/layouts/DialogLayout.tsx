import { Stack } from 'expo-router';
import { dialogScreenOptions } from './screenOptions';

/** Layout of the route group "(dialog)". */
export const DialogLayout = () => <Stack screenOptions={dialogScreenOptions} />;
