/*
 * Drives the gem page by taps: inlaying, replacing, locking, merging and removing gems, and the
 * popups that do so. Players are made by `giveGems`, whose uids join the gem id, the slot and the
 * quality, so `6001_2_4` is gem 6001 for slot 2 at quality 4. Each test then reads the sockets or
 * the bag from the client, and counts the commands sent where a double tap or a refusal matters.
 * `expectInSync` closes the gap to the server by comparing the client's record with that of a
 * fresh login.
 */
import { expect, it } from 'vitest';
import { stage } from '#engine/Stage';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { socketsOf } from '#game/equip/gems/inlayTests';
import { openGemRemoval } from '#game/equip/gems/openGemRemoval';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { UIID } from '#main/ui/UIID';
import { find, isShown, tap, textOf } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';
import { bagGems, expectInSync, gemCell, giveGems } from '#tests/equip/gemPage';

const INLAY = 'EquipMosaicDetail/bg/left/btnNode/wearBtn';
/**
 * Four different gems in sockets 1 to 4, which is as many as this player's hat can take.
 */
const FULL_HAT = ['6001_1_3', '6002_1_3', '6003_1_3', '6004_1_3'];

/**
 * Lists the gems in socket order and skips empty sockets, so a position in the result isn't a
 * socket number once a gem has been removed.
 */
const inlaidIn = (slot: number) => socketsOf(slot).flatMap(({ gem }) => gem?.uid ?? []);
const isInlayOpen = () => Core.gui.has(UIID.EquipMosaicDetailUI);

async function openGems(counts: Record<string, number>, inlaid: string[] = []): Promise<EquipPage> {
  const page = await EquipPage.open({ build: (player) => giveGems(player, counts, inlaid) });
  await page.tap('gemstoneBtn');
  return page;
}

it('every gem operation, made by taps, leaves the record as the server has it', async () => {
  const page = await openGems({ '6001_2_2': 2, '6001_2_4': 1, '6005_1_5': 1, '6002_3_1': 11 }, FULL_HAT);
  // The steps run in the order written, each on the state that the one before it left. The worn
  // copy of `6001_2_4`, for instance, has to exist before the second plan can use it.
  const steps: Record<string, [command: string, act: () => Promise<void>]> = {
    'inlay one of a stack': ['gem_wear', () => page.tap(gemCell('6001_2_2'), INLAY)],
    'replace it with a better copy': ['gem_replace', () => page.tap(gemCell('6001_2_4'), INLAY)],
    'replace a gem in a full slot': ['gem_replace', () => page.tap(gemCell('6005_1_5'), 'cell3')],
    'lock a gem': ['gem_lockstatus', () => page.tap(gemCell('6002_3_1'), 'layout2/GemstoneItem/BtnLock')],
    'lock the worn piece': [
      'equipment_lockstatus',
      () => page.tap('nameLayout/lock/Button', 'EquipMosaicDetail/bg/closeBtn'),
    ],
    merge: ['gem_synthetic', () => page.tap('BtnHeCheng', 'mergerBtn', 'confirmBtn')],
    'remove a gem': [
      'gem_removal',
      () => page.tap('EquipShow/Equip_1', 'cell2/BtnRemove', 'EquipMosaicDetail2/bg/closeBtn'),
    ],
    'inlay in a second plan a gem of the first': [
      'gem_wear',
      async () => {
        await page.tap('PlayerFigure/InlayScheme/Button_2');
        expect(isShown(gemCell('6001_2_4').getChildByName('use'))).toBe(true);
        await page.tap(gemCell('6001_2_4'), INLAY);
      },
    ],
  };
  for (const [name, [command, act]] of Object.entries(steps)) {
    // Some commands serve two steps, so the count before the step is what tells whether this one
    // sent exactly one more.
    const sent = page.game.line.sent(command).length;
    await act();
    expect(page.game.line.sent(command), name).toHaveLength(sent + 1);
    await expectInSync(name);
  }
  await page.tap('PlayerFigure/InlayScheme/Button_1');
  // The hat began with gems 6001 to 6004. Socket 3 took 6005 and socket 2 was emptied, which
  // leaves 6001, 6005 and 6004. In slot 2 the copy of quality 4 replaced that of quality 2.
  expect([inlaidIn(1), inlaidIn(2)]).toEqual([['6001_1_3', '6005_1_5', '6004_1_3'], ['6001_2_4']]);
  // Two merges of five turn 11 copies into 1, and the lock set earlier stays on the one that
  // remains.
  expect(Morv.gemSystem.getGemstoneByUid('6002_3_1')).toMatchObject({ count: 1, isLock: true });
});

it('the bag lists the best gems first, and an inlaid last copy leaves it', async () => {
  const page = await openGems({ '6001_3_5': 1, '6001_1_5': 1, '6002_1_5': 1, '6001_2_6': 1 });
  // Quality decides first, so the 6 leads. Among the fives slot 1 comes before slot 3, and within
  // slot 1 the higher gem id comes first.
  expect(bagGems()).toEqual(['6001_2_6', '6002_1_5', '6001_1_5', '6001_3_5']);
  await page.tap(gemCell('6002_1_5'));
  // The second tap comes before the first has been answered. One command and one toast show that
  // it was ignored.
  tap(INLAY);
  await page.tap(INLAY);
  expect(page.game.line.sent('gem_wear')).toEqual([
    expect.objectContaining({ planId: '1', uid: '6002_1_5' }),
  ]);
  expect(page.toasts).toEqual([textByIndex(Caption.gemSocketed)]);
  expect(isInlayOpen()).toBe(false);
  expect(bagGems()).toEqual(['6001_2_6', '6001_1_5', '6001_3_5']);
});

