/*
 * Checks the city's main screen: which tabs open at which level, how unlocks are celebrated, and
 * whether overlays leave the player's taps alone. The tests tap nodes, dispatch messages or change
 * `SPlayer` directly, then let game time pass and read the nodes. The length of those runs
 * matters: a tenth of a second catches an overlay while it is opening, and seconds let it finish.
 * Several tests spy on `Core.gui.toast`, which still runs, to learn the level that a refusal
 * names.
 */
import { expect, it, vi } from 'vitest';
import { nodeAt } from '#engine/input';
import { Skeleton } from '#engine/motion/Skeleton';
import { stage } from '#engine/Stage';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { showNewSkill, UnlockCheck } from '#game/city/gates/UnlockCheck';
import { openSupplyOf } from '#game/city/itemSupply';
import { showPowerBanner } from '#game/city/rewards/powerEffect';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { UIEquipBottomView } from '#game/equip/page/UIEquipBottomView';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { DAY } from '#main/core/time/seconds';
import { ready } from '#main/lang/TextKey';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { isPanelOpen } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { setCount } from '#server/player/items';
import { overhear } from '#tests/battle/core/helpers';
import { enterCity } from '#tests/battle/fight';
import { cityOf, press, shownText } from '#tests/city/helpers';
import { find, isOpen, shown, tap } from '#tests/engine/headless';
import { hasBegun } from '#tools/battle/staging';

const TABS = ['ToggleShop', 'ToggleEquip', 'ToggleFight', 'ToggleCastle', 'ToggleChallenge'];
/**
 * Returns every tab with a visible checkmark, so two tabs checked at once would fail a comparison
 * as well.
 */
const checked = () => TABS.filter((tab) => shown(`${tab}/Checkmark`));

it.each([
  [RedPointName.Equipment, 'Equipment_Unlock'],
  [RedPointName.ExchangeCode, 'RedemptionCode_Unlock'],
  [RedPointName.Phantom, 'phatom_open'],
  [RedPointName.Wall, 'Wall_Open'],
])('%s opens exactly at its level, and stays closed without its setting', async (name, setting) => {
  await cityOf(0);
  const level = ExcelMConfig.Inst.getInteger(setting);
  const isOpenAt = (passed: number) => {
    // Progress is written straight into the player's data, so one login serves for both sides of
    // the boundary.
    SPlayer.Inst.hGlobal.max_level = passed;
    return UnLockMgr.checkRedModelIsUnlocked(name);
  };
  expect([isOpenAt(level - 1), isOpenAt(level)]).toEqual([false, true]);
  // Without its row a feature stays closed even at level 70, rather than counting as open from the
  // start. The level of `TeamRaid` is still 10 then.
  const rows = vi.spyOn(ExcelMConfig.Inst, 'getDataByKey').mockReturnValue(undefined);
  expect(isOpenAt(70)).toBe(false);
  expect(UnLockMgr.unlockLevel(RedPointName.TeamRaid)).toBe(10);
  rows.mockRestore();
});

it('a locked tab names its level and leaves the page as it is, also for what else leads there', async () => {
  const city = await cityOf(1);
  const toast = vi.spyOn(Core.gui, 'toast');
  const scrolls = overhear('shop_update_postion');
  press(city, 'ToggleEquip');
  // The tab, this task and the diamond supply are three ways to a locked page. The first names
  // level 2 and the others level 3, and none may change the page.
  Core.message.dispatchEvent('goToTaskMainCity', 707);
  openSupplyOf(Item.diamonds);
  city.run(0.6);
  // `flat` merges the argument lists of all calls, so this checks the order and also that no
  // further toast came up.
  expect(toast.mock.calls.flat()).toEqual(['2', '3', '3'].map((level) => expect.stringContaining(level)));
  expect([checked(), scrolls.length]).toEqual([['ToggleFight'], 1]);
  toast.mockRestore();
});

