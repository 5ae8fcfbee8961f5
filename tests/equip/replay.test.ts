/*
 * Runs changes that the equipment page can make, one after another on one player, and after each
 * checks that the client's record agrees with the server's. The setup gives stacks of pieces and
 * inlaid gems, so that some steps have to split a stack. The steps are closures in an object and
 * run in the order written; several continue in the window that an earlier one left open.
 */
import { expect, it } from 'vitest';
import { openGemWashing } from '#game/equip/upgrade/openWashing';
import { Morv } from '#main/player/Morv';
import { addGem, gemRows, heldGem, inlay } from '#server/player/gems';
import { EquipPage, givePiece } from '#tests/equip/equipPage';
import { expectInSync } from '#tests/equip/gemPage';

const tab = (n: number) => `equipUpgrade/bg/tabs/tab${n}`;
const CLOSE_FORGE = 'equipUpgrade/bg/BtnClose';
const WASH_GEM = ['WashingUI2/bg/btnNode/washingBtn', 'resetBtn', 'WashingUI2/bg/close_btn'];

it('every operation of the page, made by taps, leaves the record as the server has it', async () => {
  let [hat, ring] = ['', ''];
  const page = await EquipPage.open({
    items: { 10002: 90_000, 40001: 60, 40002: 20, 40006: 20, EqptShard: 3000, 60001: 50 },
    build(player, world) {
      const stack = (slot: number) =>
        Object.assign(givePiece(player, world, { slot, quality: 5 }), { count: 3 }).uid;
      [hat, ring] = [stack(1), stack(6)];
      // Slot 1 gets a single gem and slot 2 a pair, of which one is inlaid, so the two washing
      // steps meet the last copy and a spare one.
      const gem = (slot: number, count: number) =>
        heldGem(player, addGem(player, `${gemRows(world.tables, slot, 4)[0]._id}_${slot}_4`, count).uid);
      inlay(player, gem(1, 1), 1, 1);
      inlay(player, gem(2, 2), 1, 1);
    },
  });
  const washGem = async (slot: number) => {
    openGemWashing(Morv.gemSystem.gemstoneList.find(({ equipPos }) => equipPos === slot)!);
    await page.wait(0.5);
    await page.tap('WashingUI2/bg/ToggleNode/toggle', ...WASH_GEM);
  };
  // String keys like these keep the order in which they are written, and the steps rely on it: the
  // second upgrade step taps inside the window opened by the first.
  const steps: Record<string, () => Promise<void>> = {
    'wear one of a stack': () => page.tap(page.cellOf(hat), 'wearBtn'),
    'raise a slot': () => page.tap('UIPlayer/BtnUpgrade', 'onTapUpgrade'),
    'raise it as far as possible': () => page.tap('upgradeNode/toggle', 'onTapUpgrade'),
    'lock the special attribute': () => page.tap(tab(2), 'onTapLock'),
    'wash and drop the roll': () => page.tap('washButton', 'slot2', 'slot1'),
    'wash and keep the roll, which splits the stack': () => page.tap('washButton', 'onTapSure'),
    'raise the quality of a piece worn in all plans': () =>
      page.tap(tab(3), 'slot2', 'qualityButton', CLOSE_FORGE),
    'raise the quality of one of a stack': () =>
      page.tap(page.cellOf(ring), 'washingBtn', 'qualityButton', CLOSE_FORGE),
    'raise all slots': () => page.tap('BtnUpgradeAll', 'EquipLevelUpSuccess/bg/CloseBtn'),
    'wash the last copy of an inlaid gem': () => washGem(1),
    'wash a spare copy of an inlaid gem': () => washGem(2),
    'wear a piece in another plan': async () => {
      await page.tap('PlayerFigure/InlayScheme/Button_3');
      await page.tap(page.cellOf(ring), 'wearBtn');
    },
  };

  const { line } = page.game;
  for (const [name, step] of Object.entries(steps)) {
    const posts = line.posts.length;
    await step();
    // A tap that sent nothing would leave both records equal and prove nothing, so the step must
    // have posted.
    expect(line.posts.length, name).toBeGreaterThan(posts);
    await expectInSync(name);
  }
});
