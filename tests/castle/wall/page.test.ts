/*
 * Follows the wall's tab from its header and skill list through payments, chest gains and server
 * refusals to the battle that uses the result. Most tests seed a character with openWall, tap, and
 * then compare the labels with the server's record, since the two can drift apart when a request
 * is refused or its reply is lost. Two further checks compare tables with one another and the
 * battle's numbers with what was tapped. Spies are restored after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import LevelBox from '#bundles/excel/tables/campaign/LevelBox';
import Levels from '#bundles/excel/tables/campaign/Levels';
import WallSkill from '#bundles/excel/tables/castle/WallSkill';
import WallSkin from '#bundles/excel/tables/castle/WallSkin';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { WallNewCtrl } from '#game/castle/wall/WallNewCtrl';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { showGains } from '#game/city/rewards/showGains';
import { textByKey } from '#main/lang/textByKey';
import { NetworkClient } from '#main/net/NetworkClient';
import { SPlayer } from '#main/player/SPlayer';
import { strike } from '#tests/battle/wall/wallFight';
import { CastlePage } from '#tests/castle/castlePage';
import { cell, choice, closeTop, onPage, openWall, serverWall } from '#tests/castle/wall/wallPage';
import { find, isOpen, isShown, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';

afterEach(() => vi.restoreAllMocks());

const header = () => ['wallName', 'hpNode/num', 'jsNode/num'].map(textOf);
/**
 * Relies on ids of four digits at the end of the node name: wallskill1302 gives 1302.
 */
const order = () => onPage('scroll/view/content').children.map(({ name }) => Number(name.slice(-4)));

it('an upgrade pays, redraws the header, opens its slot and silences the badge', async () => {
  const page = await openWall({ wall: { level: 14 }, items: { wallup: 200 } });
  expect(header()).toEqual(['Lv.14 城墙', '5400', '7%']);
  expect([textOf('cost1/richLab'), textOf('slot4/lockNode/lockLabel')]).toEqual(['200/51', '城墙\nLv.15']);
  expect(['upgradeBtn/RedPoint', 'slot4/lockNode', 'cost2'].map((path) => isShown(find(path)))).toEqual([
    true,
    true,
    false,
  ]);

  // Pays 51 of the 200 stones, which leaves 149 against the next price of 54, and reaches the
  // level that the lock of slot 4 names.
  await page.tap('upgradeBtn');
  expect([serverWall(page).level, ...header(), textOf('cost1/richLab')]).toEqual([
    15,
    'Lv.15 城墙',
    '5600',
    '7%',
    '149/54',
  ]);
  // The badge goes out although 149 stones still cover the price of 54, so it stands for more than
  // an affordable upgrade.
  expect(
    ['upgradeBtn/RedPoint', 'slot4/lockNode', 'slot4/addNode'].map((path) => isShown(find(path))),
  ).toEqual([false, false, true]);
  expect(page.toasts).toEqual(['城墙升级到15级']);
});

it.each([
  { level: 0, shown: ['Lv.0 城墙', '3000', '0%'], canRise: true },
  { level: 80, shown: ['Lv.80 城墙', '57000', '40%'], canRise: false },
])('the header at level $level', async ({ level, shown, canRise }) => {
  // Both ends of the range: level 0 has a header of its own, and level 80 hides the button. The
  // empty skillList also removes the starting skill, hence 0 of 16.
  await openWall({ wall: { level, skillList: {} } });
  expect([header(), isShown(find('upgradeBtn'))]).toEqual([shown, canRise]);
  expect(textOf(onPage('bottomBg/bg/Label'))).toBe('城墙技能（0/16）');
});

it('missing stones lead to their sources', async () => {
  const lack = vi.spyOn(ItemSourceHelper, 'showItemLack').mockImplementation(() => {});
  const page = await openWall({ items: { wallup: 11 } });
  await page.tap('upgradeBtn');
  // A shortage of stones is settled on the client, so no request goes out. A shortage of runes,
  // tested next, is left to the server.
  expect([lack.mock.calls, page.game.line.sent('wall_upgradeBreak')]).toEqual([[['wallup']], []]);
});

it('a breakthrough without enough runes is refused by the server', async () => {
  // The stones match the price of 39 exactly and the runes are one short of 8, so the runes alone
  // can cause the refusal.
  const page = await openWall({ wall: { level: 10 }, items: { wallup: 39, wallskillup: 7 } });
  expect(['cost2/richLab', 'upgradeBtn/TitleLabel'].map(textOf)).toEqual([
    '7/8',
    textByKey('castle_book_tips_19'),
  ]);
  await page.tap('upgradeBtn');
  expect(page.game.line.sent('wall_upgradeBreak')).toHaveLength(1);
  expect(page.toasts).toEqual(['城墙符文不足']);
  // A refused breakthrough must take nothing: the 39 stones are still there.
  expect([serverWall(page).level, header()[0], textOf('cost1/richLab')]).toEqual([10, 'Lv.10 城墙', '39/39']);
});

