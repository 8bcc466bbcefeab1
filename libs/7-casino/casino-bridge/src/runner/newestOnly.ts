export interface Turn {
  /** Whether a press is this machine's to act on. */
  isNewest: () => boolean;
  leave: () => void;
}

/**
 * A carousel, a list and a page may run the same kind of machine at once, and the bus tells them all
 * of one press. Only the machine started last acts on it, or one press would claim several times.
 */
export function createNewestOnly(): { enter: () => Turn } {
  const running: Turn[] = [];
  return {
    enter() {
      const turn: Turn = {
        isNewest: () => running.at(-1) === turn,
        leave: () => {
          const index = running.indexOf(turn);
          if (index >= 0) running.splice(index, 1);
        },
      };
      running.push(turn);
      return turn;
    },
  };
}