it('a task about gems leads to the gear while gems are locked', async () => {
  const city = await cityOf(4);
  const toast = vi.spyOn(Core.gui, 'toast');
  // With four levels passed gems are still locked, so the toast names level 5 and the player lands
  // on the gear tab, with equipment chosen instead of gems.
  Core.message.dispatchEvent('goToTaskMainCity', 3);
  await city.eventually(() => checked().includes('ToggleEquip'));
  city.run(1);
  expect(toast.mock.calls.flat()).toEqual([expect.stringContaining('5')]);
  expect(stage.root.getComponentInChildren(UIEquipBottomView)!.ctrl.chooseType).toBe(EChooseCellType.Equip);
  toast.mockRestore();
});

it('a level that arrives after the return to the city is celebrated, too', async () => {
  const city = await cityOf(0);
  city.run(2);
  // The level changes only after the city has been up for two seconds, and nothing else triggers a
  // check. The city has to notice the new data by itself.
  SPlayer.Inst.level.setNewData(ExcelMSkillUnlock.Inst.getAllData().at(-1)!.level);
  city.run(2);
  expect(city.screen(UIID.NewUnlockUI)).toBeDefined();
});

it('a level-up across two unlocks shows the higher skill once, and closes once', async () => {
  const city = await cityOf(0);
  const report = vi.spyOn(SDKMgr.Inst, 'updateRoleInfo');
  // Takes the second unlock above level 1, so that the jump from the start passes the first one on
  // its way.
  const { level, unlockSkills } = ExcelMSkillUnlock.Inst.getAllData().filter((row) => row.level > 1)[1];
  SPlayer.Inst.level.setNewData(level);
  UnlockCheck.checkLevelUp();
  // The repeated check must find nothing new, or the level-up would be reported and celebrated
  // twice.
  UnlockCheck.checkLevelUp();
  city.run(0.2);
  expect(report).toHaveBeenCalledExactlyOnceWith(
    RoleInfoKind.LevelUp,
    expect.objectContaining({ roleLevel: level }),
  );
  expect(shownText('unlockName')).toBe(ExcelMSkills.Inst.getSkillById(unlockSkills)!.skillName);

  const closed = vi.spyOn(UIMgrCmpt.Instance, 'doGameoverFunc');
  // The celebration doesn't take taps right after it opens, so the test waits before it taps the
  // mask.
  city.run(1.1);
  tap('NewUnlockUI/MaskBg');
  city.run(2);
  expect([city.screen(UIID.NewUnlockUI), closed.mock.calls.length]).toEqual([undefined, 1]);
});

it('a celebration leaves the city the taps that come right after it opens, and while its icon flies', async () => {
  const city = await cityOf(5);
  showNewSkill(ExcelMSkills.Inst.getSkillById(101)!);
  city.run(0.1);
  // Only a tenth of a second after the opening, this tap has to reach the tab beneath the
  // celebration, which stays open.
  press(city, 'ToggleEquip');
  expect([checked(), !!city.screen(UIID.NewUnlockUI)]).toEqual([['ToggleEquip'], true]);
  tap('NewUnlockUI/MaskBg');
  city.run(0.1);
  // The mask was tapped 0.1 seconds ago and the celebration is still on screen while it closes,
  // but the city must already react.
  tap('ToggleFight');
  city.run(0.3);
  expect([checked(), !!city.screen(UIID.NewUnlockUI)]).toEqual([['ToggleFight'], true]);
});

it.each([
  [115, false],
  [137, true],
])(
  'after the celebration of spell %i, the next return to the city opens its packs: %s',
  async (id, opens) => {
    const city = await cityOf(2);
    showNewSkill(ExcelMSkills.Inst.getSkillById(id)!);
    // Nobody taps the mask here; three seconds are enough for the celebration to end by itself.
    city.run(3);
    press(city, 'ToggleEquip');
    // Even for spell 137 the packs must wait for the return to the fight tab and not open over
    // another page.
    expect(isOpen('skillZlUI')).toBe(false);
    press(city, 'ToggleFight');
    expect(isOpen('skillZlUI')).toBe(opens);
  },
);

