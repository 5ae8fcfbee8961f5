import { createHash } from 'node:crypto';
import type { EquipmentRecord, GemRecord } from '#main/player/records';
import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';
import type { TableRow } from '#server/StaticTables';

const number = (cell: unknown): number => Number(cell ?? 0) || 0;
const ids = (cell: unknown): string[] => (Array.isArray(cell) ? cell.map(String) : []);

/** Equal pieces share one uid, so it follows from what the piece is. */
export function equipmentUid({ id, attributes, specialAttribute }: EquipmentRecord): string {
  const extras = JSON.stringify([attributes, specialAttribute]);
  return extras === '[{},{}]' ? id : `${id}-${createHash('md5').update(extras).digest('hex').slice(0, 12)}`;
}

/** Draws a new piece: how many lines it has and how strong they are follows from its grade and quality. */
export function drawEquipment({ tables, chance }: World, id: string): EquipmentRecord {
  const row = tables.row('Equipment', id);
  if (!row) throw new Error(`No row ${id} in table Equipment`);
  const grade = tables.row('EquipAttribute', `${row.grade}_${row.quality}`);
  const pool = [...ids(row.randomAttribute), ...ids(row.randomAttribute2)]
    .map((attribute) => attributeRow(tables.rows('EquipAttribute'), attribute, row.quality))
    .filter((line) => line !== undefined);
  const piece: EquipmentRecord = {
    id,
    uid: '',
    count: 1,
    isLock: 0,
    planList: {},
    attributes: {},
    specialAttribute: {},
  };
  for (let line = 1; line <= number(grade?.additionalAttributes) && pool.length > 0; line++) {
    const [drawn] = pool.splice(drawByWeight(pool, chance), 1);
    const attribute = String(drawn.attribute);
    piece.attributes[`${line}_${attribute}`] = { id: attribute, count: drawValue(drawn, chance) };
  }
  if (chance(100) < number(grade?.specialInterval)) {
    const column = `quality${row.quality}`;
    const specials = tables.rows('EquipSpecialAttribute').filter((special) => number(special[column]) > 0);
    const special = specials[chance(specials.length || 1)];
    if (special)
      piece.specialAttribute = { id: String(special._id), count: number(special[column]), isLock: 0 };
  }
  piece.uid = equipmentUid(piece);
  return piece;
}

function attributeRow(rows: readonly TableRow[], attribute: string, quality: unknown): TableRow | undefined {
  return rows.find(
    (row) => String(row.attribute) === attribute && number(row.quality ?? 1) === number(quality),
  );
}

function drawByWeight(rows: readonly TableRow[], chance: World['chance']): number {
  const weights = rows.map((row) => number(row.weight));
  let left = chance(
    Math.max(
      1,
      weights.reduce((sum, weight) => sum + weight, 0),
    ),
  );
  return Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  );
}

function drawValue(row: TableRow, chance: World['chance']): number {
  const least = number(row.value);
  return least + chance(Math.max(0, number(row.value2) - least) + 1);
}

/** Puts a piece to its equals. */
export function holdEquipment(player: PlayerState, piece: EquipmentRecord): EquipmentRecord {
  const held = player.equipments[piece.uid];
  if (held) held.count += piece.count;
  else player.equipments[piece.uid] = piece;
  return held ?? piece;
}

/** Draws new pieces and answers them as additions. */
export function addEquipment(
  player: PlayerState,
  world: World,
  id: string,
  count: number,
): EquipmentRecord[] {
  return Array.from({ length: count }, () => {
    const piece = drawEquipment(world, id);
    holdEquipment(player, structuredClone(piece));
    return piece;
  });
}

/** @param key the gem, the slot that it fits and its quality, joined by "_" */
export function addGem(player: PlayerState, key: string, count: number): GemRecord {
  const [id, type, quality] = key.split('_');
  const gem: GemRecord = {
    id,
    uid: key,
    count,
    isLock: 0,
    type: Number(type),
    quality: Number(quality),
    planList: {},
  };
  const held = player.gems[key];
  if (held) held.count += count;
  else player.gems[key] = structuredClone(gem);
  return gem;
}
