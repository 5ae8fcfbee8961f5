/*
 * Checks which triggers a TriggerSystem makes from a player's record, in what order and with which
 * values. The record is loaded and the worn gems are put on the battle's model before the system
 * is constructed, since the constructor builds its lists from them. `build` keeps that order for
 * one player; the raid test sets up the second player's gems, circle and lineup by hand. Results
 * are read back by side, as ids and values.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import triggerFile from '#bundles/excel/config/trigger';
import { Combat } from '#game/battle/Combat';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { AttributesType, GemId2TriggerId, WallSkillCont } from '#game/rules/triggers/TriggerConfig';
import { TriggerSide, TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import type { PlayerState } from '#server/player/PlayerState';
import { enemy, fakeBattle, joinRaid, skill, systemOf, trigger } from '#tests/battle/triggers/fakes';
import { only, sources, strip } from '#tests/battle/triggers/sources';
import { playAdvanced, playAdvancedWith } from '#tests/player/advancedRecord';

let battle: ReturnType<typeof fakeBattle>;

beforeEach(() => {
  battle = fakeBattle();
});

/**
 * The gems must reach the model of the battle that `beforeEach` made, because the system takes
 * them from there and not from the record. A gem counts as worn if its `planList` has at least one
 * entry.
 */
function build(change: (player: PlayerState) => void): TriggerSystem {
  playAdvancedWith((player) => {
    change(player);
    battle.model.gemstones = Object.values(player.gems).filter(
      ({ planList }) => Object.keys(planList).length,
    );
  });
  return new TriggerSystem();
}

/**
 * Order and duplicates are kept, so a test can see a trigger that two sources give.
 */
const idsOf = (system: TriggerSystem, side = TriggerSide.Own) => system.getTriggers(side).map(({ id }) => id);
/**
 * Values are counted from 1: a `count` of 2 reads `value(1)` and `value(2)`.
 */
const valuesOf = (made: Trigger, count: number) => Array.from({ length: count }, (_, i) => made.value(i + 1));

describe('the data', () => {
  it('has one record at most for each id, and one for whatever is raised or worn', () => {
    const ids = triggerFile.triggers.index.map(({ id }) => Number(id));
    expect(ids).toHaveLength(new Set(ids).size);
    // A placeholder stands in for the records that these gems lack.
    const lacksRecord = /^6[12]\d\d$/;
    // Entries without an id are skipped, and so are the keys 6100 to 6299.
    const keys = [...GemId2TriggerId, ...AttributesType].filter(([key, id]) => id && !lacksRecord.test(key));
    expect(keys.filter(([, id]) => !ids.includes(id))).toEqual([]);
  });

  it.each([
    ['5018', 1113],
    ['5037', 1315],
    ['6050', 1058],
    ['6020', undefined],
    ['6030_2', 1113],
    ['sk1011', 1137],
    ['1014', 1142],
    ['FW1000', undefined],
  ])('maps the key %s to %s', (key, id) => expect(GemId2TriggerId.get(key)).toBe(id));

  // The two lookups are not inverses of each other: `wallskill2302` gives 0, while 11 gives
  // `wallskill2302`. Neither can be derived from the other.
  it('gives passive wall skills a type in one direction only', () => {
    expect([WallSkillCont.wallskill3402, WallSkillCont[4]]).toEqual([4, 'wallskill3402']);
    expect([WallSkillCont.wallskill2302, WallSkillCont[11]]).toEqual([0, 'wallskill2302']);
  });
});

