/**
 * What must not outlive a player. A feature registers once how to empty what it holds about the
 * player; the auth library alone announces that the player changed. Late answers are the usual
 * leak: take a mark before a request and ask whether it is still current before storing the answer.
 */
interface ScopedFeature {
  name: string;
  /** Empties what the feature holds about the player who leaves. */
  reset?: () => void;
  /** Beginnings of query keys whose cached answers belong to the player. */
  keys?: readonly (readonly unknown[])[];
}

export type PlayerMark = number;

type RemoveQueries = (key: readonly unknown[]) => void;
type ReportFailure = (feature: string, error: unknown) => void;

export function createScope() {
  const features = new Map<string, ScopedFeature>();
  let current: PlayerMark = 0;
  let removeQueries: RemoveQueries = () => {};
  let reportFailure: ReportFailure = () => {};

  function attempt(feature: string, work: () => void) {
    try {
      work();
    } catch (error) {
      reportFailure(feature, error);
    }
  }

  return {
    /** Registering a name again replaces the earlier entry. Returns the way to take it back. */
    register(feature: ScopedFeature): () => void {
      features.set(feature.name, feature);
      return () => {
        if (features.get(feature.name) === feature) features.delete(feature.name);
      };
    },
    mark: (): PlayerMark => current,
    isCurrent: (mark: PlayerMark): boolean => mark === current,
    /** Empties every feature. One that fails does not keep the others from being emptied. */
    change(): void {
      current += 1;
      for (const feature of [...features.values()]) {
        if (feature.reset) attempt(feature.name, feature.reset);
        for (const key of feature.keys ?? []) attempt(feature.name, () => removeQueries(key));
      }
    },
    /** Start-up hands over the query cache's way to remove answers, which is in a higher layer. */
    connect(options: { removeQueries?: RemoveQueries; reportFailure?: ReportFailure }): void {
      removeQueries = options.removeQueries ?? removeQueries;
      reportFailure = options.reportFailure ?? reportFailure;
    },
  };
}

/** Emptied when the player leaves or another one logs in. Only the auth library calls `change`. */
export const playerScope = createScope();

/** Emptied when the app moves to another state or province. Only the jurisdiction store calls `change`. */
export const jurisdictionScope = createScope();
