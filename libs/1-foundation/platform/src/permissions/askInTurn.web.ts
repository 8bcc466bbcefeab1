/** A browser puts its questions in order itself, and may leave one open for good. */
export const askInTurn = <Answer>(ask: () => Promise<Answer>): Promise<Answer> => ask();
