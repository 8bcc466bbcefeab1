export { getYearIn } from './clockTexts';
export { GameTimeBar } from './GameTimeBar';
export { SessionTimerFooter } from './SessionTimerFooter';
export { SessionToast } from './SessionToast';
