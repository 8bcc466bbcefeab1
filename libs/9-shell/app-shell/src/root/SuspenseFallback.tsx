import { Loading } from '@varantis/ui/Loading';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

const SHOWN_AFTER_MS = 300;

/**
 * In a browser, stands in the place of a page until its code has come. Most pages are there at once: only a longer
 * wait shows. The bundler puts this where the router has an empty view.
 */
export function SuspenseFallback() {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), SHOWN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View className="min-h-64 flex-1 items-center justify-center">{isShown && <Loading size="lg" />}</View>;
}
