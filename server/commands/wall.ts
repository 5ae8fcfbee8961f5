/*
 * Handles the wall's level, its skills and skins, and the slots that hold the skills in use.
 * Commands that cost something look up the row or the owned entry, check what is required, pay,
 * and only then change the record, so a refusal leaves the wall as it was. `skillList` and
 * `skinList` hold what the player owns, while `useSkill[1]` and `useSkinId` refer to it by id.
 */
import { wallContracts } from '#main/net/contracts/wall';
import { Item } from '#main/player/items/Item';
import { type Call, implement, openFrom } from '#server/commands/command';
import { family } from '#server/family';
import { countOf, grant, pay } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import { unlockWallSkill } from '#server/player/progress';
import { demand, ReplyCode } from '#server/Refusal';
import type { TableRow } from '#server/StaticTables';

const HIGHEST_SKILL = 10;
const HIGHEST_STAR = 5;

/** How many fragments one wall skill card is worth. */
const PIECES_A_CARD = 10;

/** Skills with a button in battle go into these slots, all others into the rest. */
const BUTTON_SLOTS = [1, 4];

function skillRow({ tables }: Call, skillId: string): TableRow<'WallSkill'> {
  const row = tables.row('WallSkill', skillId);
  demand(row, ReplyCode.NotPossible, `There is no wall skill ${skillId}`);
  return row;
}

function demandSlot(call: Call, slotId: number, row: TableRow<'WallSkill'>): void {
  const opens = call.tables.settingValue('Wall_Skill_Unlock');
  // Slots count from 1 but this list from 0. Without the setting, slot 4 reads the entry at index
  // 3 and needs a wall of level 15.
  const levels = Array.isArray(opens) ? opens.map(Number) : [0, 0, 0, 15, 30, 50];
  // A slot beyond the list compares with undefined, which is false, so it counts as closed.
  const isOpen = call.player.character.wall.level >= levels[slotId - 1];
  demand(isOpen, ReplyCode.Locked, `Slot ${slotId} is not open`);
  const hasButton = [1, 2].includes(Number(row.skilltype));
  // The comparison works both ways: a skill with a button fits only slots 1 and 4, and one without
  // a button is refused there.
  demand(hasButton === BUTTON_SLOTS.includes(slotId), ReplyCode.NotPossible, 'The skill needs another slot');
}

/** Pays for a star of a wall skin (of a wall skill in older clients). */
const payStar = (call: Call, star: number): void => {
  // `star` is the one to be reached. Going from 4 to 5 pays the price in row 5, and a step to 6 is
  // refused.
  demand(star <= HIGHEST_STAR, ReplyCode.AtHighest, 'The highest star is reached');
  pay(call, [{ id: Item.wallRunes, count: call.tables.number('WallSkillUpgrade', star, 'consume') }]);
};

