import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, bottom: 0, left: 0, right: 0 };

/** What the system covers at the edges; nothing where no one measures it. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? none;
