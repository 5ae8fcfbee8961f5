/*
 * Plays the page of circles and runes by taps on a headless client, and checks each result where
 * it matters: in the labels, in the stored record, on the badges and in the fight. A Setup is
 * written into the character first, then the page opens and taps do the rest. The helpers panel
 * and stored read the page and the record at the moment of the call, so they can be compared
 * before and after a step. Some tests drop a request or its reply on the way, to show that nothing
 * is paid twice and that a failed switch changes nothing.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { EquipActivateSucceedCmpt } from '#game/equip/upgrade/EquipActivateSucceedCmpt';
import { CircleMainCmpt } from '#game/hero/circle/CircleMainCmpt';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import type { CircleRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { find, isOpen, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';
import { expectError } from '#tests/log';

/**
 * Fields of the circle record can be given directly; items, title and level belong elsewhere in
 * the character and are split off by openPage.
 */
interface Setup extends Partial<CircleRecord> {
  items?: Record<string, number>;
  title?: number;
  level?: number;
}

const openPage = ({ items, title = 1, level, ...circle }: Setup) =>
  EquipPage.open({
    items,
    level,
    build({ character }) {
      // A shallow assignment: a circleInfo or runesList that is given replaces the whole default,
      // so both fields of circleInfo have to be there.
      Object.assign(character.circle, circle);
      character.global.PlayerTitle = title;
    },
  });

async function openCircle(setup: Setup = {}): Promise<EquipPage> {
  const page = await openPage(setup);
  await page.tap('BtnCircle');
  return page;
}

const panel = () => find('CircleMainUI').getComponent(CircleMainCmpt)!;
const stored = ({ game }: EquipPage) => game.record.character.circle;
/**
 * Turns the short form into the record's: { FW1009: 1 } becomes { FW1009: { star: 1 } }.
 */
const stars = (byRune: Record<string, number>) =>
  Object.fromEntries(Object.entries(byRune).map(([id, star]) => [id, { star }]));

// Without this, the replaced showItemLack would stay replaced for the tests that follow.
afterEach(() => void vi.restoreAllMocks());

it('a rune that is activated and worn by taps acts in the fight, and its circle lies under the hero', async () => {
  const page = await openCircle({ items: { FW1009: 60 } });
  expect(panel().runeRed.active).toBe(true);
  await page.tap('CircleMainUI/bar/tabs/tab2', 'starButton', 'CircleStar/bg/footer/onTap');
  const success = find('EquipActivateSucceedUI').getComponent(EquipActivateSucceedCmpt)!;
  expect(success.type).toBe(4);
  success.doClose();
  await page.wait(0.3);
  // The effect counts as active from here, before the rune is worn; wearing it is a separate step
  // that the fight needs for its circleId.
  expect([panel().runeRed.active, panel().runeName.string]).toEqual([false, '轮转（已生效）']);

  await page.tap('wearButton', 'CircleMainUI/bar/BtnClose');
  await page.game.begin();
  expect(Combat.triggerSystem.getSkillRefreshCount()).toBe(1);
  expect(Combat.circleId).toBe('FW1009');
});

it('a new rune doesn’t claim the power that the circle’s last level brought', async () => {
  const page = await openCircle({
    circleInfo: { level: 3, breakLevel: 0 },
    items: { FZSP1: 100, FW1009: 60 },
  });
  // The level rises first and brings power of its own. The popup for the rune must measure from
  // the power after that, so it has no gain to show.
  await page.tap('upgradeOffer', 'CircleMainUI/bar/tabs/tab2', 'starButton', 'CircleStar/bg/footer/onTap');
  const { addLabel } = find('EquipActivateSucceedUI').getComponent(EquipActivateSucceedCmpt)!;
  expect(addLabel.node.active).toBe(false);
});

it('a lost reply activates a rune once, and the popup then offers its next star', async () => {
  // Enough for two stars at 60 each, so a repeated payment would be possible and would show as
  // star 2 in the first check.
  const page = await openCircle({ items: { FW1009: 120 } });
  const button = 'CircleStar/bg/footer/onTap';
  await page.tap('CircleMainUI/bar/tabs/tab2', 'starButton');
  const offer = textsOn(find(button));
  expectError(/circle_runesUpStar|lost/);
  page.game.line.lose('circle_runesUpStar', 'reply');
  await page.tap(button, button);
  await page.wait(6);
  expect(stored(page).runesList).toEqual(stars({ FW1009: 1 }));
  expect(textsOn(find(button))).not.toEqual(offer);
  await page.tap(button);
  expect(stored(page).runesList).toEqual(stars({ FW1009: 2 }));
});

