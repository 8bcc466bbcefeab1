import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/**
 * A step that was opened by its address or reloaded: the flow's memory is empty, so it begins anew.
 * Goes back to the first page where it already lies below, so that it does not lie there twice.
 */
export function BackToStart({ href }: { href: Href }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(href), [router, href]));
  return null;
}
