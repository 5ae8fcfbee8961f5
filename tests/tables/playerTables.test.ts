/*
 * Checks the tables about the player, such as skill cards, fashions, heads, levels and titles,
 * together with items, servers and sounds. Most tests give rows to a shared `Inst` table and then
 * ask it, mixing texts and numbers to show which form a cell or a key may have. The skill cards
 * and sounds use tables of their own. One translated text is set before all tests.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';
import { ExcelMPlayerLevel } from '#main/tables/hero/ExcelMPlayerLevel';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import { ExcelMServerInfo } from '#main/tables/settings/ExcelMServerInfo';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import type { AnyRow } from '#main/tables/store/TableRow';

beforeAll(() => {
  const translate = [{ id: 'SkillStrengthen:skillName:201', cn: '连射', en: 'Volley' }];
  TranslateConfigs.Init({ translate });
});

describe('skill cards', () => {
  // One table serves the three tests below in their order: the first fills it, the second reads it
  // and the third adds to it. They don't work alone.
  const cards = new ExcelMSkillStrengthen();

  it('a translation wins over the text in the row', () => {
    cards.parsingJsonData([
      { _id: '201', skillName: 'old', skillDescription: 'own', primordialActiveSkill: ['101'] },
      { _id: '202', primordialActiveSkill: ['105', '101'], preSkill: ['', '201'], isNew: true },
      { _id: '203', primordialActiveSkill: '' },
    ]);
    // A text exists for the name but not for the description, so the name comes from the
    // translation and the description stays as the row has it.
    expect(cards.getDataById(201)).toMatchObject({
      skillName: '连射',
      skillDescription: 'own',
      isNew: false,
    });
    // An empty entry among the required cards reads as 0 and keeps its place.
    expect(cards.getDataById(202)).toMatchObject({ preSkill: [0, 201], isNew: true });
  });

  it('only the first skill of a card owns it', () => {
    // Card 202 lists skill 101 too, but in second place, so it isn't found by it.
    expect(cards.getDataByInitialSkills(101).map(({ id }) => id)).toEqual([201]);
  });

  it('cards added while playing stand behind those of the table', () => {
    cards.addCard(
      new MSkillStrengthenExcelData().parsingData01({ _id: '101', skillName: 'Missiles' } as AnyRow),
    );
    // The added card has the lowest id and still comes last, so the list keeps the order of
    // arrival and isn't sorted.
    expect(cards.getAllCards().map(({ id }) => id)).toEqual([201, 202, 203, 101]);
    expect(cards.getDataById(101)?.skillName).toBe('Missiles');
  });
});

it('the numbers of a fashion skill are a text in brackets', () => {
  ExcelMSkinSkill.Inst.parsingJsonData([{ _id: '1001', value1: '[]', value2: '[120,300]', cd: [30, 10] }]);
  const skill = ExcelMSkinSkill.Inst.getDataById('1001')!;
  // Empty brackets give a list with one 0, a missing cell an empty list. A cell that is a real
  // list already is taken as it is.
  expect([skill.value1, skill.value2, skill.value3, skill.cd]).toEqual([[0], [120, 300], [], [30, 10]]);
});

it('items are found by text alone', () => {
  ExcelMItem.Inst.parsingJsonData([
    { _id: '10001', rare: '1', quality: '', icon: 'gem' },
    { _id: '10002', rare: 2, quality: 4 },
  ]);
  // A rare cell of 1 means true, even as text; 2 means false.
  expect(ExcelMItem.Inst.getDataById('10001')?.rare).toBe(true);
  expect(ExcelMItem.Inst.getDataById('10002')?.rare).toBe(false);
  // The quality cell is empty, and the frame of quality 1 is shown for it.
  expect(ExcelMItem.Inst.getKuangSpriteById('10001')).toBe('equipmentKuang/equipmentBg_1');
  expect(ExcelMItem.Inst.getDataById(10001 as never)).toBeUndefined();
});

it('an unknown head or frame shows the default one', () => {
  const heads = ExcelMPlayerHead.Inst;
  heads.parsingJsonData([
    { _id: '1000', type: 1, icon: 'other' },
    { _id: '2003', type: '2', icon: 'gold' },
    { _id: '3000', type: 3, icon: 'x' },
  ]);
  // Avatar 1000 shows head_1000 although its icon cell says otherwise. A row of type 3 is known
  // but has no avatar picture, so it gives an empty text; an id without a row gives the default.
  expect(['1000', '3000', '1'].map((id) => heads.getAvatarIconSpriteById(id))).toEqual([
    'headIcon/head_1000',
    '',
    'headIcon/default',
  ]);
  expect(['2003', '1'].map((id) => heads.getFrameIconSpriteById(id))).toEqual([
    'headBorder/gold',
    'headBorder/default',
  ]);
});

it('experience gives a level and what is left of it', () => {
  const levels = ExcelMPlayerLevel.Inst;
  // Each row holds the total experience at which its level begins: 0, 100 and 300.
  levels.parsingJsonData([0, 100, 300].map((expSum, i) => ({ _id: `${i + 1}`, expSum })));
  // 250 is past 100 but not 300, so it gives level 2 with 150 left. Past the last level the rest
  // simply grows: 1000 gives level 3 and 700.
  expect([0, 250, 300, 1000].map((exp) => levels.calculateLevelExp(exp))).toEqual([
    [1, 0],
    [2, 150],
    [3, 0],
    [3, 700],
  ]);
  expect([levels.getDataByLevel(0), levels.getDataByLevel(4)]).toEqual([undefined, undefined]);
  levels.parsingJsonData([{ _id: '1', expSum: 10 }]);
  // The new rows have replaced the old ones, and the first level now begins at 10. Below it both
  // numbers are 0, so the 5 isn't handed back as a rest.
  expect(levels.calculateLevelExp(5)).toEqual([0, 0]);
});

it('a fashion without a skill is never found by one', () => {
  ExcelMPlayerSkin.Inst.parsingJsonData([
    { _id: 'FW1', skill: '' },
    { _id: 'FW2', skill: '1001' },
  ]);
  expect(ExcelMPlayerSkin.Inst.getDataBySkillId(1001)?.id).toBe('FW2');
  // The empty skill of FW1 would equal the empty text asked for, so such a search has to be turned
  // away.
  expect(ExcelMPlayerSkin.Inst.getDataBySkillId('')).toBeNull();
});

it('title privileges add up to the title that a player has', () => {
  const titles = ExcelMPlayerTitle.Inst;
  // Titles 2, 5 and 9 have privilege 1 with these values. Title 3 has privilege 2 with value 4,
  // and the others have type 0.
  const values: Record<number, number> = { 2: 10, 5: 20, 9: 30 };
  titles.parsingJsonData(
    Array.from({ length: 10 }, (_, i) => ({
      _id: `${i + 1}`,
      privilegeType: values[i + 1] ? '1' : i === 2 ? 2 : 0,
      privilegeValue: values[i + 1] ?? 4,
    })),
  );
  // Title 5 has the values of titles 2 and 5, 10 + 20 = 30. Title 10 has none of its own but all
  // three below it, 60.
  expect([titles.getCornucopiaValue(5), titles.getCornucopiaValue('10'), titles.maxLevel]).toEqual([
    30, 60, 10,
  ]);
  expect(titles.getDataByPrivilege(2, '4')?._id).toBe('3');
  // Type 0 stands for no privilege, so it finds nothing although several rows have it.
  expect([titles.getDataByPrivilege(0), titles.getDataByPrivilege(2, 5)]).toEqual([null, null]);
});

it('a server without a name still shows one', () => {
  ExcelMServerInfo.Inst.parsingJsonData([{ _id: '7' }]);
  expect(ExcelMServerInfo.Inst.getDataById(7)?.name).not.toBe('');
});

it('the battle sounds come together or not at all', () => {
  const withOwn = new ExcelMSound();
  withOwn.parsingJsonData([{ _id: 'S44', filename: 'own' }]);
  // The rows bring their own S44, so the built-in battle sounds stay out altogether and S45 is
  // missing.
  expect([withOwn.getSoundById('S44')?.filename, withOwn.getSoundById('S45')]).toEqual(['own', undefined]);
  const without = new ExcelMSound();
  without.parsingJsonData([{ _id: 'S45', filename: 'own' }]);
  // Without S44 in the rows the built-in set is put in, and it even replaces the S45 that the rows
  // have.
  expect(without.getSoundById('S45')?.filename).toBe('DeathAbomination_e_seng');
});