describe('levels', () => {
  // The breakthrough takes 5 FZTP1. In the first case 50 FZSP1 remain, the price of level 11, so
  // the badge is lit; in the second the 5 FZTP1 left over are of no use yet.
  it.each([
    [{ FZTP1: 5, FZSP1: 50 }, true],
    [{ FZTP1: 10 }, false],
  ])('after a breakthrough with %o, the page’s badge is %s', async (items, isLit) => {
    const page = await openCircle({ circleInfo: { level: 10, breakLevel: 0 }, items });
    await page.tap('upgradeOffer', 'CircleBreak/bg/footer/button', 'CircleBreak/bg/BtnClose');
    await page.tap('CircleMainUI/bar/BtnClose');
    expect(isShown(find('BtnCircle/redPoint'))).toBe(isLit);
  });

  it('rise by either button up to a cap, which a breakthrough lifts', async () => {
    const page = await openCircle({
      circleInfo: { level: 8, breakLevel: 0 },
      items: { FZSP1: 42 + 46 + 50, FZTP1: 5 },
    });
    const power = LogicFormula.calculateTotalCE();
    // Two taps without a pause raise the level once, from 8 to 9.
    tap('upgradeOffer');
    await page.tap('upgradeOffer');
    expect([textOf('circleLevel'), isShown(find('level9/RedPoint'))]).toEqual(['Lv.9', true]);

    await page.tap('level9', 'onTapLevelUpBtn');
    expect([isOpen('currentInfo'), panel().upgradeLabel.string]).toEqual([false, '突破']);
    expect(SPlayer.roleCE).toBeGreaterThan(power);

    await page.tap('level10', 'onTapLevelUpBtn');
    expect(textsOn(find('tierNext')).slice(1)).toEqual(['等级上限：20级', '暴击率 +1%', '暴击伤害 +3%']);
    await page.tap('CircleBreak/bg/footer/button');
    expect(textsOn(find('CircleBreak'))).toContain('1星');
    // The cap is now 20 and the level 10, so there is no further breakthrough to offer.
    expect(isShown(find('CircleBreak/bg/footer/button'))).toBe(false);

    await page.tap('CircleBreak/bg/BtnClose', 'upgradeOffer');
    expect(stored(page).circleInfo).toEqual({ level: 11, breakLevel: 10 });
    expect(SPlayer.Inst.playerInfo!.circle.circleInfo).toEqual(stored(page).circleInfo);
    expect(panel().circleRed.active).toBe(false);

    const lack = vi.spyOn(ItemSourceHelper, 'showItemLack').mockImplementation(() => {});
    await page.tap('upgradeOffer');
    expect(lack.mock.calls.map(([id]) => id)).toEqual(['FZSP1']);
    // One request for each of levels 9, 10 and 11: neither the double tap nor the tap without
    // shards has sent another.
    expect(page.game.line.sent('circle_upgrade')).toHaveLength(3);
  });

  // The list opens three levels below the current one, but not below 1: 60 gives 57, and 3 gives 1
  // instead of 0.
  it.each([
    [3, 1],
    [10, 7],
    [60, 57],
  ])('open at level %i with level %i at the bottom, and hold only those in view', async (level, lowest) => {
    await openCircle({ circleInfo: { level, breakLevel: 0 } });
    const rows = find('levelList/view/content').children;
    expect(find(`level${lowest}`).worldBox.bottom).toBeCloseTo(find('levelList').worldBox.bottom);
    // There are 100 levels, so rows out of view must not have nodes.
    expect(rows.length).toBeLessThan(10);
  });

  it('list the bonuses that the fight counts, and offer those of the next level', async () => {
    const page = await openCircle({ circleInfo: { level: 3, breakLevel: 0 } });
    await page.tap('onTapPropertyShow');
    const bonuses = ['攻击力', '+5', '城墙血量', '+56', '奥术攻击', '+2'];
    expect(textsOn(panel().propertyList)).toEqual(bonuses);
    await page.tap(panel().propertyPanel, 'level3');
    expect(textsOn(find('currentInfo'))).toContain('下一级：暴击伤害+2%、攻击力+1');
  });

  it('offer nothing at the top', async () => {
    const page = await openCircle({
      circleInfo: { level: 100, breakLevel: 90 },
      items: { FZSP1: 999, FZTP1: 999 },
    });
    expect([isOpen('upgradeOffer'), CircleMgr.Instance.showRed()]).toEqual([false, false]);
    await page.tap('level100');
    expect([isOpen('currentInfo'), isOpen('onTapLevelUpBtn')]).toEqual([true, false]);

    // Opened directly, as the page has no button left that leads here. Nine breakthroughs give 9 ×
    // 1% and 9 × 3%, and the next tier repeats the current one.
    openPanel(UIe.Prefab.CircleBreak, null, LayerType.UI);
    await page.wait(0.2);
    expect(textsOn(find('tierNow')).slice(1)).toEqual(['等级上限：100级', '暴击率 +9%', '暴击伤害 +27%']);
    expect(textsOn(find('tierNext')).slice(1)).toEqual(textsOn(find('tierNow')).slice(1));
    expect(isShown(find('CircleBreak/bg/price'))).toBe(false);
  });
});

