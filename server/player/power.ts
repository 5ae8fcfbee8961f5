import { PLANS } from '#main/player/equipment/EquipConst';
import { ATTACK_GEM, combatPower } from '#main/player/formulas/combatPower';
import type { EquipmentRecord, GemRecord, Keyed } from '#main/player/records';
import { Constants } from '#main/tables/settings/Constants';
import { SystemConfigs } from '#main/tables/settings/SystemConfigs';
import type { PlayerState } from '#server/player/PlayerState';
import { gradeRow } from '#server/player/pieces';
import { numberOf, type StaticTables } from '#server/StaticTables';

const ATTACK = 'basic_atk';
const BONUS_COLUMNS = [1, 2] as const;

const sum = <T>(things: readonly T[], share: (thing: T) => number): number =>
  things.reduce((total, thing) => total + share(thing), 0);

/** Returns each piece or gem once for every place that it fills in a plan. */
const inPlan = <T extends { planList: Keyed<{ planId: number }> }>(owned: Keyed<T>, plan: number): T[] =>
  Object.values(owned).flatMap((thing) =>
    Object.values(thing.planList).flatMap(({ planId }) => (planId === plan ? [thing] : [])),
  );

/** Computes the combat power that the player's client shows. */
export function powerOf(player: PlayerState, tables: StaticTables): number {
  const { skills, skin, lineup, wall } = player.character;
  const { CEBase, CEValueGemAdd } = new SystemConfigs();
  const gemWeight = ({ quality }: GemRecord) => CEBase[quality - 1] ?? 0;
  const learned = Object.values(skills.list);
  const circle = (attribute: string) => circleBonus(player, tables, attribute);
  const gearAttack = (plan: number) =>
    sum(inPlan(player.equipments, plan), (piece) => pieceAttack(player, tables, piece)) +
    sum(inPlan(player.gems, plan), (gem) => gemAttack(tables, gem));
  return combatPower({
    attack:
      Constants.InitialAttack +
      Math.max(...PLANS.map(gearAttack)) +
      circle(ATTACK) +
      wallAttack(player, tables),
    injury: sum(learned, ({ id, level }) =>
      tables.number('SkillUpgrade', `${id}_${level}`, 'injuryCoefficient'),
    ),
    skillLevels: sum(learned, ({ level }) => level),
    gems: Math.max(...PLANS.map((plan) => sum(inPlan(player.gems, plan), gemWeight))),
    gemFactor: CEValueGemAdd,
    skinStars: sum(Object.values(skin.skinList), ({ isEnable, star }) => (isEnable ? star : 0)),
    lineupLevels: sum(Object.values(lineup.lineupList), ({ isUnLock, level }) => (isUnLock ? level : 0)),
    critical: tables.setting('Player_Cri_Basic', 0) + 10 * circle('basic_crit'),
    criticalDamage: tables.setting('Player_Cri_Damage_Basic', 0) + 10 * circle('basic_critd'),
    wallHp: tables.number('WallUpgrade', wall.level, 'wallHP'),
    wallSkillLevels: sum(Object.values(wall.skillList), ({ level }) => level),
  });
}

/** Every attribute of a piece counts as attack. */
function pieceAttack({ character }: PlayerState, tables: StaticTables, piece: EquipmentRecord): number {
  const row = tables.row('Equipment', piece.id);
  if (!row) return 0;
  const base = numberOf(row.basicAttack) || numberOf(gradeRow(tables, row.grade, row.quality)?.basicAttack);
  const { level } = character.equipment.typeList[numberOf(row.type)];
  const attributes = sum(Object.values(piece.attributes), ({ count }) => count);
  return base + tables.number('EquipUpgrade', level, 'attackValue') + attributes;
}

const gemAttack = (tables: StaticTables, { id, quality }: GemRecord): number =>
  id === ATTACK_GEM ? tables.number('Gem', id, `quality${quality}`) : 0;

function circleBonus({ character }: PlayerState, tables: StaticTables, attribute: string): number {
  const reached = tables
    .rows('CircleLevel')
    .filter(({ _id }) => Number(_id) <= character.circle.circleInfo.level);
  return sum(reached, (row) =>
    sum(BONUS_COLUMNS, (n) =>
      row[`AttributesType${n}`] === attribute ? numberOf(row[`AttributesTypeParameter${n}`]) : 0,
    ),
  );
}

function wallAttack({ character }: PlayerState, tables: StaticTables): number {
  return sum(Object.values(character.wall.skillList), ({ id, level }) => {
    const row = tables.row('WallSkill', id);
    return sum(BONUS_COLUMNS, (n) => {
      const values = row?.[`upgradevalue${n}`];
      return row?.[`upgrade${n}`] === ATTACK && Array.isArray(values) ? numberOf(values[level - 1]) : 0;
    });
  });
}
