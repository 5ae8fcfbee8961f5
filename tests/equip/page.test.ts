/*
 * Plays the equipment page by taps and drags in a headless stage and compares what it shows with
 * the client's models, the toasts and the requests that went to the server. EquipPage.open comes
 * first in a test: its setup gives level and items, and its build callback shapes the player
 * before the page is used. The test then taps nodes by name or path, in the order a finger would,
 * and reads node texts, visibility or page.pieces. Morv, the stage and UIMgrCmpt.Instance are
 * reached as module-wide objects, not through the page.
 */
import { expect, it } from 'vitest';
import { stage } from '#engine/Stage';
import { storage } from '#engine/system';
import { Combat } from '#game/battle/Combat';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { openEquipTip } from '#game/equip/upgrade/openReplaceEquip';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { systemConfigs } from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { addGem, gemRows, heldGem, inlay } from '#server/player/gems';
import type { PlayerState } from '#server/player/PlayerState';
import { drag, find, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage, givePiece, type Setup } from '#tests/equip/equipPage';
import { giveGems } from '#tests/equip/gemPage';
import { expectError } from '#tests/log';

const planButton = (plan: number) => `PlayerFigure/InlayScheme/Button_${plan}`;
const markedPlans = () => [1, 2, 3].filter((plan) => find(`${planButton(plan)}/choose`).active);

it('the next battle starts with the attack that the page shows after wearing, upgrading and a quality step', async () => {
  let uid = '';
  const page = await EquipPage.open({
    items: { 10002: 5000, 40001: 30, 40004: 30, EqptShard: 100 },
    build(player, world) {
      ({ uid } = givePiece(player, world, { slot: 4, quality: 3, grade: 2 }));
    },
  });
  const attacks = [page.attack];
  await page.tap(page.cellOf(uid), 'wearBtn');
  attacks.push(page.attack);
  await page.tap('BtnUpgradeAll');
  // The success window must quote the attack from before and after the upgrade; its labels are
  // text, hence Number.
  expect([textOf('value_1'), textOf('value_2')].map(Number)).toEqual([attacks[1], page.attack]);
  expect(find('EquipLevelUpSuccess/bg/ScrollView/view/content').children).toHaveLength(2);
  attacks.push(page.attack);
  await page.tap(
    'EquipLevelUpSuccess/bg/CloseBtn',
    'UIPlayer/BtnUpgrade',
    'equipUpgrade/bg/tabs/tab3',
    'slot4',
    'qualityButton',
  );
  await page.tap('equipUpgrade/bg/BtnClose');
  attacks.push(page.attack);
  // The Set drops repeats and the sort puts the rest in rising order, so the list equals it only
  // if every step raised the attack: 10, 12, 12 would become 10, 12 and fail.
  expect(attacks).toEqual([...new Set(attacks)].sort((a, b) => a - b));

  await page.game.begin();
  expect(Combat.model.attack).toBe(attacks.at(-1));
});

it.each([
  ['图纸不足', { items: { 10002: 5000 } }],
  ['金币不足', { items: { 40001: 30 } }],
  [
    '装备都已达到等级上限',
    {
      items: { 10002: 5000, 40001: 30 },
      // Both items are at hand here, so only the slot levels can cause the refusal; the two cases
      // above each lack one item.
      build({ character }: PlayerState) {
        for (const slot of EQUIP_SLOTS) character.equipment.typeList[slot].level = 20;
      },
    },
  ],
] satisfies [string, Setup][])(
  'when no slot can be upgraded, says "%s" and opens nothing',
  async (reason, setup) => {
    const page = await EquipPage.open(setup);
    await page.tap('BtnUpgradeAll');
    expect(page.toasts).toEqual([reason]);
    expect(stage.root.find('EquipLevelUpSuccess')).toBeNull();
  },
);

it('a plan shows its own pieces; one that is locked or not confirmed is not marked', async () => {
  // The player is given exactly the level in the config, and plan 3 must still be refused: the
  // boundary itself counts as locked.
  const level = systemConfigs.Equipment_plan3_open;
  const page = await EquipPage.open({
    level,
    build: (player, world) => givePiece(player, world, { slot: 1, quality: 5, grade: 3 }, [2]),
  });
  const before = page.attack;
  await page.tap(planButton(3));
  expect(page.toasts).toContain(textByKey('morv_common_tips_25', level));
  expect(page.game.line.sent('equipment_select_plan')).toEqual([]);

  // The lost request and the expected error are set up before the tap that meets them. Without a
  // confirmation the mark has to stay on plan 1, and the same tap works once a request gets
  // through.
  page.game.line.lose('equipment_select_plan', 'request');
  expectError('network error');
  await page.tap(planButton(2));
  expect(markedPlans()).toEqual([1]);

  await page.tap(planButton(2));
  expect(markedPlans()).toEqual([2]);
  expect(textOf('Equip_1/Item/grade')).toBe(textByKey('label_grade', 3));
  expect(page.attack).toBeGreaterThan(before);
  expect(page.pieces.map(({ grade }) => grade)).toEqual([1]);
});

