/** Browsers hear gestures everywhere, and the first page needs none of their code. */
export { View as GestureRoot } from 'react-native';
