/*
 * Publishes a screen's header configuration on focus, and again when a watched field changes while
 * focused. Effects run in declared order, so the ref holds the newest config before either
 * publisher reads it. Losing focus leaves the store as it is until something else writes there.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { pageHeaderConfig$, publishPageHeader } from './pageHeaderConfig';
import type { PageHeaderConfig } from './types';

function isShallowEqual(a: PageHeaderConfig, b: PageHeaderConfig): boolean {
  const fields = Object.keys(a) as (keyof PageHeaderConfig)[];
  // Equal counts alone don't suffice: `{ title: undefined }` and `{ layerId: undefined }` differ,
  // which `in` catches.
  return (
    fields.length === Object.keys(b).length && fields.every((field) => field in b && Object.is(a[field], b[field]))
  );
}

/** Makes this the app header's configuration while the calling screen is focused. */
export function usePageHeaderConfig(config: PageHeaderConfig): void {
  const latest = useRef(config);
  const isFocused = useRef(false);

  useEffect(() => {
    latest.current = config;
  });

  useFocusEffect(
    useCallback(() => {
      isFocused.current = true;
      publishPageHeader(latest.current);
      return () => {
        isFocused.current = false;
      };
    }, []),
  );

  const { title, titleIcon, showTitleDropdown, onTitlePress, background } = config;
  // Watches the background's fields, so a new object with the same colours doesn't run this.
  useEffect(() => {
    if (isFocused.current && !isShallowEqual(pageHeaderConfig$.peek(), latest.current))
      publishPageHeader(latest.current);
  }, [
    title,
    titleIcon,
    showTitleDropdown,
    onTitlePress,
    background?.primaryColor,
    background?.secondaryColor,
    background?.gradient,
    background?.colorMode,
    background?.colorType,
  ]);
}
