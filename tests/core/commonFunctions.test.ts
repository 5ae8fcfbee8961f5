/*
 * Checks the older helper functions for texts, numbers, countdowns, skills, dates, bitmaps and
 * item lists. Several helpers exist in two modules, here called common and game, and where both
 * are tried they must give the same answer. The helpers read global state, so the tests put in
 * their own text table, player, item counts and skill tables before calling them. The text table
 * is swapped before each test and put back afterwards, while the stubs for skills are set up only
 * inside their own group.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import { GlobalData } from '#main/core/config/GlobalData';
import * as common from '#main/core/older/common/CommonFunction';
import * as game from '#main/core/older/common/CommonFunctionEx';
import { utils } from '#main/core/older/templateUtils';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { GameTime } from '#main/core/time/GameTime';
import type { CodeTextKey } from '#main/lang/TextKey';
import BaseData from '#main/legacy/template/stores/player/BaseData';
import { Morv } from '#main/player/Morv';
import type { SPlayer } from '#main/player/SPlayer';
import { EShowSKillAttrType } from '#main/player/skills/EShowSKillAttrType';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { stubFeatures } from '#tests/stubFeatures';

/**
 * Read once while the module loads, before any test swaps the table, so that the real texts can be
 * put back.
 */
const texts = GlobalData.g_currentLanguage;

beforeEach(() => {
  GlobalData.g_currentLanguage = {
    castle_monster_type: {},
    castle_workshop_tips_11: {},
    wave: '第%d波',
    two: '%s/%s',
    percent: '%d%',
    plain: '%D %1',
    empty: '',
    tranLabel25: '天',
  };
});

afterEach(() => {
  GlobalData.g_currentLanguage = texts;
  vi.useRealTimers();
});

describe('code texts', () => {
  // Values are filled in one after another, each into the first place still open. For "two" with
  // "%s" and "b", the first step gives "%s/%s" again and the second fills the place just inserted,
  // so the result is "b/%s". "$&" must appear as written, although a plain string replacement in
  // JavaScript would treat it as a pattern. Places without a value stay, and a missing key gives
  // an empty text.
  it.each([
    ['wave', [3], '第3波'],
    ['wave', [], '第%d波'],
    ['two', ['a'], 'a/%s'],
    ['two', ['$&', '$$'], '$&/$$'],
    ['two', ['%s', 'b'], 'b/%s'],
    ['percent', [5], '5%'],
    ['plain', [1, 2], '%D %1'],
    ['empty', [1], ''],
    ['missing', [1], ''],
  ])('%s with %j reads "%s"', (key, values, text) => {
    expect(common.textByKey(key as CodeTextKey, ...values)).toBe(text);
    expect(game.textByKey(key as CodeTextKey, ...values)).toBe(text);
  });

  it('are found by number or its text', () => {
    // Index 25 leads to the key tranLabel25, whether given as a number or as text.
    expect([common.textByIndex(25), game.textByIndex('25')]).toEqual(['天', '天']);
  });

  // Places are filled by position and not by their name: {0} takes the second value when it stands
  // second. The first function leaves {val1} alone, while the second one fills it.
  it.each([
    [game.textByKeyNewConfig, '攻{atk}防{def}', [5, 7], '攻5防7'],
    [game.textByKeyNewConfig, '攻{atk}防{def}', [5], '攻5防{def}'],
    [game.textByKeyNewConfig, '{val1}', [5], '{val1}'],
    [game.textByKeyNewConfig2, '{val1}/{0}', [5, '$&'], '5/$&'],
  ])('%o fills "%s" with %j', (fill, text, values, filled) => {
    expect(fill(text, values)).toBe(filled);
  });

  it('of tables fill numbered places', () => {
    expect(game.textByKeyForArray('%s < %s', 'a', 'b')).toBe('a < b');
    expect(common.formatString('a_{0}_b_{1}', 'x', 'y')).toBe('a_x_b_y');
    // The colour goes around the sign, the number and the percent sign together, and the words
    // before them stay plain.
    expect(game.replaceWithColor('攻击+12.5%', 'red', 'black')).toBe(
      '攻击<outline color=black width=2><color=red>+12.5%</color></outline>',
    );
  });
});

