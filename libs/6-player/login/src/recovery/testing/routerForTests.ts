/*
 * Replaces expo-router in tests, turning navigation calls into step changes in renderFlow.
 */
import { useEffect } from 'react';
import { places } from './renderFlow';

/**
 * Looks up `places.go` at each call, because every rendered flow puts its own setter there.
 */
const go = (path: string) => places.go(path);

const router = {
  push: jest.fn(go),
  replace: jest.fn(go),
  dismissTo: jest.fn(go),
  back: jest.fn(),
  canGoBack: () => true,
};

/** For `jest.mock('expo-router', …)`. */
export const routerForTests = {
  router,
  useRouter: () => router,
  useNavigation: () => ({ isFocused: () => true, getParent: () => undefined }),
  useFocusEffect: (effect: () => void | (() => void)) => useEffect(effect, [effect]),
  useIsFocused: () => true,
};
