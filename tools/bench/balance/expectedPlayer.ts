import { charmGrowth, expectedAttack, expectedSkillLevel, expectedWallLevel } from '#bundles/excel/balance';
import {
  equipmentId,
  grades,
  pieceAttack,
  qualities,
  seriesAttributes,
  slotAttack,
  slotLimits,
  slots,
} from '#bundles/excel/things/gear';
import { Item } from '#main/player/items/Item';
import type { World } from '#server/Call';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { drawEquipment, holdEquipment } from '#server/player/pieces';
import { followLevel } from '#server/player/progress';

/** Gives a player the strength that the curves expect at a campaign level. */
export function makeExpected(level: number, player: PlayerState, world: World): void {
  raiseTo(level, player, world);
  if (level > world.tables.setting('Lineup_open', 0)) wearGlyphs(player);
  // Lines on the gear stand for what gems, runes, heroes and outfits add.
  const count = Math.round((expectedAttack(level) * (charmGrowth(level) - 1)) / slots.length);
  if (count === 0) return;
  const lines = seriesAttributes.map((id, i) => [`${i + 1}_${id}`, { id: String(id), count }]);
  for (const piece of Object.values(player.equipments)) piece.attributes = Object.fromEntries(lines);
}

/** Fills the glyph slots with the first ones, which everybody soon owns. Each begins the battle with its spell. */
function wearGlyphs({ character: { lineup } }: PlayerState): void {
  for (const lineupId of [1, 2, 3] as const) {
    lineup.lineupList[lineupId] = { isUnLock: true, level: 2 };
    lineup.lineupPlan[1][lineupId] = { lineupId };
  }
}

/** Gives a player the gear, skills and wall that the curves expect at a campaign level, and no gems or runes. */
export function raiseTo(level: number, player: PlayerState, world: World): void {
  const { character } = player;
  setCount(player, Item.exp, Number(world.tables.row('PlayerLevel', level)!.expSum));
  followLevel(player, world.tables);
  for (const skill of Object.values(character.skills.list)) skill.level = expectedSkillLevel(level);
  character.wall.level = expectedWallLevel(level);

  const { grade, quality, slotLevel } = gearFor(expectedAttack(level) / slots.length);
  for (const worn of Object.values(player.equipments)) worn.planList = {};
  for (const type of slots) {
    const piece = holdEquipment(player, drawEquipment(world, String(equipmentId(grade, quality, type))));
    piece.planList[`1_${type}`] = { type, planId: 1 };
    character.equipment.typeList[type].level = slotLevel;
  }
}

/** Returns the cheapest piece and slot level that give an attack, or else the best there are. */
function gearFor(attack: number) {
  const choices = qualities.flatMap((quality) =>
    Array.from({ length: slotLimits[quality - 1] + 1 }, (_, slotLevel) => ({
      grade: Math.min(quality, grades.length),
      quality,
      slotLevel,
    })),
  );
  const isEnough = ({ grade, quality, slotLevel }: (typeof choices)[number]) =>
    pieceAttack(grade, quality) + slotAttack(slotLevel) >= Math.round(attack);
  return choices.find(isEnough) ?? choices.at(-1)!;
}
