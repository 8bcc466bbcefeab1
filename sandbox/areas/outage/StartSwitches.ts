/*
 * Keeps two switches that are read at start: which regions are down, and which app versions are
 * required. Taking a region down also adds a rule to the operator's controls, and the rule's
 * number is stored so that bringUp can remove it. A reset of the world empties both maps.
 */
import type { Operator } from '../../operator';

interface RequiredVersion {
  version?: string;
  enabled?: boolean;
  /** The edition's key; without it every edition is meant. */
  key?: string;
}

const KEYS = ['vrn', 'vrn-ms', 'vrn-wa-ov', 'bq', 'vrn-casino', 'quenmark', 'vrn-poker'];

/** Regions that are down, and the versions that may still be used. */
export class StartSwitches {
  private down = new Map<string, { kind: string; rule: number }>();
  private required = new Map<string, RequiredVersion>();

  constructor(private readonly operator: Operator) {
    operator.on('world.reset', () => {
      this.down.clear();
      this.required.clear();
    });
  }

  statusOf(region: string) {
    const outage = this.down.get(region);
    return outage ? { splashed: true, kind: outage.kind } : { splashed: false };
  }

  /** From now on every answer of the region's services says so too. */
  takeDown(region: string, kind = 'OUTAGE'): void {
    // Removes the rule of an earlier outage first; its number would otherwise be overwritten below
    // and the rule could no longer be removed.
    this.bringUp(region);
    // Leaves the bare location: ca-on-bq becomes on.
    const location = region.replace(/^ca-/, '').replace(/-(bq|qmk)$/, '');
    const rule = this.operator.controls.add({ path: `/locations/${location}/`, headers: { 'x-splashed': kind } });
    this.down.set(region, { kind, rule });
  }

  bringUp(region: string): void {
    const outage = this.down.get(region);
    if (outage) this.operator.controls.remove(outage.rule);
    this.down.delete(region);
  }

  requireVersion({ key, version, enabled = true }: RequiredVersion): void {
    // Without a key the requirement is set for each edition in KEYS.
    for (const each of key ? [key] : KEYS) this.required.set(each, { version, enabled });
  }

  updateDetails(): Record<string, string> {
    return Object.fromEntries(
      KEYS.flatMap((key) => {
        // An edition with no requirement reports version 1.0.0 and false, whereas requireVersion
        // takes enabled as true unless told otherwise.
        const { version = '1.0.0', enabled = false } = this.required.get(key) ?? {};
        const name = `forced-update-details.android-${key}`;
        return [
          [`${name}.enabled`, String(enabled)],
          [`${name}.version`, version],
        ];
      }),
    );
  }
}