it('the bag lists the best pieces first, holds only those in view, filters, and forgets its filter', async () => {
  const page = await EquipPage.open({
    build(player, world) {
      for (const grade of [2, 3, 4])
        for (const slot of [1, 2, 3, 4, 5, 6])
          for (const quality of [1, 2, 3, 4]) givePiece(player, world, { slot, quality, grade });
    },
  });
  // One digit each for grade, quality and slot, so 436 is grade 4, quality 3, slot 6. That is also
  // the order of the sort keys, all descending: 441 is followed by 436.
  const kinds = () => page.pieces.map(({ grade, quality, equipPos }) => `${grade}${quality}${equipPos}`);
  expect(kinds().slice(0, 7)).toEqual(['446', '445', '444', '443', '442', '441', '436']);
  for (let i = 0; i < 6; i++) drag('equipScroll', 0, 400);
  await page.wait(2);
  expect(kinds().at(-1)).toBe('211');
  // The setup gave 3 grades x 6 slots x 4 qualities = 72 pieces. A cell for each of them would
  // break this bound, so cells have to be reused while scrolling.
  expect(find('equipScroll/view/content').children.length).toBeLessThanOrEqual(31);

  await page.tap('BtnAll', 'equipBtnLayout/layout_1/btnCell_2');
  expect(kinds()).toEqual(
    ['44', '43', '42', '41', '34', '33', '32', '31', '24', '23', '22', '21'].map((kind) => `${kind}2`),
  );

  await page.tap('ToggleFight', 'ToggleEquip');
  expect(kinds()[0]).toBe('446');
  expect(find('equipBtnLayout/layout_1/btnCell_0/choose').active).toBe(true);
});

it('tabs appear as they unlock, and the page opens on the tab that a battle asked for', async () => {
  await EquipPage.open({ level: systemConfigs.Gem_System_Unlock });
  expect(['gemstoneBtn', 'lineupBtn', 'bagBtn'].map((name) => isShown(find(name)))).toEqual([
    false,
    false,
    true,
  ]);

  const page = await EquipPage.open({
    build: ({ character }) => storage.setItem(`firstOpenGemRed_${character.id}`, '1'),
  });
  expect(isShown(find('gemstoneBtn/RedPoint'))).toBe(true);
  await page.tap('gemstoneBtn');
  expect(isShown(find('gemstoneBtn/RedPoint'))).toBe(false);
  await page.tap('BtnHeCheng');
  expect(page.toasts).toContain('没有可合成的宝石，需要5个同部位、同品质的宝石');
  await page.tap('lineupBtn');
  expect(isShown(find('bgLineup'))).toBe(true);

  await page.tap('ToggleFight');
  // Set while another page is in front, because the equipment page acts on it on the way back in.
  UIMgrCmpt.Instance.LeaveBattlePanelIndex = EChooseCellType.Gemstone;
  await page.tap('ToggleEquip');
  expect(['gemstoneScroll', 'equipScroll', 'bgLineup'].map((name) => isShown(find(name)))).toEqual([
    true,
    false,
    false,
  ]);
  // The request holds for one visit: the next return lands on the bag again.
  await page.tap('ToggleFight', 'ToggleEquip');
  expect(isShown(find('equipScroll'))).toBe(true);
});

