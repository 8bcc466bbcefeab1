const MOST_MS = 15_000;

/** Waits for what no page shows, such as an entry of a vendor's recorder, and gives what it found. */
export async function until<Found>(what: string, read: () => Found | Promise<Found>): Promise<NonNullable<Found>> {
  const since = Date.now();
  for (;;) {
    const found = await read();
    if (found) return found;
    if (Date.now() - since > MOST_MS) throw new Error(`this never came: ${what}`);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}
