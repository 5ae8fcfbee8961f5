/*
 * Handles what a player does with equipment: wearing it in plans, levelling slots, merging,
 * dismantling, upgrading and rerolling pieces. Levels belong to the slots in
 * `character.equipment.typeList`, while quality, stat lines and locks belong to the pieces in
 * `equipments`. A piece notes in its own `planList` where it is worn, so the worn piece of a slot
 * is found by searching the pieces. A reroll takes two commands: one pays and parks the result in
 * `washedPiece`, the other moves it onto the piece. At the bottom stand the starting state and the
 * pieces a new player wears.
 */
import { equipmentContracts, type RolledLines } from '#main/net/contracts/equipment';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import { Item } from '#main/player/items/Item';
import type { EquipmentRecord, EquipSlotRecord, Keyed } from '#main/player/records';
import type { World } from '#server/commands/command';
import { type Call, implement, openFrom } from '#server/commands/command';
import { joinByUid, merge } from '#server/commands/merge';
import { family } from '#server/family';
import { countOf, grant, pay } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import { checkName } from '#server/player/names';
import { equipmentPart, type PlayerState } from '#server/player/PlayerState';
import type { PieceNature } from '#server/player/pieces';
import {
  drawEquipment,
  drawLines,
  drawNature,
  gainEquipment,
  gradeRow,
  heldEquipment,
  holdEquipment,
  pieceRow,
  setApart,
  spend,
} from '#server/player/pieces';
import { demandPlan } from '#server/player/plans';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

/**
 * `equipment_updateQuality` needs a table row for the next quality as well, so the lower of the
 * two limits decides.
 */
const HIGHEST_QUALITY = 7;

/**
 * `level` is the level to be reached, not the present one: going from 4 to 5 reads row 5. The item
 * depends on the slot, so type 3 costs item 40003. Without a row for the level the result is
 * undefined, which callers take as the end of the table.
 */
function upgradeCost({ tables }: Call, type: number, level: number): Stack[] | undefined {
  const row = tables.row('EquipUpgrade', level);
  return (
    row && [
      { id: Item.coins, count: Number(row.coinCost ?? 0) },
      { id: String(40000 + type), count: Number(row.itemCost ?? 0) },
    ]
  );
}

/**
 * Compares each stack with the full holding on its own, so a list of costs must name an item just
 * once.
 */
const canPay = (player: PlayerState, costs: readonly Stack[]): boolean =>
  costs.every((cost) => countOf(player, cost.id) >= cost.count);

/**
 * The key joins plan and slot: `2_5` is slot 5 in plan 2. One piece may carry keys of several
 * plans, but a key must sit on one piece at most, because the search stops at the first match.
 */
const wornIn = ({ equipments }: PlayerState, planId: number, type: number): EquipmentRecord | undefined =>
  Object.values(equipments).find(({ planList }) => planList[`${planId}_${type}`]);

/** A slot's level cap depends on the piece equipped in it. */
function limitOf(call: Call, type: number): number {
  // The selected plan decides, so switching plans can change the cap. Levels already gained are
  // not taken back here.
  const worn = wornIn(call.player, call.player.character.equipment.selectPlan, type);
  // An empty slot has a cap of 0 and can't rise. A piece without a `levelLimit` sets no cap, which
  // leaves the upgrade table as the limit.
  return worn ? Number(pieceRow(call, worn.id).levelLimit ?? Number.POSITIVE_INFINITY) : 0;
}

/**
 * Returns the player's own record, not a copy, so raising `level` on the result changes the slot.
 */
function demandRoom(call: Call, type: number): EquipSlotRecord {
  const held = call.player.character.equipment.typeList[type];
  demand(held.level < limitOf(call, type), ReplyCode.AtHighest, `Slot ${type} is at its limit`);
  return held;
}

