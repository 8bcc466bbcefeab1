// Tabs of a browser share what the device keeps, so one may take another's work for something that was left behind. A
// phone has no second tab.

/** Runs `work`, and lets the other tabs know by that name that it is under way. */
export const runInTab = <T>(_name: string, work: () => Promise<T>): Promise<T> => work();

/** Whether it is under way in any tab. One that is closed or reloaded has ended its work. */
export const isRunningInTab = async (_name: string): Promise<boolean> => false;