describe('numbers', () => {
  it('count exactly on their decimal forms', () => {
    // Plain floating point would give 0.30000000000000004 for the first sum, and toEqual accepts
    // no such difference. Division by zero gives infinity instead of an error.
    expect([
      game.bigNumberAdd(0.1, 0.2),
      game.bigNumberSub(0.3, 0.1),
      game.bigNumberMut(1.1, 3),
      game.bigNumberDev(0.3, 0.1),
      game.bigNumberDev(1, 0),
    ]).toEqual([0.3, 0.2, 3.3, 3, Number.POSITIVE_INFINITY]);
  });

  // At most three decimals remain, without trailing zeros, so 0.0001 becomes "0". The half in
  // 1.0005 is rounded away from zero, for negative values too.
  it.each([
    [1500, 1000, '1.5'],
    [2000, 1000, '2'],
    [1, 3, '0.333'],
    [1, 10_000, '0'],
    [10_005, 10_000, '1.001'],
    [-10_005, 10_000, '-1.001'],
  ])('%i of %i read %s', (value, divisor, text) => {
    expect(game.formatValue(value, divisor)).toBe(text);
  });

  // 90,061 is one day, one hour, one minute and one second. The clock form leaves out the hours
  // when they are zero, even after a day, while the total form always writes them in these cases.
  it.each([
    [90_061, '1天01:01:01', '1天 01:01:01'],
    [86_400, '1天00:00', '1天 00:00:00'],
    [59, '00:59', '00:00:59'],
  ])('%i s read %s and %s', (seconds, clock, total) => {
    expect([game.formatClockTime(seconds), common.GetTotalSecondsText(seconds)]).toEqual([clock, total]);
  });
});

it('copies models with what they can do', () => {
  class Gem {
    level = 1;
    sockets = [{ id: 1 }];
    /**
     * A reference to itself would send a naive copy into endless recursion. The copy must point to
     * itself and not to the original.
     */
    self = this;
    get power() {
      return this.level * 10;
    }
  }
  const gem = new Gem();
  const copy = common.thirdDeepClone(gem);
  copy.level = 2;
  copy.sockets[0].id = 2;
  // The getter lives on the prototype, so the copy can only answer 20 if it keeps its class. The
  // socket id of the original stays 1 because nested lists are copied too.
  expect([copy.power, gem.power, gem.sockets[0].id, copy.self === copy]).toEqual([20, 10, 1, true]);
});

it('counts a label down', () => {
  const node = new Node();
  // The label must be on the stage, because only stepping the stage moves the countdown on.
  stage.root.addChild(node);
  const label = node.addComponent(Label);
  const shown: string[] = [];
  common.autoCountdown(label, '剩余', 2);
  // The text is read before each step, so the first entry shows that the label is written at once.
  // After two seconds it stays at zero and never goes negative.
  for (let i = 0; i < 5; i++) {
    shown.push(label.string);
    stage.step(1);
  }
  expect(shown).toEqual(['剩余00:00:02', '剩余00:00:01', '剩余00:00:00', '剩余00:00:00', '剩余00:00:00']);
  node.destroy();
});

describe('skills', () => {
  const levels = new Map([
    [101, { level: 2 }],
    [105, { level: 1 }],
    [110, { level: 1 }],
    [115, { level: 0 }],
  ]);

  beforeEach(() => {
    stubFeatures({ player: { Inst: { level: { value: 10 }, serverTime: 100 } as SPlayer } });
    // Three drawings and 500 of anything else are in the bag. These numbers come back as curNum
    // and curCoin in the test of costs.
    Object.assign(Morv, {
      itemSystem: { getItemCountById: (id: string) => (id === 'drawing' ? 3 : 500) },
      skillSystem: { getAllSkillData: () => levels },
    });
    // The highest level of each skill. Every skill gets one row per level from 0 up to it, so 101
    // has the rows 101_0, 101_1 and 101_2.
    const maxima = { 101: 2, 105: 3, 110: 3, 115: 0 };
    ExcelMSkillUpgrade.Inst.parsingJsonData(
      Object.entries(maxima).flatMap(([id, max]) =>
        Array.from({ length: max + 1 }, (_, level) => ({
          _id: `${id}_${level}`,
          unlockSkills: level === 2 ? 7 : 0,
        })),
      ),
    );
    ExcelMSkillStrengthen.Inst.parsingJsonData([
      { _id: '1', primordialActiveSkill: [101], unlock: 2 },
      { _id: '2', primordialActiveSkill: [101], unlock: 0 },
      { _id: '3', primordialActiveSkill: [105, 101], unlock: 1 },
    ]);
  });

  const skill = {
    id: 101,
    level: 1,
    excelSkillUpgradeConsumption: {
      drawing: 'drawing',
      consumptionDrawings: 5,
      species: 'coin',
      consumptionCoins: 90,
    },
  };

  it('list what their levels bring, cards first', () => {
    const details = game.getCurSkillDetails(skill).map(({ level, attrType }) => [level, attrType]);
    // Both entries belong to level 2, so their order is decided by the kind of attribute, and the
    // list comparison checks that order.
    expect(details).toEqual([
      [2, EShowSKillAttrType.UnLockCard],
      [2, EShowSKillAttrType.Normal],
    ]);
    // Without a level, the skill's own level 1 is used. An explicit 0 must count as a level and
    // not as a missing argument.
    expect([game.getOneSkillDetails(skill)?.level, game.getOneSkillDetails(skill, 0)?.level]).toEqual([1, 0]);
  });

  it('are researched from the lowest level that can still grow', () => {
    // Skill 101 is at its maximum of 2, and 115 has the lowest level but can't rise above 0, so
    // both drop out. Of the rest, 1 is the lowest level, and both skills at that level are
    // returned.
    expect([...game.getMiYanInfo()]).toEqual([
      [105, 1],
      [110, 1],
    ]);
    // A skill without rows in the table is not at its maximum.
    expect([game.getSkillMaxLevel(101, 2), game.getSkillMaxLevel(999, 5)]).toEqual([true, false]);
  });

  it('cost drawings and coins', () => {
    expect(game.getSkillLevelUpFuWen(skill)).toEqual({ curNum: 3, needNum: 5, needCoin: 90, curCoin: 500 });
    // The stubbed player has level 10, and the required level itself is already enough.
    expect([game.skillIsUnlocked(10), game.skillIsUnlocked(11)]).toEqual([true, false]);
  });
});

