// Undefined on pages that came without https, but for those of this machine.
const locks = (): LockManager | undefined => navigator.locks;

export async function runInTab<T>(name: string, work: () => Promise<T>): Promise<T> {
  let end = () => {};
  const ended = new Promise<void>((resolve) => (end = resolve));
  // Shared, so that it waits for nobody. The work goes on without a lock, too.
  locks()
    ?.request(name, { mode: 'shared' }, () => ended)
    .catch(() => undefined);
  try {
    return await work();
  } finally {
    end();
  }
}

export async function isRunningInTab(name: string): Promise<boolean> {
  const state = await locks()
    ?.query()
    .catch(() => undefined);
  return state?.held?.some((lock) => lock.name === name) ?? false;
}
