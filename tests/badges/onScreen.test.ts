// The dots as the player sees them: they follow what happens while their screens are open.

import { afterEach, expect, it, vi } from 'vitest';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { getPhatomPickReward } from '#game/modes/phantom/phantomState';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { lineupConfig, lineupLevelConfig } from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { recordIn } from '#server/morv/seasons';
import type { PlayerState } from '#server/player/PlayerState';
import { refreshPhantom } from '#server/player/phantom';
import { enterCity } from '#tests/battle/fight';
import { CastlePage } from '#tests/castle/castlePage';
import { cityOf, resultOf } from '#tests/city/helpers';
import { find, isShown } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';
import { expectError } from '#tests/log';
import { enterAs } from '#tests/modes/morv/morv';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

// The wall test replaces a method of the shared FactoryMgr.Instance, and the replacement would
// otherwise stay in force for the tests after it.
afterEach(() => void vi.restoreAllMocks());

const WITCH = 'sk1002';
const EQUIP_TAB = 'ToggleEquip/RedPoint';
const CASTLE_TAB = 'ToggleCastle/RedPoint';
const CHALLENGE_TAB = 'ToggleChallenge/RedPoint';

/**
 * Keeps the order of its arguments, so comparing the result with the same list means that each dot
 * is shown, and with [] that none is.
 */
const lit = (...dots: string[]) => dots.filter((dot) => isShown(find(dot)));

/** Announces item counts as a reply does. The server's stay as they are. */
async function receive(player: TappingPlayer, counts: Record<string, number>): Promise<void> {
  // The counts are new totals, not additions. They are stored before the event goes out, so that
  // whoever answers ITEM_MODIFIED reads the new numbers.
  const items = Object.entries(counts).map(([id, count]) => [id, { id, count }]);
  SPlayer.Inst.updateProps({ items: Object.fromEntries(items) });
  Dispatcher.dispatch(EventNames.ITEM_MODIFIED);
  await player.wait(1);
}

function giveOutfit({ character }: PlayerState, skinId: string, star: number): void {
  character.skin.skinList[skinId] = { skinId, star, isUsed: false, isEnable: true, planList: {} };
}

it("a slot that has reached its piece's limit asks for no upgrade", async () => {
  const page = await EquipPage.open({ level: 4, items: { 10002: 1e7, 40001: 1e5 } });
  const dots = ['Equip_1/RedPoint', 'BtnUpgrade/RedPoint'];
  expect(lit(...dots)).toEqual(dots);
  await page.tap('BtnUpgradeAll');
  const piece = Morv.hEquipSystem.getWearEquipByType(1, 1)!;
  // Level and dots are compared together, because dark dots alone would also fit a piece that had
  // run out of material below its limit.
  expect([piece.level, lit(...dots)]).toEqual([piece.maxLevel, []]);
});

it('glyph cores light the line-up while the page is open', async () => {
  const page = await EquipPage.open({ level: 16 });
  await page.tap('gemstoneBtn', 'lineupBtn', 'bagBtn');
  const dots = [EQUIP_TAB, 'lineupBtn/RedPoint'];
  expect(lit(...dots)).toEqual([]);
  const glyph = lineupConfig.GetArrConfig().find(({ skillID }) => Number(skillID) === 101)!;
  const { id, count } = lineupLevelConfig.GetConsum(glyph._id, 1)!;
  await receive(page, { [id]: count });
  expect(lit(...dots)).toEqual(dots);
});

// 59 and 60 copies enclose the price of a star. The third case holds far more than 60, so its dots
// can only be dark because of the five stars.
it.each([
  { copies: 59, star: 1, isLit: false },
  { copies: 60, star: 1, isLit: true },
  { copies: 200, star: 5, isLit: false },
])('$copies copies of an outfit with $star stars', async ({ copies, star, isLit }) => {
  const page = await EquipPage.open({
    level: 4,
    items: { [WITCH]: copies },
    build: (player) => giveOutfit(player, WITCH, star),
  });
  await page.tap('BtnSkin');
  const dots = [EQUIP_TAB, 'ToggleDress/redPoint', `${WITCH}/redPoint`];
  expect(lit(...dots)).toEqual(isLit ? dots : []);
});

it("an outfit's last star puts out every dot on the way to it, whatever copies are left", async () => {
  const page = await EquipPage.open({
    level: 4,
    items: { [WITCH]: 200 },
    build: (player) => giveOutfit(player, WITCH, 4),
  });
  // The outfit starts at four stars, so one upgrade brings the fifth. The star is checked first to
  // show that the taps got through.
  await page.tap('BtnSkin', WITCH, 'unLockNode/BtnStarUp', 'DressStarUp/bg/BtnStarUp');
  expect(SPlayer.Inst.hSkin.getSkinData(WITCH)?.star).toBe(5);
  expect(lit(EQUIP_TAB, 'ToggleDress/redPoint', 'unLockNode/BtnStarUp/redPoint')).toEqual([]);
});