describe('mail dates', () => {
  const ui = UIFunctions.getInstance();

  // The moment is shifted so that the server's clock reads 02:30 on 9 May. In zone 8 that is 18:30
  // UTC on the day before, and the way back must return the same moment.
  it.each([8, 0, -5])("are the server's, in zone %i", (zone) => {
    const before = GameTime.timeZone;
    GameTime.timeZone = zone;
    const date = utils.convert_timestamp_to_tbl(Date.parse('2024-05-09T02:30:00Z') - zone * 3_600_000);
    expect(ui.dateFormat(date)).toBe('2024-05-09 02:30:00');
    expect(ui.dateFormat(date, 'MM月DD日')).toBe('05月09日');
    expect(ui.timeStampFromTimeTable(date)).toBe(Date.parse('2024-05-09T02:30:00Z') - zone * 3_600_000);
    GameTime.timeZone = before;
  });

  // Only the first occurrence of a part is filled, so the second MM stays. A single letter gives
  // no leading zero, and YY gives the last two digits.
  it.each([
    ['M/D', '5/9'],
    ['MM MM', '05 MM'],
    ['YY', '24'],
  ])('follow the pattern %s', (pattern, text) => {
    expect(ui.dateFormat(new Date(2024, 4, 9), pattern)).toBe(text);
  });
});

describe('what older code calls', () => {
  const ui = UIFunctions.getInstance();

  it('counts chapters and bits', () => {
    expect([ui.chapterIDByCounting(1), ui.chapterIDByCounting(21), ui.chapterIndex(2005)]).toEqual([1, 2, 5]);
    // Bits are counted from the right: "0101" has 1 at index 0 and 0 at index 1. An index past the
    // end reads as 0.
    expect([0, 1, 4].map((i) => ui.getBitMapStatusByIndex('0101', i))).toEqual([1, 0, 0]);
    expect(common.setBitmapByIndex('101', 1)).toBe('111');
  });

  it('installs a handler in place of the others, before its component exists', () => {
    class Shop extends Component {
      onBuy = vi.fn();
    }
    const [target, node] = [new Node('shop'), new Node('buy')];
    const button = node.addComponent(Button);
    // The Shop component is not on the target yet, so the handler can only look it up by name when
    // the button is pressed. The second registration replaces the first, which is why one press
    // gives one call.
    ui.AddEventHandler(target, node, 'Shop', 'onBuy', 'first');
    ui.AddEventHandler(target, node, 'Shop', 'onBuy', 'second');
    const shop = target.addComponent(Shop);
    for (const handler of button.clicks) handler.call('touch');
    expect(shop.onBuy.mock.calls).toEqual([['touch', 'second']]);
  });

  it("finds the seven days' activities and skill levels of the older player", () => {
    // A hub without player data must give empty answers, and setting a level on it must not throw.
    stubFeatures({ templateHub: {} });
    game.setSkillLevel(105, 9);
    expect([common.getSevendayItem(1), common.getSevendayBtnState(1), game.getSkillLevel(105)]).toEqual([
      undefined,
      false,
      0,
    ]);

    const base = new BaseData();
    const activity = (m_iActiveID: number, m_strActiveBitmap: string) => ({
      m_iActiveID,
      m_strActiveBitmap,
      m_strCompleteBitmap: '01',
    });
    Object.assign(base.m_base, {
      m_vecActivityIds: { sevenday_list: [31, 32] },
      m_vecActivityInfo: { 31: activity(31, '01'), 32: activity(32, '00') },
    });
    stubFeatures({ templateHub: { base } });
    expect(common.getSevendayItem(2)?.m_iActiveID).toBe(32);
    // Activity 31 has its last bit set in both bitmaps and gives false. Activity 32 has it only in
    // the completed one and gives true. A third day has no activity and gives false.
    expect([1, 2, 3].map(common.getSevendayBtnState)).toEqual([false, true, false]);
    game.setSkillLevel(105, 9);
    expect([game.getSkillLevel(105), game.getSkillLevel(106)]).toEqual([9, 0]);
  });

  it('merges equal items', () => {
    const items = [
      [1, 5, 2],
      [1, 5, 3],
      [2, 5, 1],
    ] as const;
    // Rows are equal when their first two numbers match, and their third numbers are added: 2 and
    // 3 make 5.
    expect(ui.RemoveItemRepeat(items)).toEqual([
      [1, 5, 5],
      [2, 5, 1],
    ]);
  });
});