export const wallCommands = implement(wallContracts, {
  wall_getInfo: (_, { player }) => ({ wall: player.character.wall }),

  wall_upgradeBreak: (_, call) => {
    const { wall } = call.player.character;
    const row = call.tables.row('WallUpgrade', wall.level + 1);
    demand(row, ReplyCode.AtHighest, 'The wall is at its highest level');
    // The row of the next level holds the price of reaching it, and a missing cost counts as 0.
    pay(call, [
      { id: Item.wallStones, count: Number(row.consume ?? 0) },
      { id: Item.wallRunes, count: Number(row.breakconsume ?? 0) },
    ]);
    wall.level++;
    // Called after the raise, so that the player's new level is the one it finds.
    unlockWallSkill(call.player, call.tables);
    call.did('wallRaised');
  },

  /** Activates or upgrades a wall skill. */
  wall_upgradeSkill: ({ id: skillId }, call) => {
    const { skillList } = call.player.character.wall;
    const row = skillRow(call, skillId);
    // A skill that is not active yet counts as level 0, so activating it is simply the purchase of
    // level 1.
    const level = (skillList[skillId]?.level ?? 0) + 1;
    demand(level <= HIGHEST_SKILL, ReplyCode.AtHighest, 'The highest level is reached');
    // The quality picks the price column: quality 3 reads `consume1` and quality 5 reads
    // `consume3`.
    const column = `consume${Number(row.quality) - 2}` as const;
    const count = call.tables.number('WallSkillConsume', level, column);
    pay(call, [{ id: String(row.pieceitemid), count }]);
    skillList[skillId] = { id: skillId, level };
  },

  // Raises the same `level` as `wall_upgradeSkill`, but is paid in wall runes, needs an active
  // skill and stops at `HIGHEST_STAR`.
  wall_skill_level_up: ({ id: skillId }, call) => {
    const skill = call.player.character.wall.skillList[skillId];
    demand(skill, ReplyCode.NotOwned, `Wall skill ${skillId} is not active`);
    payStar(call, skill.level + 1);
    skill.level++;
  },

  /** Converts all cards of a wall skill into fragments. */
  wall_changePiece: ({ id: card }, call) => {
    // The request names the card's item id and not the skill's, so the row has to be searched for.
    const row = call.tables.rows('WallSkill').find(({ skillitemid }) => String(skillitemid) === card);
    const count = countOf(call.player, card);
    demand(row && count > 0, ReplyCode.NotOwned, `There is no wall skill card ${card}`);
    // The whole stack is turned in at once: 3 cards become 3 * 10 = 30 fragments.
    pay(call, [{ id: card, count }]);
    grant(call, [{ id: String(row.pieceitemid), count: count * PIECES_A_CARD }]);
  },

  wall_skillUse: ({ slotId, skillId }, call) => {
    const { skillList, useSkill } = call.player.character.wall;
    demand((skillList[skillId]?.level ?? 0) > 0, ReplyCode.NotOwned, `Wall skill ${skillId} is not active`);
    demandSlot(call, slotId, skillRow(call, skillId));
    // A skill may sit in one slot only, so it leaves its old one first. In the other order,
    // putting a skill into the slot it already has would empty that slot. A different skill in the
    // target slot is replaced, not moved.
    for (const place of Object.values(useSkill[1])) if (place.skillId === skillId) place.skillId = 0;
    useSkill[1][slotId].skillId = skillId;
    return { useSkill };
  },

  wall_skillRemoval: ({ slotId }, { player }) => {
    const { useSkill } = player.character.wall;
    useSkill[1][slotId].skillId = 0;
    return { useSkill };
  },

  wall_skin_unlock: ({ id: skinId }, call) => {
    const { skinList } = call.player.character.wall;
    const row = call.tables.row('WallSkin', skinId);
    // An unknown skin and one that is already owned are refused alike, before anything is paid.
    demand(row && !skinList[skinId], ReplyCode.NotPossible, `Wall skin ${skinId} can not be unlocked`);
    pay(call, [{ id: String(row.wallItem), count: 1 }]);
    skinList[skinId] = { id: skinId, level: 1 };
    return { skinList };
  },

  wall_skin_change: ({ id: skinId }, { player }) => {
    const { wall } = player.character;
    demand(wall.skinList[skinId], ReplyCode.NotOwned, `Wall skin ${skinId} is not unlocked`);
    wall.useSkinId = skinId;
    return { useSkinId: wall.useSkinId };
  },

  wall_skin_unload: ({ id: skinId }, { player }) => {
    const { wall } = player.character;
    demand(wall.useSkinId === skinId, ReplyCode.NotPossible, `Wall skin ${skinId} is not in use`);
    wall.useSkinId = '';
    return { useSkinId: wall.useSkinId };
  },

  wall_skin_level_up: ({ id: skinId }, call) => {
    const skin = call.player.character.wall.skinList[skinId];
    demand(skin, ReplyCode.NotOwned, `Wall skin ${skinId} is not unlocked`);
    // Skins are unlocked at level 1, so the first raise pays the price in row 2.
    payStar(call, skin.level + 1);
    skin.level++;
  },
});

export default family({
  commands: openFrom('Wall_Open', wallCommands, 'wall_getInfo'),
  blank: {
    character: {
      wall: {
        level: 1,
        useSkinId: '',
        isUnLock: true,
        skillList: {},
        skinList: {},
        useSkill: { 1: keyed([1, 2, 3, 4, 5, 6], () => ({ skillId: 0 as const })) },
        selectSkillPlan: 1,
      },
    },
  },
  /** The first battle teaches the first wall skill, so it starts in its slot. */
  begin(player, { tables }) {
    // The blank `skillList` is empty, so the unlock has to come before the list is read. If it
    // added no skill, the slot would stay at 0, which marks it as empty.
    unlockWallSkill(player, tables);
    const { skillList, useSkill } = player.character.wall;
    useSkill[1][BUTTON_SLOTS[0]].skillId = Object.keys(skillList)[0] ?? 0;
  },
});