describe('a trigger', () => {
  it('adds the value that its record calls damage, against the enemies that it designates', () => {
    // The full 150 is added at 800 hp and nothing at 700, so the limit lies between the two.
    expect([800, 700].map((hp) => trigger(1017, 150).getDamageAddition(enemy({ hp })))).toEqual([150, 0]);
    expect(trigger(1025, 150).getDamageAddition(enemy({ rank: 'boss' }))).toBe(0);
    // This trigger takes its addition from the second value, hence 60 here and 0 below, where that
    // value is absent.
    expect(trigger(1063, 1, 60).getDamageAddition(enemy())).toBe(60);
    expect(trigger(1063, 1).getDamageAddition(enemy())).toBe(0);
  });

  it.each([1026, 1061, 1144])('%i targets no skill', (id) => {
    expect(trigger(id).isTargetSkill(skill(101).model)).toBe(false);
  });

  it('tallies the wall’s losses until it is reset', () => {
    const tally = trigger(1055);
    // A loss of 150 out of 10000 is 1.5 percent, counted as 15 thousandths. The tally returns the
    // running sum, not the single loss.
    expect([1, 2, 3].map(() => tally.checkWallLossHP(150, 10000))).toEqual([15, 30, 45]);
    tally.resetWallLossHP();
    expect(tally.checkWallLossHP(150, 10000)).toBe(15);
  });
});

describe('building', () => {
  it('makes nothing for a player who has collected nothing', () => {
    expect(idsOf(build(strip))).toEqual([]);
  });

  it.each(sources.filter(({ triggerId }) => triggerId))(
    'turns $name into its trigger',
    ({ name, triggerId }) => {
      expect(build(only(name)).getTrigger(triggerId!)[0]?.value()).toBeTruthy();
    },
  );

  it('has a trigger id for every gem, rune and glyph', () => {
    // The test above skips sources without a trigger id, so a forgotten id would go unnoticed
    // there.
    expect(sources.filter(({ name, triggerId }) => /^(gem|rune|glyph)/.test(name) && !triggerId)).toEqual([]);
  });

  it('reads the sources in a fixed order', () => {
    const names = [
      'wall skill wallskill2302',
      'glyph 2',
      'stat line 3',
      'rune FW1002',
      'circle level 2',
      'gem 6002',
    ];
    // The order of the names does not matter: gem 6002 is named near the end, yet its trigger 1010
    // comes second. 1269 stands twice because equal ids from two sources are not merged.
    const ids = idsOf(build(only(...names, 'skill level 105')));
    expect(ids).toEqual([14102, 1010, 1269, 10202, 14003, 15002, 1269]);
  });

  it('casts for the wall skin that is worn, at its star', () => {
    const system = build((player) => {
      only('wall skin wallskin2')(player);
      Object.assign(player.character.wall.skinList, { wallskin3: { id: 'wallskin3', level: 4 } });
    });
    expect(
      system.getTriggers(TriggerSide.Own).map(({ id, wallSkinSkill }) => [id, wallSkinSkill?.id]),
    ).toEqual([[1154, 'wss1002_5']]);
  });

  it('leaves the circle’s attack and critical bonuses to the hero', () => {
    const system = build(only('circle level 8'));
    expect([1101, 1002, 1004, 14004].map((id) => system.getHas(id))).toEqual([false, false, false, true]);
  });

  it('takes a rune’s values from its star, the first star if it has none', () => {
    const system = build((player) => {
      strip(player);
      // Three runes go in and two triggers come out, so one of them makes none.
      player.character.circle.runesList = { FW1002: { star: 0 }, FW1010: { star: 4 }, FW1015: { star: 1 } };
    });
    expect(system.getTriggers(TriggerSide.Own).map((rune) => valuesOf(rune, 2))).toEqual([
      [3, 1000],
      [2, 150],
    ]);
  });

  it('starts with the first glyph’s skill and adds the others, each stronger by its percent', () => {
    const system = build((player) => {
      strip(player);
      const { lineup } = player.character;
      lineup.lineupList = { 2: { isUnLock: true, level: 1 }, 3: { isUnLock: true, level: 15 } };
      // The second place repeats glyph 2 with its id as a string, and adds no further entry to
      // either list of skills.
      lineup.lineupPlan = { 1: { 1: { lineupId: 2 }, 2: { lineupId: '2' }, 3: { lineupId: 3 } } };
    });
    expect([system.getReplaceSkills(), system.getInitialSkills()]).toEqual([[105], [110]]);
    // Level 1 gives skill 105 its 80 percent and level 15 gives skill 110 its 640, while 101 has
    // no glyph and gets 0.
    expect([105, 110, 101].map((id) => system.getDamageAddition(skill(id), enemy()))).toEqual([80, 640, 0]);
  });

  it('opens the triggers of the passive wall skills that the battle carries', () => {
    const system = build(strip);
    const carried = [1302, 2601, 2402, 3601, 3301]
      .map((number) => `wallskill${number}`)
      .map((id) => [id, ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(id)!.getCombatData(1)]);
    // The carried skills have to be in place before `initWallSkill`, as the stripped record offers
    // none.
    Object.assign(Combat, { combatWall: { skills: Object.fromEntries(carried) } });
    system.initWallSkill();
    system.openTrigger(11, [], 7);
    expect(system.getTriggers(TriggerSide.Own).map((made) => [made.id, ...valuesOf(made, 6)])).toEqual([
      [1153, 1, 3, 0.2, 0.8, 14, 0],
      [1158, 1, 3, 0.2, 0.5, 1, 16],
      [1147, 12, 0, 0, 0, 0, 0],
      [1148, expect.closeTo(567, 0), 12, 0, 0, 0, 0],
      [1144, 10, 10, 7, 0, 0, 0],
    ]);
  });
});

