import { staticData } from '#bundles/excel/staticData';
import { AttributesType, GemId2TriggerId } from '#game/rules/triggers/TriggerConfig';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { addGem, heldGem, inlay } from '#server/player/gems';
import type { PlayerState } from '#server/player/PlayerState';
import { highestSkillLevel } from '#server/player/progress';
import { StaticTables } from '#server/StaticTables';

/** One thing that the sample tables hand out and that should change a battle. */
export interface Source {
  /** The kind and the id: "gem 6001". */
  readonly name: string;
  /** The trigger that it brings when the battle is built; none if it acts in another way. */
  readonly triggerId?: number;
  /** Gives it, at its strongest, to a player who has been through `strip`. */
  give(player: PlayerState): void;
}

const tables = new StaticTables(staticData());
const QUALITIES = [8, 7, 6, 5, 4, 3, 2, 1];
const LINE_TRIGGERS = { 23: 14001, 2: 14002, 3: 14003, 4: 14004, 5: 14005, 6: 14006 };

/** Takes every source of triggers from a player, but leaves the skills unlocked and the pieces worn. */
export function strip({ character, gems, equipments }: PlayerState): void {
  for (const gem of Object.values(gems)) gem.planList = {};
  for (const piece of Object.values(equipments))
    Object.assign(piece, { attributes: {}, specialAttribute: {} });
  for (const skill of Object.values(character.skills.list)) skill.level = 0;
  Object.assign(character.circle, { circleInfo: { level: 0, breakLevel: 0 }, runesList: {} });
  Object.assign(character.lineup, { lineupList: {}, lineupPlan: {} });
  Object.assign(character.wall, {
    level: 1,
    skillList: {},
    skinList: {},
    useSkinId: '',
    useSkill: { 1: {} },
  });
}

const wornPiece = ({ equipments }: PlayerState) =>
  Object.values(equipments).find(({ planList }) => planList['1_1'])!;

/** One source for each id. */
function each(
  kind: string,
  ids: readonly (string | number)[],
  triggerId: (id: string) => number | undefined,
  give: (player: PlayerState, id: string) => void,
): Source[] {
  return ids.map(String).map((id) => ({
    name: `${kind} ${id}`,
    triggerId: triggerId(id),
    give: (player) => give(player, id),
  }));
}

const idsOf = (rows: readonly { _id: unknown }[]) => rows.map(({ _id }) => String(_id));
const byKey = (offset: number) => (id: string) => GemId2TriggerId.get(String(offset + Number(id)));
const none = () => undefined;

export const sources: readonly Source[] = [
  ...each('gem', idsOf(tables.rows('Gem')), byKey(0), (player, id) => {
    const row: Record<string, unknown> = tables.row('Gem', id)!;
    const type = EQUIP_SLOTS.find((slot) => row[`type${slot}`] != null);
    const quality = QUALITIES.find((n) => row[`quality${n}`]);
    inlay(player, heldGem(player, addGem(player, `${id}_${type}_${quality}`, 1).uid), 1, 1);
  }),
  ...each(
    'rune',
    idsOf(tables.rows('CircleRunes')),
    (id) => GemId2TriggerId.get(id),
    ({ character }, id) => {
      character.circle.runesList[id] = { star: 5 };
    },
  ),
  // Each of these levels brings a new attribute, on top of those of the levels before it.
  ...each(
    'circle level',
    [1, 2, 3, 4, 5, 6, 7, 8],
    (level) => {
      const attribute = String(tables.row('CircleLevel', level)?.AttributesType1);
      return attribute.startsWith('basic_crit') ? undefined : AttributesType.get(attribute);
    },
    ({ character }, level) => {
      character.circle.circleInfo.level = Number(level);
    },
  ),
  ...each('glyph', idsOf(tables.rows('Lineup')), byKey(15000), ({ character: { lineup } }, id) => {
    lineup.lineupList[id] = { isUnLock: true, level: 15 };
    lineup.lineupPlan[1] = { 1: { lineupId: Number(id) } };
  }),
  ...each('special attribute', idsOf(tables.rows('EquipSpecialAttribute')), byKey(14000), (player, id) => {
    wornPiece(player).specialAttribute = { id, count: 600, isLock: 0 };
  }),
  ...Object.entries(LINE_TRIGGERS).flatMap(([line, triggerId]) =>
    each(
      'stat line',
      [line],
      () => triggerId,
      (player, id) => {
        wornPiece(player).attributes[`1_${id}`] = { id, count: 300 };
      },
    ),
  ),
  ...each(
    'skill level',
    tables.rows('SkillUnlock').map((row) => String(row.unlockSkills)),
    none,
    ({ character }, id) => {
      character.skills.list[id].level = highestSkillLevel(tables, id);
    },
  ),
  ...each(
    'wall skill',
    idsOf(tables.rows('WallSkill')),
    () => AttributesType.get('wall_01'),
    ({ character: { wall } }, id) => {
      const hasButton = Number(tables.row('WallSkill', id)?.skilltype) !== 3;
      wall.skillList[id] = { id, level: 10 };
      wall.useSkill[1][hasButton ? 1 : 2] = { skillId: id };
    },
  ),
  ...each(
    'wall skin',
    idsOf(tables.rows('WallSkin').filter(({ skinSkill }) => skinSkill)),
    none,
    ({ character: { wall } }, id) => {
      wall.skinList[id] = { id, level: 5 };
      wall.useSkinId = id;
    },
  ),
  ...each('skin skill', idsOf(tables.rows('SkinSkill')), none, ({ character: { skin } }, id) => {
    skin.useSkill[skin.useSkillPlan] = { 1: { skillId: id, isLock: 0 } };
  }),
];

/** Returns a change that leaves a player with only the named sources. */
export const only =
  (...names: string[]) =>
  (player: PlayerState): void => {
    strip(player);
    for (const name of names) {
      const source = sources.find((candidate) => candidate.name === name);
      if (!source) throw new Error(`There is no source "${name}"`);
      source.give(player);
    }
  };
