/** Rejects when the work takes too long. The work itself goes on; what it brings later is dropped. */
export function withTimeout<T>(
  work: Promise<T>,
  limitMs: number,
  timeoutError = () => new Error(`No answer within ${limitMs} ms`),
): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(timeoutError()), limitMs);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Never rejects and never takes longer than the limit: for checks whose failure may not block the player. */
export async function settleWithin<T>(work: () => Promise<T>, limitMs: number, otherwise: T): Promise<T> {
  try {
    return await withTimeout(work(), limitMs);
  } catch {
    return otherwise;
  }
}