/** Upgrades the lowest slot until all are capped or the player can't pay. Returns the levels gained. */
function raise(call: Call, slots: readonly EquipSlotRecord[]): number {
  // Computed once, since levelling doesn't change which pieces are worn.
  const limits = new Map(slots.map(({ type }) => [type, limitOf(call, type)]));
  for (let raised = 0; ; raised++) {
    // Picks anew each round, and the stable sort gives ties to the earlier slot. Levels 3, 1, 2
    // become 3, 2, 2, then 3, 3, 2, then 3, 3, 3. A slot whose own item runs out drops out while
    // the others go on.
    const next = slots
      .filter(({ type, level }) => {
        const cost = upgradeCost(call, type, level + 1);
        return cost && level < limits.get(type)! && canPay(call.player, cost);
      })
      .sort((a, b) => a.level - b.level)[0];
    if (!next) return raised;
    next.level++;
    // The level has already risen, so `next.level` names the same row that the filter priced with
    // `level + 1`.
    pay(call, upgradeCost(call, next.type, next.level)!);
  }
}

const keepsSpecial = ({ specialAttribute }: PieceNature): boolean =>
  'isLock' in specialAttribute && specialAttribute.isLock === 1;

/**
 * With a setting of 0.5, a base cost of 15 becomes 22.5 and is rounded up to 23 while the special
 * attribute is locked. Unlocked, it stays 15.
 */
function washingCost({ tables }: Call, piece: EquipmentRecord, randomCost: number): number {
  return Math.ceil(
    randomCost * (keepsSpecial(piece) ? 1 + tables.setting('Equipment_WashAttribute_Increase', 1) : 1),
  );
}

const rollOf = ({ attributes, specialAttribute }: PieceNature): RolledLines => ({
  attributeRandom: attributes,
  specialAttribute,
});

/** A merge result keeps its grade if the table has such a piece at the next quality. */
function drawMerged(call: Call, type: number, quality: number, grade: number): EquipmentRecord {
  const rows = call.tables
    .rows('Equipment')
    .filter((row) => Number(row.type) === type && Number(row.quality) === quality);
  const alike = rows.filter((row) => Number(row.grade) === grade);
  // If no piece of that grade exists, one of another grade may come out. The check below must
  // precede the draw, which needs at least one row to index.
  const choice = alike.length > 0 ? alike : rows;
  demand(choice.length > 0, ReplyCode.AtHighest, `There is no quality ${quality} for slot ${type}`);
  return drawEquipment(call, String(choice[call.chance(choice.length)]._id));
}

