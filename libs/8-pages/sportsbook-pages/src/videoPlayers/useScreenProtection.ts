import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

type ScreenCapture = typeof import('expo-screen-capture');

function loadScreenCapture(): ScreenCapture | undefined {
  if (Platform.OS === 'web') return undefined;
  try {
    // The package asks for its native half as it loads, and a build without that must still play video.
    return require('expo-screen-capture') as ScreenCapture;
  } catch (error) {
    console.info('Screen capture protection is not available in this environment:', error);
    return undefined;
  }
}

const screenCapture = loadScreenCapture();
let requests = 0;
/** Capture is allowed again when the last key is given back, so a player that leaves can't unprotect the next. */
const nextKey = () => `video-${++requests}`;

/** Blocks screenshots and screen recording while `enabled`. */
export function useScreenProtection(enabled = true): { isProtected: boolean } {
  const [isProtected, setIsProtected] = useState(false);
  useEffect(() => {
    if (!enabled || !screenCapture) return undefined;
    const key = nextKey();
    let isWanted = true;
    const request = screenCapture.preventScreenCaptureAsync(key);
    request.then(
      () => isWanted && setIsProtected(true),
      (error: unknown) => console.warn('Screen protection not available:', error),
    );
    return () => {
      isWanted = false;
      setIsProtected(false);
      // After the request, which may still be under way.
      request.then(() => screenCapture.allowScreenCaptureAsync(key)).catch(() => {});
    };
  }, [enabled]);
  return { isProtected };
}
