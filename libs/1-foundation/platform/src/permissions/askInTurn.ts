let last: Promise<unknown> = Promise.resolve();

/**
 * Puts one question of the system after another. Android keeps a single listener for React Native's and for Expo's:
 * of two questions at once neither would get its answer, nor any later one.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const answer = last.then(ask);
  last = answer.catch(() => {});
  return answer;
}
