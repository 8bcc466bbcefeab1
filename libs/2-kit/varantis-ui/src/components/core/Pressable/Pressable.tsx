// A phone honours `hitSlop`, `aria-selected` and every role by itself; the web twin makes up for the browser.
export { Pressable } from 'react-native';
