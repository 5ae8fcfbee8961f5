/*
 * Merges what the families declare into lookup tables by name and runs their optional hooks on
 * player records. The tables are built once, in the constructor, which throws if two families
 * claim the same name. A new record goes through `begin` and a stored one through `upgrade`; both
 * end in `startPeriods`, which compares the season, week and day kept in the record with the
 * current ones. Hooks run in the order of `all`.
 */
import { createHash } from 'node:crypto';
import type { World } from '#server/Call';
import type { Command } from '#server/commands/command';
import type { Deadline, Family, Season, Upkeep } from '#server/family';
import type { Product } from '#server/orders/product';
import { fillIn, hasNoneOf, partsOf } from '#server/player/blankParts';
import type { PlayerState } from '#server/player/PlayerState';
import { type Card, personOf } from '#server/player/social';
import type { Scores } from '#server/store/collection';
import type { Tallies } from '#server/store/Directory';

/** All families of the server. Runs their hooks on a player record. */
export class Families {
  readonly commands: ReadonlyMap<string, Command>;
  readonly products: ReadonlyMap<string, Product>;
  readonly deadlines: ReadonlyMap<string, Deadline>;
  readonly migrations: ReadonlyMap<string, Upkeep>;
  private readonly seasons: ReadonlyMap<string, Season>;

  constructor(readonly all: readonly Family[]) {
    this.commands = this.byName('command', ({ commands }) => commands);
    this.products = this.byName('product type', ({ products }) => products);
    this.deadlines = this.byName('deadline', ({ deadlines }) => deadlines);
    this.migrations = this.byName('migration', ({ migrations }) => migrations);
    this.seasons = this.byName('season', ({ seasons }) => seasons);
    // The result is dropped: this call is only for the duplicate check, so that two families can't
    // declare the same part of a record.
    this.byName('part', ({ blank }) => blank && partsOf(blank));
  }

  /** Changes when the code that derives cards, scores or tallies changes, or when a migration is added. */
  get indexVersion(): string {
    // Joining turns each function into its source text, so an edit inside a hook changes the
    // digest. Migrations count by name only.
    const rules = this.all.flatMap(({ card, scores, tallies }) => [card, scores, tallies].filter(Boolean));
    return createHash('sha256')
      .update([personOf, ...rules, ...this.migrations.keys()].join())
      .digest('hex');
  }

  /** Adds missing default (`blank`) fields to a record. */
  fillIn(player: object): void {
    for (const { blank } of this.all) if (blank) fillIn(player, blank);
  }

  /** Initialises a new player's blank record. */
  begin(player: PlayerState, world: World): void {
    for (const { begin } of this.all) begin?.(player, world);
    this.startPeriods(player, world, []);
  }

  /** Migrates a stored record to this server version and rolls it over to today. */
  upgrade(player: PlayerState, world: World): void {
    // Must come before `fillIn`, which adds the missing parts and would leave no family looking
    // new to the record.
    const unmet = this.all.filter(({ blank }) => blank && hasNoneOf(player, blank));
    this.fillIn(player);
    for (const [name, migrate] of this.migrations) {
      if (player.migrated.includes(name)) continue;
      migrate(player, world);
      // Noted only after the migration has returned, so one that throws isn't marked as done.
      player.migrated.push(name);
    }
    for (const { begin } of unmet) begin?.(player, world);
    for (const { capTimes } of this.all) capTimes?.(player, world);
    this.startPeriods(player, world, unmet);
  }

  card(player: PlayerState, world: World): Card {
    // Later families overwrite equal keys of earlier ones and of `personOf`. Families without the
    // hook add nothing.
    return Object.assign(personOf(player, world), ...this.all.map(({ card }) => card?.(player, world)));
  }

  scores(player: PlayerState, world: World): Scores {
    return Object.assign({}, ...this.all.map(({ scores }) => scores?.(player, world)));
  }

  tallies(player: PlayerState, world: World): Tallies {
    return Object.assign({}, ...this.all.map(({ tallies }) => tallies?.(player, world)));
  }

  /** @param unmet families that are new to the record; their `newDay` and `newWeek` always run */
  private startPeriods(player: PlayerState, world: World, unmet: readonly Family[]): void {
    const { today, week } = world.clock;
    for (const [name, season] of this.seasons) {
      const current = season.current(world);
      // `start` runs before the new value is stored, so it can still see which season the record
      // was in.
      if (player.seasons[name] !== current) season.start(player, world);
      player.seasons[name] = current;
    }
    // On a new day within the same week, `newDay` runs for all families but `newWeek` only for the
    // unmet ones. The record's week and day are updated last, so the hooks still find the old
    // values there.
    for (const { newWeek } of player.week === week ? unmet : this.all) newWeek?.(player, world);
    for (const { newDay } of player.day === today ? unmet : this.all) newDay?.(player, world);
    player.week = week;
    player.day = today;
  }

  private byName<T>(what: string, pick: (family: Family) => Readonly<Record<string, T>> | undefined) {
    const found = new Map<string, T>();
    for (const [name, value] of this.all.flatMap((family) => Object.entries(pick(family) ?? {}))) {
      if (found.has(name)) throw new Error(`Two families declare the ${what} "${name}"`);
      found.set(name, value);
    }
    return found;
  }
}
