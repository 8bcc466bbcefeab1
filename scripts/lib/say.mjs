/** Ends the program with one sentence that names the thing and the remedy, without a stack trace. */
export function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

export const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;
