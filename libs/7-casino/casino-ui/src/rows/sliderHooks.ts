import { whenIdle } from '@varantis/platform';
import { type RefObject, useEffect, useRef, useState } from 'react';

export interface SliderHandle {
  slideTo: (index: number, animated: boolean) => void;
}

interface CarouselLoopOptions {
  /** Of distinct items. */
  realCount: number;
  carouselRef: RefObject<SliderHandle | null>;
}

/** The items stand three times in a row, and whoever leaves the middle is put back there without a movement. */
const loopCopies = 3;

/** Lets a carousel that has two ends run in a circle. */
export function useCarouselLoop({ realCount, carouselRef }: CarouselLoopOptions) {
  const shouldLoop = realCount > 1;
  const startIndex = shouldLoop ? realCount : 0;
  const [activeLoopIndex, setActiveLoopIndex] = useState(startIndex);
  const isMounted = useRef(false);
  const isJumping = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      isJumping.current = false;
    };
  }, []);

  // The carousel has its slides one frame after it has its size.
  useEffect(() => {
    if (!shouldLoop) return undefined;
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => carouselRef.current?.slideTo(startIndex, false));
    });
    return () => cancelAnimationFrame(frame);
  }, [shouldLoop, startIndex, carouselRef]);

  function handleItemChange(index: number): void {
    // The carousel reports the silent move too.
    if (isJumping.current) return;
    setActiveLoopIndex(index);
    if (!shouldLoop) return;
    const isMiddle = index >= realCount && index < 2 * realCount;
    if (isMiddle) return;
    const target = index < realCount ? index + realCount : index - realCount;
    isJumping.current = true;
    requestAnimationFrame(() => {
      if (!isMounted.current) return;
      carouselRef.current?.slideTo(target, false);
      setActiveLoopIndex(target);
      requestAnimationFrame(() => {
        isJumping.current = false;
      });
    });
  }

  return { activeLoopIndex, startIndex, shouldLoop, loopCopies, handleItemChange };
}

/** Videos begin without sound. */
export function useSliderMute() {
  const [isMuted, setIsMuted] = useState(true);
  return {
    isMuted,
    handleToggleMute: () => setIsMuted((wasMuted) => !wasMuted),
    mute: () => setIsMuted(true),
  };
}

/** False until the page around has been drawn and the device has a moment to spare. */
export function useDeferredMount(): boolean {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => whenIdle(() => setIsDue(true)), []);
  return isDue;
}