it("outfits' skills stop asking once the slots are full", async () => {
  const outfits = ['sk1001', WITCH, 'sk1003', 'sk1004'];
  const page = await EquipPage.open({
    level: 4,
    build(player) {
      for (const id of outfits) giveOutfit(player, id, 1);
    },
  });
  const skills = outfits.map((id) => ExcelMPlayerSkin.Inst.getDataById(id)!.skillId);
  await page.tap('BtnSkin', 'ToggleDressSkill');
  // The fourth skill's own dot is among them. It is never tapped below, so it can go out only
  // because no slot is left for it.
  const dots = ['BtnSkin/redPoint', 'ToggleDressSkill/redPoint', `${skills[3]}/btn/redPoint`];
  expect(lit(...dots)).toEqual(dots);
  // The same three skills are put into plans 1, 2 and 3, nine taps in all. The wait lets a change
  // of plan settle before the taps that depend on it.
  for (const plan of [1, 2, 3]) {
    SPlayer.Inst.hSkin.changePlan(plan);
    await page.wait(0.5);
    await page.tap(...skills.slice(0, 3).map((id) => `${id}/btn`));
  }
  expect(lit(...dots)).toEqual([]);
});

it.each([
  { item: 'wallup', button: 'upgradeBtn', taps: ['upgradeBtn'] },
  { item: 'wallskin5', button: 'skinBtn', taps: ['skinBtn', 'wallskin5/btnUnlock'] },
])('$item lights the way to the wall until it is used', async ({ item, button, taps }) => {
  // Keeps FactoryMgr from giving the castle tab a reason of its own to be lit, which would hide
  // the effect of the item.
  vi.spyOn(FactoryMgr.Instance, 'showRED').mockReturnValue(false);
  // The computed key comes last and wins: for wallup the 0 becomes 100, for wallskin5 wallup stays
  // at 0. The server really holds these 100, while the next line tells only the client that there
  // are none; this is why the taps at the end can be paid for.
  const page = await CastlePage.open({ level: 9, items: { 10002: 0, wallup: 0, [item]: 100 } });
  await receive(page, { [item]: 0 });
  await page.tap('btn_wallNew');
  const dots = [CASTLE_TAB, 'btn_wallNew/RedPoint', `${button}/RedPoint`];
  expect(lit(...dots)).toEqual([]);
  await receive(page, { [item]: 100 });
  expect(lit(...dots)).toEqual(dots);
  await page.tap(...taps);
  expect(lit(...dots)).toEqual([]);
});

it('a reward of the atlas lights the way to it until it is claimed', async () => {
  const page = await CastlePage.open({
    level: 4,
    items: { 10002: 0 },
    build({ character }) {
      character.tasks.SkillSyntheticAtlas = { 106: { count: 1, pickNum: 0 } };
    },
  });
  expect(lit(CASTLE_TAB)).toEqual([CASTLE_TAB]);
  SkillSelectMgr.Instance.task_pickSyntheticAtlasReward('106');
  await page.wait(1);
  expect(lit(CASTLE_TAB)).toEqual([]);
});

it.each([
  ['', false],
  [', also if the answer is lost', true],
])("the phantom's rewards light the challenge tab until they are claimed%s", async (_, isLost) => {
  const city = await enterCity({
    level: 15,
    build(record, world) {
      refreshPhantom(record, world);
      Object.values(record.character.tasks.phatom.monsterList)[0].maxLevel = 5;
    },
  });
  const player = new TappingPlayer(city);
  await player.wait(1);
  // Opens the tab once and starts the game again, so the dot seen afterwards is one that a mere
  // visit doesn't put out.
  await player.tap('ToggleChallenge');
  await player.game.reload();
  await player.wait(1);
  expect(lit(CHALLENGE_TAB)).toEqual([CHALLENGE_TAB]);
  if (isLost) {
    expectError('network error');
    // Only the reply is dropped, so the request itself still reaches the server. The longer wait
    // below leaves the client time to recover.
    player.game.line.lose('task_phatom_pick_reward', 'reply');
  }
  getPhatomPickReward();
  await player.wait(isLost ? 10 : 1);
  expect(lit(CHALLENGE_TAB)).toEqual([]);
});

it("the Morv button's dot goes out with the claim", async () => {
  const player = new TappingPlayer(
    await enterAs({
      build: (record, { clock }) => Object.assign(recordIn(record, clock.week)!, { maxLevel: 7 }),
    }),
  );
  await player.wait(1);
  const dots = ['morvBtn/RedPoint'];
  expect(lit(...dots)).toEqual(dots);
  await player.tap('morvBtn', 'getNode');
  expect(lit(...dots)).toEqual([]);
});

it('the tabs follow a record that was fetched again', async () => {
  const page = await EquipPage.open({ level: 4 });
  // Only the client hears of these 60 copies. Fetching the record again brings back the server's
  // counts, without them, and the dot has to go out although another tab is open.
  await receive(page, { [WITCH]: 60 });
  await page.tap('ToggleFight');
  expect(lit(EQUIP_TAB)).toEqual([EQUIP_TAB]);
  UIMgrCmpt.Instance.renewRecord();
  await page.wait(5);
  expect(lit(EQUIP_TAB)).toEqual([]);
});

// Levels 5 and 6 are the two sides of the limit: with twelve passed, a result on level 6 lights
// the arrow and the same result on level 5 doesn't. The second number is how many dots are lit.
it.each([
  [6, 1],
  [5, 0],
])('the arrow tells of a waiting box of level %d when twelve are passed: %d', async (level, dots) => {
  const city = await cityOf(12, [resultOf(level, { hpRate: 80 })]);
  city.run(1);
  expect(lit('LeftBtn/RedPoint')).toHaveLength(dots);
});
