import type { EquipmentRecord } from '#main/player/records';
import type { World } from '#server/commands/command';
import { drawByWeight } from '#server/player/drawByWeight';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type StaticTables, type TableRow } from '#server/StaticTables';

export type PieceNature = Pick<EquipmentRecord, 'attributes' | 'specialAttribute'>;

const ids = (cell: unknown): string[] => (Array.isArray(cell) ? cell.map(String) : []);

export function pieceRow({ tables }: World, id: string): TableRow<'Equipment'> {
  const row = tables.row('Equipment', id);
  if (!row) throw new Error(`No row ${id} in table Equipment`);
  return row;
}

/** Costs and counts shared by all pieces of one grade and quality. */
export const gradeRow = (
  tables: StaticTables,
  grade: unknown,
  quality: unknown,
): TableRow<'EquipAttribute'> | undefined => tables.row('EquipAttribute', `${grade}_${quality}`);

/** Rolls a new piece that has no owner yet. */
export function drawEquipment(world: World, id: string): EquipmentRecord {
  return { id, uid: '', count: 1, isLock: 0, planList: {}, ...drawNature(world, pieceRow(world, id)) };
}

/** Whether a piece can roll an attribute. */
export const canHave = (world: World, id: string, attribute: string): boolean =>
  linesOf(world.tables, pieceRow(world, id)).some((line) => String(line.attribute) === attribute);

/** Rolls a new piece whose first lines have the given attributes. */
export function drawEquipmentWith(world: World, id: string, attributes: readonly string[]): EquipmentRecord {
  const piece = drawEquipment(world, id);
  const row = pieceRow(world, id);
  const fixed: EquipmentRecord['attributes'] = {};
  for (const [i, wanted] of attributes.entries()) {
    const line = linesOf(world.tables, row).find(({ attribute }) => String(attribute) === wanted);
    if (!line) throw new Error(`The piece ${id} can't have the attribute ${wanted}`);
    fixed[`${i + 1}_${wanted}`] = { id: wanted, count: drawValue(line, world.chance) };
  }
  return { ...piece, attributes: drawLines(world, row, fixed, Object.keys(piece.attributes).length) };
}

/** Rolls a piece's random stats. The row defines the number and strength of its lines. */
export function drawNature(world: World, row: TableRow<'Equipment'>): PieceNature {
  const lines = numberOf(gradeRow(world.tables, row.grade, row.quality)?.additionalAttributes);
  return { attributes: drawLines(world, row, {}, lines), specialAttribute: drawSpecial(world, row) };
}

/** Adds stat lines with distinct attributes until there are `count`. */
export function drawLines(
  { tables, chance }: World,
  row: TableRow<'Equipment'>,
  present: EquipmentRecord['attributes'],
  count: number,
): EquipmentRecord['attributes'] {
  const attributes = { ...present };
  const taken = new Set(Object.values(present).map(({ id }) => id));
  const pool = linesOf(tables, row).filter(({ attribute }) => !taken.has(String(attribute)));
  for (let line = taken.size + 1; line <= count && pool.length > 0; line++) {
    const weights = pool.map(({ weight }) => numberOf(weight));
    const [drawn] = pool.splice(drawByWeight(weights, chance), 1);
    const id = String(drawn.attribute);
    attributes[`${line}_${id}`] = { id, count: drawValue(drawn, chance) };
  }
  return attributes;
}

function drawSpecial(
  { tables, chance }: World,
  row: TableRow<'Equipment'>,
): EquipmentRecord['specialAttribute'] {
  if (chance(100) >= numberOf(gradeRow(tables, row.grade, row.quality)?.specialInterval)) return {};
  const column = `quality${row.quality}` as const;
  const specials = tables.rows('EquipSpecialAttribute').filter((special) => numberOf(special[column]) > 0);
  if (specials.length === 0) return {};
  const special = specials[chance(specials.length)];
  return { id: String(special._id), count: numberOf(special[column]), isLock: 0 };
}

