/*
 * Plays the wardrobe by taps on a headless client: outfits are unlocked, worn and raised by stars,
 * and their skills are placed in plans and used in the fight. The tests start from openWardrobe,
 * which writes the owned outfits and the copies into the character and then opens the page.
 * Results are read from the labels, from the stored record and from the count of requests sent,
 * which shows whether a tap was refused before it reached the server. The last test goes without
 * the wardrobe and compares the plans used in raids.
 */
import { describe, expect, it } from 'vitest';
import { Skeleton } from '#engine/motion/Skeleton';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { CPlayerView } from '#game/battle/hero/CPlayerView';
import { EquipActivateSucceedCmpt } from '#game/equip/upgrade/EquipActivateSucceedCmpt';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { SPlayer } from '#main/player/SPlayer';
import { enterCity } from '#tests/battle/fight';
import { eachShows, find, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';
import { expectError } from '#tests/log';
import { disarm, holdWaves } from '#tools/battle/staging';

/**
 * These ids name the outfit, the item that pays for it and its node in the list. Skill ids are
 * numbered apart: SOUL, sk1004, carries skill 1003, and both TIGER and MONKEY carry 1001.
 */
const TIGER = 'sk1001';
const WITCH = 'sk1002';
const PHOENIX = 'sk1003';
const SOUL = 'sk1004';
const MONKEY = 'sk1005';

async function openWardrobe(stars: Record<string, number> = {}, items: Record<string, number> = {}) {
  const page = await EquipPage.open({
    level: 6,
    items,
    build({ character }) {
      // An outfit listed here is owned but not worn; one that is left out stays locked.
      for (const [skinId, star] of Object.entries(stars)) {
        character.skin.skinList[skinId] = { skinId, star, isUsed: false, isEnable: true, planList: {} };
      }
    },
  });
  await page.tap('BtnSkin');
  return page;
}

const stored = ({ game }: EquipPage) => game.record.character.skin;
const listedSkills = () => find('DressSkillUI/bottomBg/list/view/content').children.map(({ name }) => name);
/**
 * Two popups can raise a star. Both send skin_upStar and have to keep to the same price and limit.
 */
const STAR_UP = 'DressStarUp/bg/BtnStarUp';
const STAR_UP_IN_DETAIL = 'DressStarDetails/bg/BtnStarUp';

it('an outfit that is activated and worn by taps stands on the wall', async () => {
  const page = await openWardrobe({}, { [WITCH]: 60 });
  // Taken before the unlocking, so that the popup's old value and gain can both be checked against
  // it.
  const power = SPlayer.roleCE;
  expect(find('DressUI/topBg/Shadow/Player').getComponent(Sprite)!.color).toBe('#ffffff');
  expect(eachShows(`${WITCH}/redPoint`, 'ToggleDress/redPoint', 'unLockNode/BtnStarUp')).toEqual([
    true,
    true,
    false,
  ]);
  expect(textOf('DressUI/bottomBg/bg/title')).toBe('解锁皮肤可获得攻击加成。');

  expect(eachShows('BtnArrowLeft', 'BtnArrowRight')).toEqual([false, true]);
  await page.tap(TIGER, 'BtnUnLock');
  expect(page.toasts).toEqual(['道具数量不足']);
  // TIGER is selected after the failed try, so one step to the right is WITCH, whose 60 copies pay
  // for the unlocking.
  await page.tap('BtnArrowRight', 'BtnUnLock');
  const success = find('EquipActivateSucceedUI').getComponent(EquipActivateSucceedCmpt)!;
  expect([success.baseLabel.string, success.addLabel.string]).toEqual([
    `${power}`,
    `+${SPlayer.roleCE - power}`,
  ]);
  success.doClose();
  await page.wait(0.3);
  expect(eachShows(`${WITCH}/lock`, `${WITCH}/redPoint`, 'ToggleDressSkill/redPoint')).toEqual([
    false,
    false,
    true,
  ]);
  expect(textOf('DressUI/bottomBg/bg/title')).toBe('总加成：战力+12%');

  await page.tap('BtnDress');
  expect(eachShows(`${WITCH}/equip`, 'sk1000/equip', 'BtnDress')).toEqual([true, false, false]);
  expect(page.game.line.sent('skin_enable')).toHaveLength(1);
  await page.tap('DressMainUI/UIBottom/BtnBack');
  await page.game.begin();
  const [hero] = stage.root.getComponentsInChildren(CPlayerView);
  expect(hero.node.getComponentsInChildren(Skeleton).map(({ figure }) => figure?.name)).toContain(
    'sk_bingnv/back',
  );
});

it('a skill that is placed by taps strikes in the fight', async () => {
  const page = await openWardrobe({ [SOUL]: 2 });
  // Four steps lead from sk1000, where the page opens, to SOUL.
  await page.tap('BtnArrowRight', 'BtnArrowRight', 'BtnArrowRight', 'BtnArrowRight', 'useNode');
  expect(textOf('equipTips')).toBe('卸下');
  await page.tap('DressMainUI/UIBottom/BtnBack');
  const { game } = page;
  await game.begin();
  // Waves and the hero's arms are put out of play, so that a loss of HP comes from the skill.
  holdWaves();
  disarm();
  const enemy = game.spawn({ y: -200 });
  game.run(1);
  const { currHP } = enemy.model;
  tap('SkinSkillBtns/Skin01');
  game.until(() => enemy.model.currHP < currHP, 6);
  expect(SPlayer.Inst.hSkin.getSkill('1003')).toMatchObject({ value: [240, 110], cd: 57 });
});

describe('stars', () => {
  it('rise once for a double tap, and stop at five', async () => {
    // Two stars cost 120, so 70 copies remain at the top. The badge must go out although they
    // would pay for another star.
    const page = await openWardrobe({ [WITCH]: 3 }, { [WITCH]: 190 });
    await page.tap(WITCH, 'unLockNode/BtnStarUp');
    expect([textOf('LabelLeft1'), textOf('DressSkillBg/right')]).toEqual([
      '12秒内每击杀一个敌人，城墙恢复45点血量，冷却62秒',
      '战力+48%',
    ]);
    // The first tap isn't waited for, so the second comes before any reply and must not buy star
    // 5.
    tap(STAR_UP);
    await page.tap(STAR_UP);
    expect(stored(page).skinList[WITCH].star).toBe(4);

    await page.tap(STAR_UP);
    expect(eachShows(STAR_UP, 'DressStarUp/bg/max')).toEqual([false, true]);
    expect(textOf('LabelRight1')).toBe('已达到最高星级');
    await page.tap('SkillRight', STAR_UP_IN_DETAIL);
    expect(page.toasts).toEqual(['已达到最高星级']);
    expect(page.game.line.sent('skin_upStar')).toHaveLength(2);
    expect([textOf('SkillName'), ...eachShows(`${WITCH}/redPoint`)]).toEqual(['生命汲取 Lv.5', false]);
  });

  it('cost 60 copies in the detail popup too', async () => {
    // 119 copies pay for one star and leave 59, one short of the next, so both popups must refuse
    // without sending a request.
    const page = await openWardrobe({ [WITCH]: 1 }, { [WITCH]: 119 });
    await page.tap(WITCH, 'unLockNode/BtnStarUp', 'SkillLeft', STAR_UP_IN_DETAIL);
    const rows = find('DressStarDetails/bg/scroll/view/content').children;
    // Read after the star has been bought: at two stars the first two rows are clear and the other
    // three masked.
    expect(rows.map((row) => isShown(row.find('mask')))).toEqual([false, false, true, true, true]);
    expect(textOf('SkillLeft/LevelNum')).toBe('2星');

    await page.tap(STAR_UP_IN_DETAIL, 'DressStarDetails/bg/BtnClose', STAR_UP);
    expect(page.toasts).toEqual(['道具数量不足', '道具数量不足']);
    expect(page.game.line.sent('skin_upStar')).toHaveLength(1);
  });

  it('are paid once when the reply is lost and the player taps again', async () => {
    // 180 copies would pay for three stars, so a second payment wouldn't fail for want of copies;
    // it would show as star 3.
    const page = await openWardrobe({ [WITCH]: 1 }, { [WITCH]: 180 });
    await page.tap(WITCH, 'unLockNode/BtnStarUp');
    expectError('network error');
    page.game.line.lose('skin_upStar', 'reply');
    await page.tap(STAR_UP, STAR_UP);
    await page.game.eventually(() => textOf('SkillLeft/LevelNum') === '2星', 30);
    expect(stored(page).skinList[WITCH].star).toBe(2);
  });
});

describe('skills', () => {
  it('fill the first empty slot of the current plan, and no fourth', async () => {
    const page = await openWardrobe({ [TIGER]: 1, [WITCH]: 1, [PHOENIX]: 1, [SOUL]: 1 });
    // Lists the skills by slot; an empty slot holds the number 0, a filled one the id as a string.
    const plan = (id: number) => Object.values(stored(page).useSkill[id]).map(({ skillId }) => skillId);
    const SLOTS = 'DressSkillUI/topBg/SkinSkill';
    await page.tap('ToggleDressSkill', '1003/btn', '1002/btn', '1004/btn', '1001/btn');
    expect([plan(1), page.toasts]).toEqual([['1003', '1002', '1004'], ['槽位已满']]);
    expect(listedSkills()).toEqual(['1002', '1004', '1003', '1001']);

    // The first tap takes 1002 out, and the second meets an empty slot: a toast, but no request.
    // 1001 then fills the gap, and tapping the placed 1003 removes it.
    await page.tap(`${SLOTS}/SkillIcon_2`, `${SLOTS}/SkillIcon_2`, '1001/btn', '1003/btn');
    expect(plan(1)).toEqual([0, '1001', '1004']);
    expect(page.game.line.sent('skin_removalSkill')).toHaveLength(2);
    expect(page.toasts).toHaveLength(2);
    // On the outfit tab the slots can't be edited; a tap there leads to the tab for skills.
    await page.tap('ToggleDress', 'DressUI/topBg/SkinSkill/SkillIcon_1');
    expect([page.toasts.at(-1), ...eachShows('DressSkillUI')]).toEqual(['请在下方列表中操作技能', true]);

    await page.tap(`${SLOTS}/Button_2`, '1004/btn', 'ToggleDress');
    expect([stored(page).useSkillPlan, plan(2)]).toEqual([2, ['1004', 0, 0]]);
    const onDressTab = ['Button_2/choose', 'SkillIcon_1/icon', 'SkillIcon_2/icon'];
    expect(eachShows(...onDressTab.map((path) => `DressUI/topBg/SkinSkill/${path}`))).toEqual([
      true,
      true,
      false,
    ]);
  });

  it('take the level of the best outfit that carries them, and stay locked without one', async () => {
    const page = await openWardrobe({ [TIGER]: 1, [MONKEY]: 3 });
    await page.tap(TIGER, 'LockSkill/SkillIcon');
    const backgrounds = find('DressMainUI/Tips/bg/Content').children.map(
      (row) => row.find('bg')!.getComponent(Sprite)!.frame,
    );
    // The row that stands out is the third: MONKEY's three stars count, although the popup was
    // opened from TIGER with one.
    expect(backgrounds.map((frame) => frame !== backgrounds[0])).toEqual([false, false, true, false, false]);

    await page.tap('DressMainUI/Tips/bg/BtnClose', 'ToggleDressSkill', '1002/btn', '1001/btn');
    expect(textsOn(find('1001'))).toEqual([
      '战意高涨 Lv.3',
      '10秒内伤害提高42%，冷却54秒',
      '森林猴女',
      '卸下',
    ]);
    // Just 1001 was sent; 1002 has no outfit that carries it and was stopped before.
    expect(page.game.line.sent('skin_useSkill')).toHaveLength(1);
    await page.game.begin();
    expect(SPlayer.Inst.hSkin.getSkill('1001')).toMatchObject({ value: [42, 10], cd: 54 });
  });
});

it('a player who never chose raid plans raids with their own', async () => {
  await enterCity({
    build({ character }) {
      character.equipment.selectPlan = 2;
      character.lineup.selectPlan = 3;
      character.skin.useSkillPlan = 2;
      character.circle.selectPlan = 3;
    },
  });
  const player = SPlayer.Inst;
  player.inTeam = true;
  const plans = [
    player.hEquipments.planId,
    LineupMgr.Instance.planId,
    player.hSkin.planId,
    CircleMgr.Instance.planId,
  ];
  // Reset before the check, so that a failure doesn't leave the player in a team. Number evens out
  // ids that may be strings.
  player.inTeam = false;
  expect(plans.map(Number)).toEqual([2, 3, 2, 3]);
});
