/** Rejects when the work takes too long. The work itself goes on; what it brings later is dropped. */
export function withTimeout<T>(work: Promise<T>, limitMs: number, message: string): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(message)), limitMs);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Never rejects, never takes longer than the limit: a check that fails may not keep the player out. */
export async function settleWithin<T>(work: () => Promise<T>, limitMs: number, otherwise: T): Promise<T> {
  try {
    return await withTimeout(work(), limitMs, `no answer within ${limitMs} ms`);
  } catch {
    return otherwise;
  }
}