it('a second upgrade waits for the first, also when the reply is lost', async () => {
  const page = await openWall({ items: { wallup: 500 } });
  const ctrl = new WallNewCtrl();
  ctrl.openUpgradeWallUI();
  // Called in the same tick as the first. With 500 stones the price cannot be what stops it, so
  // ending at level 2 shows that this call was ignored while the first was under way.
  ctrl.openUpgradeWallUI();
  await page.wait(1);
  expect([serverWall(page).level, header()[0]]).toEqual([2, 'Lv.2 城墙']);

  // The server carries out the upgrade but its answer is dropped, so the record is ahead of the
  // page until the page catches up. Level 3 on both sides means that the upgrade counted once.
  page.game.line.lose('wall_upgradeBreak', 'reply');
  expectError('network error');
  await page.tap('upgradeBtn');
  await page.wait(6);
  expect([serverWall(page).level, header()[0]]).toEqual([3, 'Lv.3 城墙']);
});

it('the list and the assembly put high levels first, then skills with pieces', async () => {
  const page = await openWall({ skills: { 3601: 3, 1601: 2 }, items: { WS_piece_1501: 2 } });
  // Levels 3 and 2 come first, then 1302 with its starting level 1, then 1501, which has no level
  // but two pieces.
  expect(order().slice(0, 4)).toEqual([3601, 1601, 1302, 1501]);
  expect(textOf(find('progressLabel', cell(1501)))).toBe('2/6');
  await page.tap('waiGuanBtn');
  expect(choice(1302).parent!.children.slice(1, 4)).toEqual([1601, 1302, 1501].map(choice));
});

it('a card from a chest becomes pieces, which a cell shows although its page was hidden', async () => {
  const page = await CastlePage.open({
    level: 8,
    // Records campaign level 7 as passed, so that its chest can be claimed without a fight.
    build: ({ character }) =>
      Object.assign(character.pve, { 7: { levelId: 7, pipeCount: 99, hpRate: 10, passCount: 1, time: 1 } }),
  });
  // Opens the wall's tab once and leaves it, so the page already exists but is hidden when the
  // gain arrives.
  await page.tap('btn_wallNew', 'ToggleFight');
  NetworkClient.DoGamePostAsync('pve_pick_box_reward', { levelId: 7, boxId: 1 }, (reply) => showGains(reply));
  await page.wait(3);
  await page.tap('closeBtn', 'ToggleCastle', 'btn_wallNew');
  // The card has become ten pieces, exactly the price of the first level, so the tap on btnStarUp
  // can activate the skill.
  expect(textOf(find('progressLabel', cell(2302)))).toBe('10/10');
  await page.tap(cell(2302), 'btnStarUp');
  expect([isOpen('WallSkillLevelUpProp'), serverWall(page).skillList.wallskill2302.level]).toEqual([true, 1]);
});

it('the campaign hands out every skill and skin, and repeatable pieces of every skill', () => {
  // Searching the serialized tables finds an id at any depth. The quotes in the search text keep
  // an id from matching inside a longer one.
  const [chests, wins] = [LevelBox, Levels].map((table) => JSON.stringify(table));
  const missing = [
    ...WallSkill.rows.filter(
      ({ _id, skillitemid }) => _id !== 'wallskill1302' && !chests.includes(`"${skillitemid}"`),
    ),
    ...WallSkill.rows.filter(({ pieceitemid }) => !wins.includes(`"${pieceitemid}"`)),
    ...WallSkin.rows.slice(1).filter(({ wallItem }) => !chests.includes(`"${wallItem}"`)),
  ];
  expect(missing.map(({ _id }) => _id)).toEqual([]);
});

it('the battle fights with the level, the skills and the skin that were tapped here', async () => {
  // The 67 pieces cover activation for 10 and level 2 for 57. Skill 2302 is owned but not placed,
  // so it must be absent from the battle's skills.
  const page = await openWall({
    wall: { level: 14 },
    skills: { 2302: 1 },
    items: { wallup: 51, WS_piece_1301: 67, wallskin3: 1 },
  });
  // Level 15 opens slot 4, which gives 1301 a place beside 1302; without it, btnUse would find the
  // slots full.
  await page.tap('upgradeBtn');
  await page.tap(cell(1301), 'btnStarUp', 'closeArea', 'btnStarUp', 'closeArea', 'btnUse');
  await closeTop(page);
  await page.tap('skinBtn', 'wallskin3/btnUnlock', 'wallskin3/skillCell/BtnEquip');
  await closeTop(page);
  expect(SPlayer.Inst.hWall.useSkinId).toBe('wallskin3');

  await page.game.begin();
  const skills = Object.values(Combat.combatWall.skills).map(({ skillId, level }) => [skillId, level]);
  expect(skills).toEqual([
    ['wallskill1302', 1],
    ['wallskill1301', 2],
  ]);
  const face = Combat.areaCtrl.rootNode.find('Face')!.getComponent(Sprite)!;
  expect(face.frame!.path).toBe('Battle/wall/wallskin3/face');
  // There are three skill amounts for two placed skills: the owned but unplaced 2302 adds health
  // as well. The sum is 5600 + 211 + 400 = 6211.
  const [byLevel, bySkills, bySkin] = [5600, 50 + 50 + 111, 400];
  expect(Combat.model.defensiveWallMaxHP).toBe(byLevel + bySkills + bySkin);
  strike(1000);
  const { defensiveWallMaxHP, defensiveWallRemainingHP } = Combat.model;
  // Reductions divide the hit one after another: 1000 / 1.07 / 1.03 is about 907.4, where 1.07
  // matches the 7% of level 15. A precision of -0.5 allows a difference below 10^0.5 / 2, about
  // 1.58, which leaves room for rounding.
  expect(defensiveWallMaxHP - defensiveWallRemainingHP).toBeCloseTo(1000 / 1.07 / 1.03, -0.5);
});
