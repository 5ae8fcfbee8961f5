/*
 * Gathers what a player owns and has raised into the Build that the shared combat power formula
 * reads. The formula's weights and base critical values come from the setting tables, with
 * defaults where a setting is absent. Attack values are worked out here from table rows, while
 * skins and glyphs are handed over as records. Nothing is stored, so a caller that needs the
 * result often should keep it.
 */
import {
  ATTACK_GEM,
  type Build,
  combatPower,
  type PowerSettings,
  powerTerms,
} from '#main/player/formulas/combatPower';
import type { EquipmentRecord, GemRecord, Keyed } from '#main/player/records';
import { POWER_WEIGHTS } from '#main/tables/settings/powerWeights';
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
  return combatPower(powerTerms(buildOf(player, tables), powerSettings(tables)));
}

function buildOf(player: PlayerState, tables: StaticTables): Build {
  const { skills, skin, lineup, wall } = player.character;
  return {
    // Pieces, gems and circle are passed as functions, so the formula chooses the plan or
    // attribute and the tables are read only when it asks.
    pieces: (planId) =>
      inPlan(player.equipments, planId).map((piece) => ({
        uid: piece.uid,
        attack: pieceAttack(player, tables, piece),
      })),
    gems: (planId) =>
      inPlan(player.gems, planId).map((gem) => ({
        uid: gem.uid,
        quality: gem.quality,
        attack: gemAttack(tables, gem),
      })),
    skills: Object.values(skills.list).map(({ id, level }) => ({
      id,
      level,
      injury: tables.number('SkillUpgrade', `${id}_${level}`, 'injuryCoefficient'),
    })),
    skins: Object.values(skin.skinList).filter(({ skinId }) => tables.row('PlayerSkin', skinId)),
    glyphs: Object.values(lineup.lineupList),
    circle: (attribute) => circleBonus(player, tables, attribute),
    wall: {
      hp: tables.number('WallUpgrade', wall.level, 'wallHP'),
      attack: wallAttack(player, tables),
      skills: Object.values(wall.skillList),
    },
  };
}

function powerSettings(tables: StaticTables): PowerSettings {
  const weights = tables.settingValue('CEBase');
  // A setting that isn't an array is replaced by the default weights as a whole, not entry by
  // entry.
  return {
    gemWeights: Array.isArray(weights) ? weights.map(numberOf) : POWER_WEIGHTS.CEBase,
    gemFactor: tables.setting('CEValueGemAdd', POWER_WEIGHTS.CEValueGemAdd),
    critical: tables.setting('Player_Cri_Basic', 0),
    criticalDamage: tables.setting('Player_Cri_Damage_Basic', 0),
  };
}

function pieceAttack({ character }: PlayerState, tables: StaticTables, piece: EquipmentRecord): number {
  const row = tables.row('Equipment', piece.id);
  if (!row) return 0;
  // The piece's own attack wins; when it comes out as 0, the row for its grade and quality
  // supplies the base instead.
  const base = numberOf(row.basicAttack) || numberOf(gradeRow(tables, row.grade, row.quality)?.basicAttack);
  // The upgrade level belongs to the equipment type, not to the piece, so swapping pieces of one
  // type keeps it. The type must have an entry in typeList, or this destructuring throws.
  const { level } = character.equipment.typeList[numberOf(row.type)];
  const attributes = sum(Object.values(piece.attributes), ({ count }) => count);
  return base + tables.number('EquipUpgrade', level, 'attackValue') + attributes;
}

/**
 * Gems other than the attack gem add 0. The quality picks the column, so quality 3 reads
 * `quality3`.
 */
const gemAttack = (tables: StaticTables, { id, quality }: GemRecord): number =>
  id === ATTACK_GEM ? tables.number('Gem', id, `quality${quality}`) : 0;

function circleBonus({ character }: PlayerState, tables: StaticTables, attribute: string): number {
  // Bonuses accumulate: at circle level 3, the rows numbered up to 3 all count, not just the
  // third.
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
      // Unlike the circle's rows, this array is read at one position and not summed: a skill at
      // level 1 takes values[0], at level 4 values[3]. A skill without a table row adds 0.
      return row?.[`upgrade${n}`] === ATTACK && Array.isArray(values) ? numberOf(values[level - 1]) : 0;
    });
  });
}
