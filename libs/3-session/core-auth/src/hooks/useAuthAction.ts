import { useState } from 'react';
import { toError } from '../errors/authErrors';

/** Runs one action after another and keeps whether one runs and how the last one failed. */
export function useAuthAction() {
  const [isLoading, setIsLoading] = useState(false);
  const [error, setError] = useState<Error | null>(null);

  async function run<T>(action: () => Promise<T>): Promise<T> {
    setIsLoading(true);
    setError(null);
    try {
      return await action();
    } catch (failure) {
      const wrapped = toError(failure);
      setError(wrapped);
      throw wrapped;
    } finally {
      setIsLoading(false);
    }
  }

  return { run, isLoading, error, setError };
}