describe('a team raid', () => {
  it('builds the partner’s side without wall skills and without gems that lack a record', () => {
    playAdvancedWith(only('wall skill wallskill2302', 'stat line 2'));
    // Both players get the same two gems, so the sides differ by rule and not by input: 6215 gives
    // 1215 to the own side and nothing to the partner.
    battle.model.gemstones = battle.model.gemstonesOther = ['6215', '6002'].map((id) => ({ id, quality: 3 }));
    const { circle, lineup } = SPlayer.Inst.playerInfo;
    CircleMgr.Instance.circleOther = { ...circle, runesList: { FW1001: { star: 1 } } };
    LineupMgr.Instance.init2({ ...lineup, lineupPlan: { 2: { 3: { lineupId: 5 } } } }, 2);
    joinRaid(1);
    const system = new TriggerSystem();
    expect(idsOf(system)).toEqual([1215, 1010, 14002, 1269]);
    expect(idsOf(system, TriggerSide.Partner)).toEqual([1010, 10201, 14002, 15005]);
    expect(system.getInitialSkills(true)).toEqual([157]);
  });

  // Alone, each side falls back on the own list. In a raid the host side is the own list for
  // identity 1 and the partner's for 2, and both lists are joined with the own one first.
  it.each([
    [undefined, [[1005], [1005], [1005], [1005]]],
    [1, [[1005], [1006], [1005], [1005, 1006]]],
    [2, [[1005], [1006], [1006], [1005, 1006]]],
  ] as const)('selects the lists for the identity %s', (identity, lists) => {
    playAdvanced();
    if (identity) joinRaid(identity);
    const system = systemOf([[1005]], identity ? [[1006]] : []);
    const sides = [TriggerSide.Own, TriggerSide.Partner, TriggerSide.Host, TriggerSide.Both];
    expect(sides.map((side) => idsOf(system, side))).toEqual(lists);
  });
});

it('the circle shows its look once it is open', () => {
  playAdvanced();
  expect(CircleMgr.Instance.use).toBe('FW1000');
  CircleMgr.Instance.circle!.showRunes[1] = 'FW1002';
  expect(CircleMgr.Instance.use).toBe('FW1002');
  // At level 7 the circle is closed, and the look is gone although `showRunes` still holds a rune.
  SPlayer.Inst.hGlobal.max_level = 7;
  expect(CircleMgr.Instance.use).toBeNull();
});
