import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import type { VectorAnimationProps } from './types';

/** The same in a browser, whose player is fetched with the first animation. */
export function VectorAnimation({ source, loop = false, onEnd, style, width, height }: VectorAnimationProps) {
  const isStill = useReducedMotion();
  const box = useRef<View>(null);
  const end = useRef(onEnd);
  useEffect(() => {
    end.current = onEnd;
  }, [onEnd]);

  useEffect(() => {
    let isMounted = true;
    let animation: AnimationItem | undefined;
    const finish = () => isMounted && end.current?.();
    import('lottie-web/build/player/lottie_light').then(
      ({ default: lottie }) => {
        if (!isMounted || !box.current) return;
        const loaded = lottie.loadAnimation({
          container: box.current as unknown as Element,
          renderer: 'svg',
          // The player writes into the document that it is given.
          ...(typeof source === 'string' ? { path: source } : { animationData: structuredClone(source) }),
          loop: loop && !isStill,
          autoplay: !isStill,
        });
        animation = loaded;
        loaded.addEventListener('complete', finish);
        if (!isStill) return;
        if (typeof source === 'string') {
          loaded.addEventListener('DOMLoaded', () => loaded.goToAndStop(loaded.totalFrames - 1, true));
        } else {
          loaded.goToAndStop(source.op - 1, true);
        }
        finish();
      },
      // Whoever waits for the end is not to wait for a player that could not be fetched.
      finish,
    );
    return () => {
      isMounted = false;
      animation?.destroy();
    };
  }, [source, loop, isStill]);

  return <View ref={box} style={[{ width, height }, style]} aria-hidden />;
}
