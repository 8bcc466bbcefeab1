import { type Href, router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

/**
 * A redirect that goes back to its target where that lies below already. The router's own would put
 * a second one on top.
 */
export function ReturnTo({ href }: { href: Href }) {
  useFocusEffect(useCallback(() => router.dismissTo(href), [href]));
  return null;
}
