/*
 * Maps debuff numbers to functions that create their controllers. The map is filled once, when the
 * class is loaded, from the tables of the kinds and one entry without a table. A controller
 * receives no model here, so `setModel` has to follow.
 */
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CircleDebuff, circles } from '#game/rules/debuffs/kinds/CircleDebuff';
import { DeathMarkDebuff } from '#game/rules/debuffs/kinds/DeathMarkDebuff';
import { ExplosionDebuff, explosions } from '#game/rules/debuffs/kinds/ExplosionDebuff';
import { FieldDebuff, fields } from '#game/rules/debuffs/kinds/FieldDebuff';
import { InstantDebuff, instants } from '#game/rules/debuffs/kinds/InstantDebuff';
import { LastingDebuff, lastings } from '#game/rules/debuffs/kinds/LastingDebuff';

type Entry = [type: Debuff, create: () => CDebuffCtrl];

function entriesOf<Row>(Kind: new (row: Row) => CDebuffCtrl, rows: Readonly<Record<number, Row>>): Entry[] {
  // Object keys are strings: "301" must become 301 for the lookup to match. Debuffs of one type
  // share their row.
  return Object.entries(rows).map(([type, row]) => [Number(type), () => new Kind(row)]);
}

/** Creates debuffs by number. Each is a row in the table of its kind. */
export class CDebuffFactory {
  static readonly debuffClasses: ReadonlyMap<Debuff, () => CDebuffCtrl> = new Map([
    ...entriesOf(ExplosionDebuff, explosions),
    ...entriesOf(CircleDebuff, circles),
    ...entriesOf(FieldDebuff, fields),
    ...entriesOf(LastingDebuff, lastings),
    ...entriesOf(InstantDebuff, instants),
    [Debuff.deathMark, () => new DeathMarkDebuff()],
  ]);

  /**
   * Makes a new instance at each call, or returns undefined for a number without an entry.
   */
  static createDebuff(type: Debuff): CDebuffCtrl | undefined {
    return CDebuffFactory.debuffClasses.get(type)?.();
  }
}