export const equipmentCommands = implement(equipmentContracts, {
  equipment_list: (_, { player }) => {
    const { equipments: equipmentList, washedPiece } = player;
    // The undecided reroll goes along with the list, so a client that loads anew can still offer
    // it.
    const lastWash = washedPiece && { uid: washedPiece.uid, roll: rollOf(washedPiece) };
    return { equipment: { ...equipmentPart(player), equipmentList, lastWash } };
  },

  equipment_wear: ({ planId, uid }, call) => {
    demandPlan(call.player, call, planId);
    const piece = heldEquipment(call.player, uid);
    const type = Number(pieceRow(call, piece.id).type);
    const before = wornIn(call.player, planId, type);
    // The old key has to go first, or two pieces would claim the same slot and `wornIn` would
    // return whichever comes first. Keys of other plans stay, so the old piece remains worn there.
    if (before) delete before.planList[`${planId}_${type}`];
    piece.planList[`${planId}_${type}`] = { type, planId };
  },

  equipment_removal: ({ planId, typeId }, { player }) => {
    const worn = wornIn(player, planId, typeId);
    demand(worn, ReplyCode.NotPossible, `Slot ${typeId} is empty`);
    delete worn.planList[`${planId}_${typeId}`];
  },

  equipment_lockstatus: ({ uid }, { player }) => {
    const piece = heldEquipment(player, uid);
    // This lock keeps the piece from being dismantled. The lock on its special attribute is a
    // separate flag.
    piece.isLock = piece.isLock === 1 ? 0 : 1;
  },

  equipment_select_plan: ({ planId }, call) => {
    demandPlan(call.player, call, planId);
    call.player.character.equipment.selectPlan = planId;
  },

  equipment_set_plan_name: ({ planId, name }, { player }) => {
    checkName(name);
    player.character.equipment.planNameList[planId] = name;
  },

  equipment_upgrade: ({ type }, call) => {
    const held = demandRoom(call, type);
    // There are two limits: `demandRoom` checked the cap of the worn piece, and a missing cost
    // means that the table has no further level.
    const cost = upgradeCost(call, type, held.level + 1);
    demand(cost, ReplyCode.AtHighest, `Slot ${type} is at the highest level`);
    // Paying comes before the level, so a payment that throws leaves the slot as it was.
    pay(call, cost);
    held.level++;
    call.did('slotRaised');
    return { typeList: { [type]: { ...held } } };
  },

  equipment_all_upgrade: ({ type }, call) => {
    const { typeList } = call.player.character.equipment;
    // With a type, a capped slot is refused at once. Without one, capped slots are simply passed
    // over by `raise`.
    const raised = raise(call, type ? [demandRoom(call, type)] : Object.values(typeList));
    // For all slots at once, the page itself tells the player when nothing rose.
    demand(raised > 0 || !type, ReplyCode.NotEnough, 'Not even one level can be paid');
    if (raised > 0) call.did('slotRaised', raised);
    return { typeList };
  },

  equipment_synthetic: ({ equipmentIds }, call) => {
    const made: EquipmentRecord[] = [];
    // Holds the highest grade spent for each slot type, for `make` to aim at: pieces of grades 1
    // and 3 aim at grade 3. The map covers the whole command, so several merges for one slot share
    // it.
    const grades = new Map<number, number>();
    const merges = merge(equipmentIds, call, {
      take: (uid, count) => {
        const row = pieceRow(call, spend(call.player.equipments, uid, count).id);
        const type = Number(row.type);
        grades.set(type, Math.max(grades.get(type) ?? 0, Number(row.grade)));
        return { type, quality: Number(row.quality) };
      },
      make: (type, quality) => {
        made.push(drawMerged(call, type, quality, grades.get(type) ?? 1));
      },
    });
    // `make` merely collects its pieces; they enter the player's equipment here, once the merging
    // is done.
    const syntheticEquipmentList = joinByUid(gainEquipment(call.player, made));
    call.did('pieceMerged', merges);
    return { syntheticEquipmentList, equipmentList: syntheticEquipmentList };
  },

  equipment_get_synthetic_params: () => ({ params: {} }),

  equipment_disassemble: ({ uidArray }, call) => {
    let shards = 0;
    for (const uid of uidArray) {
      demand(heldEquipment(call.player, uid).isLock !== 1, ReplyCode.InUse, `${uid} is locked`);
      const { grade, quality } = pieceRow(call, spend(call.player.equipments, uid, 1).id);
      // A piece whose grade and quality have no row yields 0 shards but is spent all the same.
      shards += Number(gradeRow(call.tables, grade, quality)?.disassemble ?? 0);
    }
    grant(call, [{ id: Item.shards, count: shards }]);
    call.did('pieceDismantled', uidArray.length);
  },

  /** Upgrades a piece to the next quality. Its stat lines stay, and the new quality may add one. */
  equipment_updateQuality: ({ uid }, call) => {
    const { player, tables } = call;
    const piece = heldEquipment(player, uid);
    const row = pieceRow(call, piece.id);
    const quality = Number(row.quality) + 1;
    // The next piece must share slot and grade. Both are compared as text, so the number 3 and the
    // string '3' match.
    const next = tables
      .rows('Equipment')
      .find(
        (other) =>
          Number(other.quality) === quality &&
          String(other.type) === String(row.type) &&
          String(other.grade) === String(row.grade),
      );
    demand(next && quality <= HIGHEST_QUALITY, ReplyCode.AtHighest, 'This is the highest quality');
    // The row of the quality to be reached sets the price: a step from 4 to 5 pays the `breakCost`
    // of quality 5.
    const price = gradeRow(tables, row.grade, quality);
    pay(call, [{ id: Item.shards, count: Math.ceil(Number(price?.breakCost ?? 0)) }]);
    const equipmentList = setApart(player, piece);
    // Only the table id changes. The `uid` stays, and with it the plans in which the piece is
    // worn.
    piece.id = String(next._id);
    piece.attributes = drawLines(call, next, piece.attributes, Number(price?.additionalAttributes ?? 0));
    // A pending reroll was drawn for the old quality's row, so it must not be confirmed onto the
    // upgraded piece.
    if (player.washedPiece?.uid === uid) player.washedPiece = undefined;
    return { equipmentInfo: piece, equipmentList };
  },

  /** Rerolls the stat lines; the player may then keep or discard the result. */
  equipment_beforehandCleaning: ({ uid }, call) => {
    const { player } = call;
    const piece = heldEquipment(player, uid);
    const row = pieceRow(call, piece.id);
    const randomCost = Number(gradeRow(call.tables, row.grade, row.quality)?.randomCost ?? 0);
    demand(randomCost > 0, ReplyCode.NotPossible, 'This piece has no lines to wash');
    pay(call, [{ id: Item.shards, count: washingCost(call, piece, randomCost) }]);
    const nature = drawNature(call, row);
    // The copy keeps the closed lock, which `equipment_confirmCleaning` looks for on the roll. It
    // must be a clone: with a shared object, toggling the lock on the piece would change the
    // pending roll too.
    if (keepsSpecial(piece)) nature.specialAttribute = structuredClone(piece.specialAttribute);
    // A player has one pending reroll. Washing again, even another piece, replaces it.
    player.washedPiece = { uid, ...nature };
    call.did('pieceWashed');
    return { beforehandCleaning: rollOf(nature) };
  },

  /** Who closes the lock over a cheaper roll has to open it again, or to wash at the full price. */
  equipment_confirmCleaning: ({ uid }, { player }) => {
    const piece = heldEquipment(player, uid);
    const rolled = player.washedPiece;
    demand(rolled?.uid === uid, ReplyCode.NotPossible, 'There is no washing to keep');
    const isLocked = keepsSpecial(piece);
    demand(!isLocked || keepsSpecial(rolled), ReplyCode.NotPossible, 'The special attribute is locked');
    const equipmentList = setApart(player, piece);
    piece.attributes = rolled.attributes;
    // A locked piece keeps its own special attribute. If the lock was opened after a locked roll,
    // the roll's copy still says 1, so it is set to 0 to match the piece.
    if (!isLocked) {
      piece.specialAttribute = rolled.specialAttribute;
      if ('isLock' in piece.specialAttribute) piece.specialAttribute.isLock = 0;
    }
    player.washedPiece = undefined;
    return { equipmentInfo: piece, equipmentList };
  },

  equipment_lockSpecialAttribute: ({ uid }, { player }) => {
    const { specialAttribute } = heldEquipment(player, uid);
    demand('isLock' in specialAttribute, ReplyCode.NotPossible, 'This piece has no special attribute');
    // While closed, the lock raises the price of a reroll and carries the special attribute
    // through it.
    specialAttribute.isLock = specialAttribute.isLock === 1 ? 0 : 1;
  },
});