const linePools = new WeakMap<TableRow<'Equipment'>, TableRow<'EquipAttribute'>[]>();

/** The stat lines a piece can roll. Cached, since boxes are opened by the thousand. */
function linesOf(tables: StaticTables, row: TableRow<'Equipment'>): readonly TableRow<'EquipAttribute'>[] {
  let pool = linePools.get(row);
  if (!pool) {
    const lines = tables
      .rows('EquipAttribute')
      .filter(({ quality = 1 }) => numberOf(quality) === numberOf(row.quality));
    pool = [...ids(row.randomAttribute), ...ids(row.randomAttribute2)].flatMap(
      (id) => lines.find(({ attribute }) => String(attribute) === id) ?? [],
    );
    linePools.set(row, pool);
  }
  return pool;
}

function drawValue(row: TableRow<'EquipAttribute'>, chance: World['chance']): number {
  const least = numberOf(row.value);
  return least + chance(Math.max(0, numberOf(row.value2) - least) + 1);
}

/** Stacking key: pieces with the same key share a record and a uid. */
const likeness = ({ id, attributes, specialAttribute }: EquipmentRecord): string =>
  JSON.stringify([id, attributes, specialAttribute]);

/** Adds pieces to the inventory, stacking identical ones, and returns the additions for the reply. */
export function gainEquipment(player: PlayerState, pieces: readonly EquipmentRecord[]): EquipmentRecord[] {
  const rows = new Set(pieces.map(({ id }) => id));
  const equals = new Map<string, EquipmentRecord>();
  for (const held of Object.values(player.equipments).reverse()) {
    if (rows.has(held.id)) equals.set(likeness(held), held);
  }
  return pieces.map((piece) => {
    const key = likeness(piece);
    const held = equals.get(key) ?? { ...piece, count: 0, uid: `e${++player.pieceNumber}` };
    held.count += piece.count;
    equals.set(key, held);
    player.equipments[held.uid] = held;
    return { ...piece, uid: held.uid, isLock: 0, planList: {} };
  });
}

/** Adds one piece to the inventory and returns its stack. */
export const holdEquipment = (player: PlayerState, piece: EquipmentRecord): EquipmentRecord =>
  player.equipments[gainEquipment(player, [piece])[0].uid];

export function heldEquipment({ equipments }: PlayerState, uid: string): EquipmentRecord {
  const piece = equipments[uid];
  demand(piece, ReplyCode.NotOwned, `Piece ${uid} is not owned`);
  return piece;
}

/**
 * Splits one piece off its stack so it can be changed alone. The piece keeps the uid and stays equipped; the
 * rest of the stack is returned as an addition.
 */
export function setApart(player: PlayerState, piece: EquipmentRecord): EquipmentRecord[] {
  if (piece.count <= 1) return [];
  const rest = { ...structuredClone(piece), count: piece.count - 1, planList: {} };
  piece.count = 1;
  rest.uid = `e${++player.pieceNumber}`;
  player.equipments[rest.uid] = rest;
  return [structuredClone(rest)];
}

/** Returns how many copies can be merged or dismantled. Equipped, socketed and locked stacks keep one. */
function spareCount({ count, planList, isLock }: { count: number; planList: object; isLock: 0 | 1 }): number {
  return Math.max(0, count - (Object.keys(planList).length > 0 || isLock === 1 ? 1 : 0));
}

/** Removes spare copies, or refuses if there aren't enough. */
export function spend<T extends { uid: string; count: number; planList: object; isLock: 0 | 1 }>(
  held: Record<string, T>,
  uid: string,
  count: number,
): T {
  const stack = held[uid];
  demand(stack, ReplyCode.NotOwned, `${uid} is not owned`);
  demand(spareCount(stack) >= count, ReplyCode.InUse, `${uid} has no ${count} spare copies`);
  stack.count -= count;
  if (stack.count === 0) delete held[uid];
  return stack;
}
