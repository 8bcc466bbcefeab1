/*
 * Draws the previous and next buttons of the strip. Both are thin shells that give a shared
 * control its icon, its spoken label and the observable for their own edge. The shared control
 * subscribes to that edge and either disappears there or stays as a disabled button.
 */
import { useValue, type Observable } from '@varantis/state';
import { Button } from '../Button/Button';
import type { CarouselProps } from './types';

interface ControlProps extends Pick<CarouselProps, 'hideAtEdge' | 'controlSize' | 'controlButtonType'> {
  $atEdge: Observable<boolean>;
  className?: string;
  id?: string;
  icon: string;
  label: string;
  onPress?: () => void;
}

function CarouselControl(props: ControlProps) {
  const { $atEdge, hideAtEdge = false, controlSize, controlButtonType, className, id, icon, label, onPress } = props;
  const isAtEdge = useValue($atEdge);
  // The edge is read before this return, because hooks must run on each render. Without hideAtEdge
  // the button keeps its place and is only disabled.
  if (isAtEdge && hideAtEdge) return null;
  return (
    <Button
      id={id}
      size={controlSize}
      type={controlButtonType}
      leftIcon={icon}
      className={className}
      disabled={isAtEdge}
      onPress={onPress}
      accessibilityLabel={label}
    />
  );
}

interface SharedProps extends Pick<CarouselProps, 'hideAtEdge' | 'controlSize' | 'controlButtonType'> {
  className?: string;
}

/** Controls over the slides need a surface of their own. */
export const OVER_SLIDES = '!bg-bg-default shadow-md';

interface CarouselPrevButtonProps extends SharedProps {
  onPrev?: () => void;
  $isBeginning: Observable<boolean>;
  prevButtonId?: string;
}

interface CarouselNextButtonProps extends SharedProps {
  onNext?: () => void;
  $isEnd: Observable<boolean>;
  nextButtonId?: string;
}

/**
 * The beginning is the edge that stops this button. The label matters because the button shows
 * nothing but an icon.
 */
export function CarouselPrevButton({ onPrev, $isBeginning, prevButtonId, ...look }: CarouselPrevButtonProps) {
  return (
    <CarouselControl
      {...look}
      $atEdge={$isBeginning}
      id={prevButtonId}
      icon="ui_chevron_left"
      label="Previous Item"
      onPress={onPrev}
    />
  );
}

export function CarouselNextButton({ onNext, $isEnd, nextButtonId, ...look }: CarouselNextButtonProps) {
  return (
    <CarouselControl
      {...look}
      $atEdge={$isEnd}
      id={nextButtonId}
      icon="ui_chevron_right"
      label="Next Item"
      onPress={onNext}
    />
  );
}
