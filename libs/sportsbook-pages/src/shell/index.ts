// Part of every first visit: what only a desktop or a press needs is reached with `import()`.
export { TabsLayout } from './TabsLayout';
export { boundedPage, boundedSlot } from './boundedPage';
export { fetchedOnUse } from './fetchedOnUse';
export { SessionTimerFooterWrapper } from './SessionTimerFooterWrapper';