/** A new player starts with a basic piece in every slot of plan 1. Each other plan takes over its pieces when it opens. */
function wearPlainPieces(player: PlayerState, world: World): void {
  // Sorts a copy, because the table's rows are shared. Grade only breaks ties: quality 1 with
  // grade 2 comes before quality 2 with grade 1.
  const plainestFirst = [...world.tables.rows('Equipment')].sort(
    (a, b) => Number(a.quality) - Number(b.quality) || Number(a.grade) - Number(b.grade),
  );
  for (const type of EQUIP_SLOTS) {
    const row = plainestFirst.find((equipment) => Number(equipment.type) === type);
    // A slot without any piece in the table stays empty, and `limitOf` then holds it at level 0.
    if (!row) continue;
    const piece = holdEquipment(player, drawEquipment(world, String(row._id)));
    piece.planList[`1_${type}`] = { type, planId: 1 };
  }
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** By uid. */
    equipments: Keyed<EquipmentRecord>;
    /** Counter for piece uids. */
    pieceNumber: number;
    /** Rerolled stat lines, pending until the player keeps or discards them. */
    washedPiece?: PieceNature & { uid: string };
  }
}

/**
 * Slots begin at level 0 with plan 1 selected, the plan under which `wearPlainPieces` enters its
 * pieces.
 */
export default family({
  commands: openFrom(
    'Equipment_Unlock',
    equipmentCommands,
    'equipment_list',
    'equipment_get_synthetic_params',
  ),
  blank: {
    equipments: {},
    pieceNumber: 0,
    character: {
      equipment: {
        typeList: keyed(EQUIP_SLOTS, (type) => ({ type, level: 0 })),
        planNameList: keyed(PLANS, () => ''),
        selectPlan: 1,
      },
    },
  },
  begin: wearPlainPieces,
});
