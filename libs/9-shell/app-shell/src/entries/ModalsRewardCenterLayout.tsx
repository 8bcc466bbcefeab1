import { coverablePage, sheetScreenOptions } from '@varantis/modal-shell';
import { Stack } from 'expo-router';

/** Sheets of the rewards centre lie over the page that opened them. */
export const ModalsRewardCenterLayout = () => <Stack screenLayout={coverablePage} screenOptions={sheetScreenOptions} />;