// Each case sits at an edge: level 9 opens the page, a breakthrough needs 5 FZTP1 and not 4, and
// five stars are the most, however many copies are left.
it.each<[string, Setup, boolean]>([
  ['while locked', { level: 8, items: { FZSP1: 99 } }, false],
  ['once open', { level: 9, items: { FZSP1: 14 } }, true],
  [
    'at a cap with shards only',
    { circleInfo: { level: 10, breakLevel: 0 }, items: { FZSP1: 99, FZTP1: 4 } },
    false,
  ],
  ['for a fifth star', { runesList: stars({ FW1002: 4 }), items: { FW1002: 60 } }, true],
  ['for a sixth star', { runesList: stars({ FW1002: 5 }), items: { FW1002: 600 } }, false],
])('the badge %s', async (_, setup, isLit) => {
  await openPage(setup);
  expect(CircleMgr.Instance.showRed()).toBe(isLit);
  expect(isShown(find('BtnCircle/redPoint'))).toBe(isLit);
});

it('cards are sorted by what the player can do, while the arrows follow the table', async () => {
  const page = await openCircle({
    runesList: stars({ FW1004: 5, FW1002: 1 }),
    items: { FW1010: 60, FW1007: 3 },
  });
  await page.tap('CircleMainUI/bar/tabs/tab2');
  const cards = find('cards/view/content').children.map(({ name }) => name);
  // First the rune that can be activated, then the owned ones by stars, then the one with a few
  // copies, and the rest by id.
  expect(cards.slice(0, 6)).toEqual(['FW1010', 'FW1004', 'FW1002', 'FW1007', 'FW1001', 'FW1003']);
  await page.tap('onTapRight2');
  expect(panel().chooseId).toBe('FW1010');
  await page.tap('FW1004');
  expect([isOpen('starButton'), isOpen('wearButton')]).toEqual([false, true]);
  // Leads from FW1004 to its neighbour in the table, FW1003, although FW1010 stands before it
  // among the cards.
  await page.tap('onTapRight1');
  expect([panel().chooseId, isOpen('wearButton')]).toEqual(['FW1003', false]);
});

describe('slots', () => {
  // Slots are keyed by plan and number, as in 2_1, and an empty one holds '0'.
  const slotsOf = (page: EquipPage, plan: number) =>
    [1, 2, 3].map((slot) => stored(page).useRunes[`${plan}_${slot}`].runesId);

  it('open with the title, and fill from the highest', async () => {
    const page = await openCircle({
      title: 17,
      selectPlan: 2,
      runesList: stars({ FW1001: 1, FW1002: 1, FW1003: 1 }),
    });
    await page.tap('CircleMainUI/bar/tabs/tab3', 'onRemoveSkill1', 'onRemoveSkill2', 'onRemoveSkill3');
    // At this title two slots are open. FW1001 takes slot 2, FW1002 slot 1, and FW1003 finds none;
    // FW1004 isn't activated and is turned away.
    await page.tap('FW1004', 'FW1001', 'FW1002', 'FW1003');
    expect(slotsOf(page, 2)).toEqual(['FW1002', 'FW1001', '0']);
    const hint = '激活法阵外观即可激活其技能';
    expect(page.toasts).toEqual([hint, hint, '身份达到贤者Ⅳ解锁', '需要解锁洞穿之阵', '没有可用的槽位']);

    await page.tap('onRemoveSkill2');
    expect([1, 2].map((slot) => isShown(find(`onRemoveSkill${slot}/icon`)))).toEqual([true, false]);
  });

  it('stay on their plan if a switch fails, and show the look of the new plan if it succeeds', async () => {
    const page = await openCircle({ runesList: stars({ FW1001: 1 }), showRunes: { 3: 'FW1001' } });
    // The marks count from 0 and the plans from 1; no visible mark would give 0.
    const shown = () => [panel().planMarks.findIndex(isShown) + 1, textOf('lookName')];
    await page.tap('CircleMainUI/bar/tabs/tab3');
    expectError('circle_select_plan network error');
    // The request itself is dropped, so the server never switches, and the page must stay on plan
    // 1 with its look.
    page.game.line.lose('circle_select_plan', 'request');
    await page.tap('onTapSelectPlan3');
    expect(shown()).toEqual([1, '基础法阵']);
    await page.wait(3);
    await page.tap('onTapSelectPlan3', 'FW1001');
    expect([...shown(), slotsOf(page, 3)[0]]).toEqual([3, '回响之阵', 'FW1001']);
  });
});
