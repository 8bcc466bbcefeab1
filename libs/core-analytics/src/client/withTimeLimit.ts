const LIMIT_MS = 5000;

/** A service that never answers must not hold back an event that only asked it for a detail. */
export function withTimeLimit<T>(work: Promise<T>, limitMs = LIMIT_MS): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`No answer within ${limitMs} ms`)), limitMs);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