it('a tap on "Fight!" right after an offer has opened by itself starts the battle, and closes the offer', async () => {
  const city = await cityOf(5);
  UIMgrCmpt.Instance.openUnasked(UIe.Prefab.coinAd, 100);
  city.run(0.1);
  expect(isPanelOpen(UIe.Prefab.coinAd)).toBe(true);
  // The offer opened unasked a moment ago, so the tap must go through to the button beneath it.
  tap('BtnStartGame');
  await city.eventually(hasBegun);
  expect(isPanelOpen(UIe.Prefab.coinAd)).toBe(false);
});

it('the banner of a risen power gives way to what the player taps', async () => {
  const city = await cityOf(8);
  showPowerBanner(100, 200, 100);
  city.run(0.1);
  Core.gui.open(UIID.CommonItemTips, null);
  // The limit of 0.2 seconds makes sure that the tips replace the banner at once and don't wait
  // for it to play out.
  await city.eventually(() => city.screen(UIID.CommonItemTips), 0.2);
  expect(city.screen(UIID.CommonAttackUpgrade)).toBeUndefined();
});

it('the hero on the castle wears the chosen outfit', async () => {
  const city = await enterCity({ player: 'advanced' });
  const { hSkin } = SPlayer.Inst;
  const skinId = [...hSkin.getSkinMap().keys()].at(-1)!;
  // Leaves exactly one outfit in use. No message is sent, so the hero must pick up the change from
  // the data.
  for (const [id, skin] of hSkin.getSkinMap()) skin.isUsed = id === skinId;
  city.frames();
  const figures = find('City')
    .getComponentsInChildren(Skeleton)
    .map(({ figure }) => figure!.name);
  expect(figures).toContainEqual(
    expect.stringContaining(`${ExcelMPlayerSkin.Inst.getDataById(skinId)!.image}/front`),
  );
});

it('stamina regenerates up to the limit that its counter shows', async () => {
  await cityOf(5, [], (player, { clock }) => {
    setCount(player, Item.stamina, 14);
    // The last recovery lies a whole day back, which is more than enough to fill up from 14. The
    // counter must stop at the limit.
    player.character.global.recovery_time = clock.now - DAY;
  });
  const limit = ExcelMConfig.Inst.getInteger('Player_Vitality_Max');
  expect(shownText('PropertyCell03')).toBe(`${limit}/${limit}`);
});

it('the mailbox is polled every ten minutes', async () => {
  const city = await cityOf(3);
  const before = city.line.sent('mail_get_mails').length;
  // One second more than ten minutes, passed in a single step, must lead to exactly one more
  // request.
  Core.timer.update(601);
  city.run(0.2);
  expect(city.line.sent('mail_get_mails')).toHaveLength(before + 1);
});

it('a notice and the banner of the combat power let every tap through', async () => {
  const city = await cityOf(40);
  const touched = () => {
    // Probes 50 rows from y = 20 to 20 + 43 × 49 = 2127 in five columns, so 250 points in all.
    const rows = Array.from({ length: 50 }, (_, i) => 20 + 43 * i);
    return rows.flatMap((y) => [100, 320, 540, 760, 980].map((x) => nodeAt(stage.root, x, y)));
  };
  const before = touched();
  Core.gui.toast(ready('Hello'));
  showPowerBanner(100, 200, 100);
  city.run(0.6);
  // Both overlays must really be on screen now, or the comparison below would prove nothing.
  expect([shown('CommonTips'), shown('AttackUpgradeEffect')]).not.toContain(undefined);
  // A point whose topmost node differs from before is one where an overlay catches the tap.
  // Comparing names makes a failure say which node it was.
  const caught = touched().filter((node, i) => node !== before[i]);
  expect(caught.map((node) => node?.name)).toEqual([]);
});