it('the totals follow an upgrade, and sum a gem over its slots', async () => {
  const page = await EquipPage.open({
    items: { 10002: 5000, 40001: 30 },
    build(player, { tables }) {
      // Looks for a gem id that exists for slot 1 and slot 3 at quality 2, since only the same gem
      // in two slots can show that its values are summed.
      const inBoots = gemRows(tables, 3, 2).map(({ _id }) => _id);
      const { _id } = gemRows(tables, 1, 2).find((row) => inBoots.includes(row._id))!;
      for (const slot of [1, 3])
        inlay(player, heldGem(player, addGem(player, `${_id}_${slot}_2`, 1).uid), 1, 1);
    },
  });
  await page.tap('BtnUpgradeAll', 'EquipLevelUpSuccess/bg/CloseBtn', 'BtnAttribute');
  // One row for attack and one for the gem; a second row for the same gem would land in rest and
  // fail.
  const [attack, gem, ...rest] = find('TotoalAttributes/bg/Scroll/view/content').children;
  const worn = [...Morv.hEquipSystem.getEquipBySchemeIndex(1)!.values()];
  expect(textOf(attack)).toContain(`+${worn.reduce((sum, { totalAttack }) => sum + totalAttack, 0)}`);
  // Takes the first number out of a text: +12.5% gives 12.5.
  const number = (text: string) => Number(/[\d.]+/.exec(text)![0]);
  expect(number(textOf(gem))).toBe(2 * number(Morv.gemSystem.gemstoneList[0].desc));
  expect([1, 2, 3].map((n) => find(`pos_${n}`, gem).active)).toEqual([true, true, false]);
  expect(rest).toEqual([]);
});

it('the totals combine the chances of equal gems, and keep other qualities and counts apart', async () => {
  const page = await EquipPage.open({
    build: (player) => giveGems(player, {}, ['6024_1_7', '6024_4_7', '6024_5_5', '6060_1_5', '6060_4_5']),
  });
  await page.tap('BtnAttribute');
  const number = (text: string) => Number(/[\d.]+/.exec(text)![0]);
  const ofGem = (uid: string) => number(Morv.gemSystem.getGemstoneByUid(uid)!.desc);
  const [, ...gems] = find('TotoalAttributes/bg/Scroll/view/content').children;
  // Two equal chances p combine to 1 - (1 - p)^2, so 20 and 20 percent give 36 and not 40. closeTo
  // with one digit leaves room for a rounded label. The 6060 row shows the figure of a single gem
  // although two are given, and 6024 of quality 5 gets a row of its own.
  expect(gems.map((gem) => number(textOf(gem)))).toEqual([
    expect.closeTo(100 * (1 - (1 - ofGem('6024_1_7') / 100) ** 2), 1),
    ofGem('6060_1_5'),
    ofGem('6024_5_5'),
  ]);
});

it('a double tap on "Replace" wears once, and the former piece returns to the bag', async () => {
  let uid = '';
  const page = await EquipPage.open({
    build(player, world) {
      ({ uid } = givePiece(player, world, { slot: 2, quality: 4 }));
    },
  });
  await page.tap(page.cellOf(uid));
  expect(textsOn(find('ReplaceEquipUI'))).toEqual(
    expect.arrayContaining([textByKey('equip_tips_40'), textByKey('equip_tips_41')]),
  );
  const before = LogicFormula.calculateTotalCE();
  const promised = Number(textOf('better/value'));
  // This tap is not awaited, so the second arrives before the first has been answered; only one
  // equipment_wear may reach the server.
  tap('wearBtn');
  await page.tap('wearBtn');
  expect([promised, LogicFormula.calculateTotalCE() - before]).toEqual([expect.any(Number), promised]);
  expect(page.game.line.sent('equipment_wear')).toEqual([{ planId: 1, uid }]);
  expect(stage.root.find('ReplaceEquipUI')).toBeNull();
  expect(page.pieces.map(({ equipPos, quality }) => [equipPos, quality])).toEqual([[2, 1]]);
});

it.each([
  [3, '1'],
  [5, '2-3'],
])(
  'the tip of a piece of quality %i that is not owned promises %s attributes, and stays on screen',
  async (quality, val) => {
    const page = await EquipPage.open();
    const { _id } = page.game.world.tables.rows('Equipment').find((row) => Number(row.quality) === quality)!;
    const piece = new EquipBackpack().initData(new HEquipmentSingleData({ id: _id }));
    // Two fingers ask twice, and the second tip must not wait its turn.
    for (const y of [2100, 900]) openEquipTip(piece, y);
    await page.wait(0.5);
    expect(textsOn(find('content2'))).toContain(lang.format('notGetDesc', { val }));
    expect(isShown(find('wearBtn'))).toBe(false);
    // One tip is asked for at y 2100, close under the limit of 2160, so its height must not push
    // it past that.
    expect(find('content2').worldBox.top).toBeLessThan(2160);
    await page.tap('ReplaceEquipUI2/MaskBg');
    expect(stage.root.find('ReplaceEquipUI2')).toBeNull();
  },
);
