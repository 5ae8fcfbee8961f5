/*
 * Gathers the triggers that one side of a battle brings from its build: skills, gems, circle,
 * runes, equipment, glyphs and wall. Each source reads the current state of the player or the raid
 * partner and turns what it finds into a key and a list of numbers. The key is mapped to a trigger
 * id, `create` looks up that id's record, and the numbers become the trigger's indexed values.
 * Whatever has no record or no use comes back as undefined, so sources need not filter, because
 * `buildTriggers` drops those entries at the end.
 */
import { Combat } from '#game/battle/Combat';
import { skinSkillAt } from '#game/castle/wall/skins/skinRules';
import { skinStar } from '#game/castle/wall/wallRules';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { Trigger } from '#game/rules/triggers/Trigger';
import type { TriggerValues } from '#game/rules/triggers/TriggerBase';
import { AttributesType, EmTriggerTarget, GemId2TriggerId } from '#game/rules/triggers/TriggerConfig';
import type { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import { TriggerExcelData } from '#main/tables/triggers/TriggerExcelData';
import { TypeValue } from '#main/tables/triggers/TypeValue';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';

type Numbers = readonly (number | undefined)[];
/** Reads one part of the player's build, or of the raid partner's if `other` is set. */
type Source = (other: boolean) => (Trigger | undefined)[];

/**
 * These mark how a value is to be read. `valuesOf` stores the number unscaled beside its mark, so
 * no conversion happens here.
 */
const FLAT = 1;
const PER_MILLE = 2;

/**
 * Added to a series as a number, so series 12 becomes the key "14012". A series of 1000 or more
 * would run into the glyph keys, which start at 15000.
 */
const EQUIPMENT_KEYS = 14000;
const GLYPH_KEYS = 15000;
/** Stat lines are numbered by series, except arcane: 1 is taken by a piece's base attack. */
const SERIES_OF_LINE: Readonly<Record<number, number>> = { 23: 1 };
/** The hero's model reads these circle bonuses itself. */
const HERO_ATTRIBUTES = ['basic_crit', 'basic_critd'];
const STARS = ['star1', 'star2', 'star3', 'star4', 'star5'] as const;

/** Returns the triggers of one side's build. Hooks that keep the last answer depend on this order. */
export function buildTriggers(other: boolean): Trigger[] {
  return [skillUpgrades, gems, circleLevel, runes, equipment, lineup, wallSkills, wornWallSkin]
    .flatMap((source) => source(other))
    .filter((trigger) => trigger !== undefined);
}

/** Returns nothing if the source key leads to no record. */
export function perMilleTrigger(key: string, numbers: Numbers): Trigger | undefined {
  return create(GemId2TriggerId.get(key), valuesOf(PER_MILLE, numbers));
}

/**
 * The series is appended as text, not added: series 3 gives "14103".
 */
const skillUpgrades: Source = (other) =>
  LogicFormula.getAllSkillUpgradeEffect(other).map(({ series, val }) => flatTrigger(`1410${series}`, [val]));

const gems: Source = (other) =>
  Array.from(other ? Combat.model.gemstonesOther : Combat.model.gemstones, ({ id, quality }) =>
    gemTrigger(String(id), quality, other),
  );

/** Returns nothing for a gem without an effect in battle. */
export function gemTrigger(gemId: string, quality: number, other = false): Trigger | undefined {
  const triggerId = GemId2TriggerId.get(gemId);
  const values = ExcelGems.Inst.getGemstonesDataById(gemId)?.getQualityValue(quality);
  if (!triggerId || !values) return undefined;
  // With an id and values but no record, the player's own gem still gets a trigger built on a
  // placeholder, so rules that only read its values keep working. The partner's gem is dropped
  // instead.
  const trigger =
    create(triggerId, values) ?? (other ? undefined : new Trigger(placeholder(triggerId), values));
  if (trigger) trigger.quality = quality;
  return trigger;
}

const circleLevel: Source = (other) => {
  // Without circle data the level counts as 0, and the table is still asked for that level's sums.
  const level = circleOf(other)?.circleInfo?.level ?? 0;
  return Object.entries(ExcelMCircleLevel.Inst.getDataSumNew(String(level)).triggers)
    .filter(([attribute]) => !HERO_ATTRIBUTES.includes(attribute))
    .map(([attribute, sum]) => attributeTrigger(attribute, sum));
};

const runes: Source = (other) =>
  Object.entries(circleOf(other)?.runesList ?? {}).map(([id, { star }]) => {
    const row = ExcelMCircleRunes.Inst.getDataById(id);
    if (!row) return undefined;
    // A missing or zero star counts as 1, so star 3 reads column `star3` and star 0 reads `star1`.
    // A cell "12/5" gives 12 and 5. An empty cell gives 0, which `valuesOf` then leaves out.
    const [first, second] = (row[STARS[(star || 1) - 1]] ?? '').split('/').map(Number);
    // The position in this list fixes the index that the trigger sees: 1 and 2 come from the star
    // column, 3 to 5 from the row. A `minishCD` of 15 is stored as 1.5.
    return flatTrigger(id, [first, second, row.dmgValue, row.skillCount, row.minishCD / 10]);
  });

const equipment: Source = (other) => {
  const { hEquipments, hEquipmentsOther } = SPlayer.Inst;
  // Plan ids are converted because a Map does not match the text "1" with the number 1. If no plan
  // is found, the side simply has no equipment triggers.
  const worn = other
    ? hEquipmentsOther.equipPlans.get(Number(Morv.gemSystem.tmpPlanIdOther))
    : (hEquipments.equipmentPlan ?? hEquipments.equipPlans).get(Number(Morv.gemSystem.tmpPlanId));
  return [...(worn?.values() ?? [])].flatMap((piece) => (piece ? linesOf(piece) : []));
};

function linesOf({ specialAttribute: special, attributes }: HEquipmentSingleData): (Trigger | undefined)[] {
  // Type 23 is replaced by series 1 and gives "14001", while a type without an entry, such as 5,
  // keeps its number and gives "14005".
  const keyOf = (series: number) => String(EQUIPMENT_KEYS + series);
  return [
    special && perMilleTrigger(keyOf(Number(special.id)), [special.count]),
    ...Array.from(attributes.values(), ({ attrType, count }) =>
      flatTrigger(keyOf(SERIES_OF_LINE[attrType] ?? attrType), [count]),
    ),
  ];
}

/** Value 2 marks the glyph in the first slot, whose skill replaces the starting skill. */
const lineup: Source = (other) =>
  LineupMgr.Instance.glyphsInUse(other).map(({ slot, id }) =>
    flatTrigger(String(GLYPH_KEYS + id), [
      LineupMgr.Instance.getValueById(id, other) ?? 0,
      slot === 1 ? 1 : 0,
    ]),
  );

/**
 * The partner's side gets none. Each skill can give up to two triggers, one for each attribute
 * that has a value other than zero at the skill's level.
 */
const wallSkills: Source = (other) =>
  Object.values(other ? {} : SPlayer.Inst.hWall.getWallSkillList()).flatMap(({ id, level }) =>
    ([1, 2] as const).map((n) => {
      const attribute = ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(id)?.getAttr(n, level);
      return attribute?.value ? attributeTrigger(attribute.id, attribute.value) : undefined;
    }),
  );

/** A raid's wall wears the host's skin, and only the host's client casts for it. */
const wornWallSkin: Source = (other) => {
  const skinId = SPlayer.Inst.hWall.getWallUseSkinId();
  const row = other ? undefined : skinSkillAt(skinId, skinStar(skinId));
  // This trigger carries no values of its own. What it needs comes from the skin's row, attached
  // below.
  const trigger = row && perMilleTrigger(row.skillID, []);
  if (trigger) trigger.wallSkinSkill = row;
  return [trigger];
};

const circleOf = (other: boolean) => (other ? CircleMgr.Instance.circleOther : CircleMgr.Instance.circle);

function flatTrigger(key: string, numbers: Numbers): Trigger | undefined {
  return create(GemId2TriggerId.get(key), valuesOf(FLAT, numbers));
}

function attributeTrigger(attribute: string, amount: number): Trigger | undefined {
  return create(AttributesType.get(attribute), valuesOf(FLAT, [amount]));
}

function create(triggerId: number | undefined, values: TriggerValues): Trigger | undefined {
  // A key without a mapping is looked up as id 0. If no record is found, the result is undefined.
  const record = ExcelTriggers.Inst.getDataById(triggerId ?? 0);
  return record && new Trigger(record, values);
}

/** Missing and zero numbers leave their index empty. */
function valuesOf(type: number, numbers: Numbers): TriggerValues {
  // Indexes start at 1 and are not closed up: [12, 0, 300] fills 1 and 3 and leaves 2 absent. NaN
  // is left out as well, since it is falsy.
  return new Map(
    numbers.flatMap((value, i) => (value ? [[i + 1, new TypeValue(type, value)] as const] : [])),
  );
}

/** A record that targets every skill, for a gem whose rule needs only its values. */
export function placeholder(id: number): TriggerExcelData {
  const target = { type: EmTriggerTarget.Target1001 };
  return new TriggerExcelData({
    id,
    name: '',
    desc: '',
    effective_timing: '100',
    target,
    conditions: [],
    effects: [],
  });
}
