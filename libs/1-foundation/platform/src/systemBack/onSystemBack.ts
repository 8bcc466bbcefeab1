import { BackHandler } from 'react-native';

/** The phone's or the browser's own back calls the listener that came last, instead of showing the page before. */
export function onSystemBack(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}

/** A phone needs no preparation for it. */
export function watchSystemBack(): void {}
