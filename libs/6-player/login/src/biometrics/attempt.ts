/** One step of a clean-up: when it fails, the steps after it run all the same. */
export async function attempt<T>(warning: string | null, work: () => Promise<T>): Promise<T | undefined> {
  try {
    return await work();
  } catch (error) {
    if (warning) console.warn(warning, error);
    return undefined;
  }
}
