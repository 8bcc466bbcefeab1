import { Button } from '@varantis/ui/Button';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { skipToBetslip } from '../skipTargets';

const CHOSEN_PRICE = 'button[data-outcome][aria-pressed="true"]';

/**
 * One more stop of the Tab key, right after each chosen price: hundreds of others lie between it and the stakes.
 * Whoever goes on choosing prices passes it by.
 */
export function WayToStake() {
  const [price, setPrice] = useState<HTMLElement | null>(null);
  const link = useRef<View>(null);

  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.shiftKey || event.defaultPrevented) return;
      const { target } = event;
      // A dialog keeps the focus to itself.
      if (!(target instanceof HTMLElement) || !target.matches(CHOSEN_PRICE) || target.closest('[role="dialog"]'))
        return;
      event.preventDefault();
      setPrice(target);
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, []);

  useEffect(() => {
    const element = link.current as unknown as HTMLElement | null;
    if (!price || !element) return undefined;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      // Forwards the browser goes on from the price by itself.
      if (event.shiftKey) event.preventDefault();
      price.focus();
    };
    const leave = () => setPrice(null);
    element.addEventListener('keydown', onKeyDown);
    element.addEventListener('focusout', leave);
    element.querySelector('button')?.focus({ preventScroll: true });
    return () => {
      element.removeEventListener('keydown', onKeyDown);
      element.removeEventListener('focusout', leave);
    };
  }, [price]);

  if (!price) return null;
  const { left, bottom } = price.getBoundingClientRect();
  // In sight also when the price stands at the window's edge, or below the quick bet.
  const place = { left: Math.min(left, window.innerWidth - 140), top: Math.min(bottom + 4, window.innerHeight - 40) };
  return (
    <View ref={link} className="fixed z-10 shadow-lg" style={place}>
      <Button text="Go to Betslip" size="sm" onPress={skipToBetslip} />
    </View>
  );
}