it('tapping another gem re-aims the popup, and leaving the page closes it', async () => {
  // The first gem belongs to the full hat and the second to an empty slot, so the popup has to
  // change its hints, button and sockets.
  const page = await openGems({ '6001_1_5': 1, '6002_2_1': 1 }, FULL_HAT);
  await page.tap(gemCell('6001_1_5'));
  const popup = find('EquipMosaicDetail');
  expect(isShown(find('bg/tips', popup))).toBe(true);
  expect(find('cell1').opacity).toBeLessThan(255);
  expect([isShown(find('cell5/lock')), isShown(find('wasingBtn'))]).toEqual([true, true]);

  await page.tap(gemCell('6002_2_1'));
  // The node must be the same one, not a second popup on top. Whatever the first gem left behind,
  // such as the dimmed first socket, has to be reset.
  expect(find('EquipMosaicDetail')).toBe(popup);
  expect(textOf('layout2/bg/content')).toBe(Morv.gemSystem.getGemstoneByUid('6002_2_1')!.desc);
  expect(['bg/tips', 'wasingBtn', 'cell1/empty'].map((path) => isShown(find(path, popup)))).toEqual([
    false,
    false,
    true,
  ]);
  expect(find('cell1').opacity).toBe(255);

  await page.tap('ToggleFight');
  expect([isInlayOpen(), Core.gui.CommonMosaicDetail]).toEqual([false, null]);
});

it('a gem loses its arrow once the player has looked at it', async () => {
  const page = await openGems({ '6005_1_5': 1 });
  expect(isShown(find('arrow', gemCell('6005_1_5')))).toBe(true);
  await page.tap(gemCell('6005_1_5'), 'EquipMosaicDetail/bg/closeBtn');
  expect(isShown(find('arrow', gemCell('6005_1_5')))).toBe(false);
});

it('a full slot asks for a socket, and refuses a second gem of a kind', async () => {
  const page = await openGems({ '6001_1_5': 1 }, FULL_HAT);
  await page.tap(gemCell('6001_1_5'), INLAY);
  expect(isInlayOpen()).toBe(true);
  await page.tap('cell2');
  // The first tap only asks which gem should go. Choosing socket 2 would leave gem 6001 in sockets
  // 1 and 2, so it is refused, the popup closes and the hat stays unchanged.
  expect(page.toasts).toEqual([textByIndex(Caption.chooseGemToReplace), textByIndex(Caption.oneGemOfAKind)]);
  expect([isInlayOpen(), inlaidIn(1)]).toEqual([false, FULL_HAT]);
});

it('with a socket free, a tap on a full one does nothing', async () => {
  const page = await openGems({ '6001_1_5': 1 }, ['6001_1_3']);
  await page.tap(gemCell('6001_1_5'), 'cell1');
  expect([page.toasts, isInlayOpen(), inlaidIn(1)]).toEqual([[], true, ['6001_1_3']]);
});

it('a gem tapped while the popup closes opens it again', async () => {
  const page = await openGems({ '6001_1_5': 1, '6002_2_1': 1 });
  await page.tap(gemCell('6001_1_5'));
  tap('EquipMosaicDetail/bg/closeBtn');
  // This short wait lands the next tap while the popup is still closing. The popup must open for
  // the new gem, which the inlay into slot 2 confirms.
  await page.wait(0.03);
  await page.tap(gemCell('6002_2_1'));
  await page.tap(INLAY);
  expect(inlaidIn(2)).toEqual(['6002_2_1']);
});

it('the removal popup locks and removes an inlaid gem, and only confirms a candidate', async () => {
  const page = await openGems({}, FULL_HAT);
  const shown = (...paths: string[]) => paths.map((path) => isShown(find(`AttributeTips/bg/${path}`)));
  // Opens the popup for the gem in socket 2. A locked gem can still be taken out, and it returns
  // to the bag.
  openGemRemoval(1, Morv.gemSystem.getGemstoneByUid(FULL_HAT[1]), 2);
  await page.wait(0.2);
  await page.tap('AttributeTips/bg/BtnLock');
  expect(shown('BtnLock/lockSp', 'BtnLock/unLockSp', 'sureBtn')).toEqual([true, false, false]);
  await page.tap('unUseBtn');
  expect([stage.root.find('AttributeTips'), bagGems()]).toEqual([null, [FULL_HAT[1]]]);
  await expectInSync('removal');

  // With this view the popup offers a gem for confirmation only, so neither the lock nor the
  // removal button may show.
  openGemRemoval(1, Morv.gemSystem.getGemstoneByUid(FULL_HAT[1]), 0, EViewType.Four);
  await page.wait(0.2);
  expect(shown('BtnLock', 'unUseBtn', 'sureBtn')).toEqual([false, false, true]);
});
