import { Keyboard } from 'react-native';

const LONGEST_WAIT_MS = 500;

/** A sheet that opens while the keyboard closes jumps. The keyboard's event may never come. */
export function hideKeyboard(): Promise<void> {
  if (!Keyboard.isVisible()) return Promise.resolve();
  return new Promise((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      subscription.remove();
      resolve();
    };
    const subscription = Keyboard.addListener('keyboardDidHide', finish);
    const timer = setTimeout(finish, LONGEST_WAIT_MS);
    Keyboard.dismiss();
  });
}
