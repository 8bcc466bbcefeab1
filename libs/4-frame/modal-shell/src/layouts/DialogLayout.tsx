import { Stack } from 'expo-router';
import { coverablePage } from './coverablePage';
import { dialogScreenOptions } from '../frame/screenOptions';

/** Layout of the route group "(dialog)". */
export const DialogLayout = () => <Stack screenLayout={coverablePage} screenOptions={dialogScreenOptions} />;
