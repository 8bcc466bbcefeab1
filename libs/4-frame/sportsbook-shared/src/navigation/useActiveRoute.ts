import { useNavigationState } from 'expo-router/react-navigation';
import { getDeepestRoute, type NavigationRoute } from './navigationState';

/** The screen that shows, seen from the navigator around the caller. */
export function useActiveRoute(): NavigationRoute | null {
  return useNavigationState(getDeepestRoute);
}
