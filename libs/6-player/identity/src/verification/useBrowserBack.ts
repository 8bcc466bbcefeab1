/** Calls back after the browser's own "back" or "forward" has changed the page. A phone has neither. */
export function useBrowserBack(_onChange: (path: string) => void): void {}
