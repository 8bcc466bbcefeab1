import { router } from 'expo-router';

/** Opens the account menu at one of `ACCOUNT_PATHS`. */
export const openAccountMenu = (path: string): void => router.push({ pathname: '/(modal)/account', params: { path } });
