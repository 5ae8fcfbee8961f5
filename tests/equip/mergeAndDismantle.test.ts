/*
 * Covers merging and dismantling of pieces and gems, from the offer on the page to the server's
 * record. `openWith` fills the bag with named stacks and returns their uids, and the small readers
 * above it look at the client: owned copies, visible cells, selected pieces and the promised
 * yield. Many tests provoke a double tap or a lost reply and then count the commands, since paying
 * twice would destroy items. `expectInSync` afterwards shows that client and server agree.
 */
import { expect, it } from 'vitest';
import { storage } from '#engine/system';
import { VirtualList } from '#engine/widgets/VirtualList';
import { markSeenInBag } from '#game/city/common/seenFlags';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { toggleEquipLock } from '#game/equip/cells/locks';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { isPreselected } from '#game/equip/merge/dismantling';
import { EquipDisassembleCmpt } from '#game/equip/merge/EquipDisassembleCmpt';
import { openAttributeHelp } from '#game/equip/merge/openAttributeHelp';
import { openGemWashing } from '#game/equip/upgrade/openWashing';
import { Core } from '#main/core/Core';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';
import { drawEquipment } from '#server/player/pieces';
import { find, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage, givePiece, type PieceKind } from '#tests/equip/equipPage';
import { cellsIn, expectInSync, giveGems } from '#tests/equip/gemPage';
import { expectError } from '#tests/log';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

const MERGE_LIST = 'StoneMergeUI/bg/Scroll';
const DISMANTLE = 'onTapDecompose';

const shards = () => ItemManager.Instance.GetItemCount(Item.shards);
/**
 * A stack that is used up may be gone from the list, so a missing uid counts as zero.
 */
const copiesOf = (uid: string) => SPlayer.Inst.hEquipments.equipmentList.get(uid)?.count.value ?? 0;
/**
 * Finds only cells that are live, so in a long list this covers the part in view and not the whole
 * bag.
 */
const listed = () => cellsIn('equips', EquipItemView2);
const selected = () => listed().flatMap((cell) => (cell.isSelected ? cell.ctrl.model!.uid : []));
const shownYield = () => find('EquipDisassemble').getComponent(EquipDisassembleCmpt)!.item.num!.string;

type Stack = PieceKind & { count?: number; isLock?: 1; plans?: number[] };

/** Opens the page with these stacks in the bag, and returns their uids under the same names. */
async function openWith<Name extends string>(stacks: Record<Name, Stack>) {
  // Filled while the page opens, so the names have values only once that wait is over.
  const uids = {} as Record<Name, string>;
  const page = await EquipPage.open({
    build(player, world) {
      for (const [name, { count = 1, isLock = 0, plans, ...kind }] of Object.entries<Stack>(stacks)) {
        // Writes the count and the lock into the server's own piece. `Object.assign` returns that
        // piece, which is why its uid can be read in the same step.
        uids[name as Name] = Object.assign(givePiece(player, world, kind, plans), { count, isLock }).uid;
      }
    },
  });
  return { page, uids };
}

// Five equal pieces make one better piece. Of 12 hats 10 are used, giving 2 new ones and leaving
// 2. The locked and the worn stack have five copies each, so only their state keeps them out.
it('twelve plain hats make two better ones, and what is worn or locked stays', async () => {
  const { page, uids } = await openWith({
    hats: { slot: 1, quality: 1, grade: 2, count: 12 },
    locked: { slot: 2, quality: 2, count: 5, isLock: 1 },
    worn: { slot: 3, quality: 2, count: 5, plans: [2] },
  });
  expect(isShown(find('BtnHeCheng/RedPoint'))).toBe(true);
  await page.tap('BtnHeCheng');
  const counts = (list: string) =>
    cellsIn(list, EquipItemView2).map(({ node, ctrl }) => [
      ctrl.getQuality(),
      textOf(find('Item/count', node)),
    ]);
  expect(counts(MERGE_LIST)).toEqual([[1, '10']]);
  await page.tap('mergerBtn');
  expect(Core.gui.has(UIID.StoneMergeUI)).toBe(false);
  expect(counts('ScrollProp')).toEqual([[2, '2']]);
  expect(Object.values(uids).map(copiesOf)).toEqual([2, 5, 5]);
  expect(isShown(find('BtnHeCheng/RedPoint'))).toBe(false);
  await expectInSync('merging pieces');
});

it.each([
  [31, 1, false],
  [30, 2, true],
  [31, 2, false],
])(
  'before 30 of %i hats of grade %i are merged, a warning that the last better one goes shows: %s',
  async (count, grade, warns) => {
    const { page } = await openWith({ hats: { slot: 1, quality: 1, grade, count } });
    await page.tap('BtnHeCheng');
    // The merge goes on with its own products: 30 hats make 6 better ones, five of those make one
    // of the next quality, and one is left.
    expect(textOf('StoneMergeUI/bg/products')).toBe('合成后得到：精良×1、优秀×1');
    // With 31 hats one remains, so nothing better is lost, and hats of grade 1 give no warning
    // even when all 30 go.
    expect(isShown(find('StoneMergeUI/bg/upgrades'))).toBe(warns);
  },
);

it('the warning also shows for a better gem that the player has looked at', async () => {
  const page = await EquipPage.open({
    build: (player) => giveGems(player, { '6001_1_7': 50 }, ['6001_1_3']),
  });
  // Looking at a gem clears its mark in the bag. The warning must not depend on that mark, because
  // all 50 copies are about to be used.
  markSeenInBag('6001_1_7');
  await page.tap('gemstoneBtn', 'BtnHeCheng');
  expect(isShown(find('StoneMergeUI/bg/upgrades'))).toBe(true);
});

it('locking a piece that a merge needs takes the offer away', async () => {
  const { page, uids } = await openWith({ hats: { slot: 1, quality: 2, count: 5 } });
  // The stack has exactly the five copies that a merge needs, so the lock removes the only offer.
  toggleEquipLock(uids.hats);
  await page.wait(0.6);
  expect(isShown(find('BtnHeCheng/RedPoint'))).toBe(false);
});

it.each(['a double tap', 'a lost reply'])('%s merges gems once', async (mishap) => {
  // Only the first slot is merged, since it alone has fifty copies: the same plan could be paid again.
  const page = await EquipPage.open({
    build: (player) => giveGems(player, { '6001_1_7': 50, '6001_2_7': 5 }),
  });
  await page.tap('gemstoneBtn', 'BtnHeCheng');
  expect(cellsIn(MERGE_LIST, GemstoneIconView).map(({ node }) => textOf(find('count', node)))).toEqual([
    '50',
  ]);
  if (mishap === 'a lost reply') {
    expectError(/gem_synthetic|lost/);
    // The server merges, but the client isn't told. The second tap must not send the plan again
    // while the outcome is unknown.
    page.game.line.lose('gem_synthetic', 'reply');
    await page.tap('mergerBtn', 'mergerBtn');
    await page.wait(6);
    // After catching up, the window offers the five copies for slot 2, which shows that the first
    // merge is known to have happened.
    expect(cellsIn(MERGE_LIST, GemstoneIconView).map(({ ctrl }) => ctrl.model!.uid)).toEqual(['6001_2_7']);
  } else {
    // The bare tap isn't awaited, so both taps arrive before any reply.
    tap('mergerBtn');
    await page.tap('mergerBtn');
  }
  expect(page.game.line.sent('gem_synthetic')).toHaveLength(1);
  await expectInSync(mishap);
});

it('a stack of any size is merged at one tap', async () => {
  const page = await EquipPage.open({ build: (player) => giveGems(player, { '6001_1_7': 12_000 }) });
  await page.tap('gemstoneBtn', 'BtnHeCheng', 'mergerBtn');
  const gems = Object.values(page.game.record.gems);
  // Five copies become one, so 2400 gems must remain in total. A cap on the stack would leave
  // more, and merging the products again would leave fewer.
  expect(gems.reduce((sum, { count }) => sum + count, 0)).toBe(12_000 / 5);
  await expectInSync('a large merge');
});

it('a look at the merge leaves no count on a gem that is washed next', async () => {
  const page = await EquipPage.open({ build: (player) => giveGems(player, { '6001_1_7': 50 }) });
  await page.tap('gemstoneBtn', 'BtnHeCheng');
  // Closes the window without merging. The count that it showed on the cell must not appear on the
  // same gem in the washing window.
  Core.gui.remove(UIID.StoneMergeUI);
  openGemWashing(Morv.gemSystem.getGemstoneByUid('6001_1_7')!);
  await page.wait(0.5);
  expect(textOf('WashingUI2/bg/GemstoneItem/count')).toBe('');
});

it('dismantles the preselected and the tapped pieces, and never lists worn or locked ones', async () => {
  const { page, uids } = await openWith({
    plain: { slot: 1, quality: 1, count: 3 },
    green: { slot: 2, quality: 2 },
    greenRing: { slot: 6, quality: 2 },
    second: { slot: 1, quality: 1, grade: 2 },
    locked: { slot: 3, quality: 2, count: 2, isLock: 1 },
    wornHere: { slot: 4, quality: 2, plans: [1, 2, 3] },
    wornElsewhere: { slot: 5, quality: 2, count: 2, plans: [2] },
  });
  await page.tap('BtnFenjie');
  // The order on screen is fixed here by name, before any selection. The last cell is the only one
  // preselected, and it yields 1 shard.
  const [second, greenRing, green, oldStaff] = listed().map(({ ctrl }) => ctrl.model!.uid);
  expect([second, greenRing, green, listed().length]).toEqual([uids.second, uids.greenRing, uids.green, 4]);
  expect([selected(), shownYield()]).toEqual([[oldStaff], '1']);

  // Raising the quality limit selects the green pieces as well, and the tap on the second cell
  // takes the ring out again. Green and staff remain, for 3 + 1 = 4 shards.
  await page.tap('onTapQuality', find('qualityContent').children[2], listed()[1].node);
  expect([selected(), shownYield()]).toEqual([[green, oldStaff], '4']);
  // The limits are stored for each player id, as grade and quality joined by an underscore.
  expect(storage.getItem(`equipDecompose${SPlayer.Inst.id}`)).toBe('1_2');

  tap(DISMANTLE);
  tap(DISMANTLE);
  await page.wait(1);
  expect(page.game.line.sent('equipment_disassemble')).toHaveLength(1);
  // Leaving the ring out counted for that one time: after the dismantling it is selected again by
  // the limits.
  expect([shards(), selected()]).toEqual([4, [greenRing]]);
  await expectInSync('dismantling');

  // Sends the command directly to the server, past the list that hides these pieces. A result
  // other than 0 means that the server refuses them too.
  const { realm, line } = await HeadlessGame.open();
  for (const uid of [uids.locked, uids.wornHere]) {
    expect(realm.run(line.account, 'equipment_disassemble', { uidArray: [uid] }).r).not.toBe(0);
  }
});

it('a lost reply dismantles one copy, however often the player taps', async () => {
  const { page, uids } = await openWith({ green: { slot: 2, quality: 2, count: 3 } });
  await page.tap('BtnFenjie');
  await page.tap(listed()[0].node);
  expectError(/equipment_disassemble|lost/);
  page.game.line.lose('equipment_disassemble', 'reply');
  await page.tap(DISMANTLE, DISMANTLE);
  await page.wait(6);
  // One of the three copies is gone and has paid its 3 shards. Nothing stays selected, so another
  // tap has nothing to repeat.
  expect([copiesOf(uids.green), shards(), selected()]).toEqual([2, 3, []]);
});

it('dismantles 2,000 pieces at once, with only the cells in view', async () => {
  const page = await EquipPage.open({
    build(player, world) {
      const { id } = Object.values(player.equipments)[0];
      // Each copy needs a uid of its own that matches its key, otherwise the pieces would not be
      // separate entries to select.
      for (let i = 0; i < 2000; i++)
        player.equipments[`b${i}`] = { ...drawEquipment(world, id), uid: `b${i}` };
    },
  });
  await page.tap('BtnFenjie');
  // Takes the first piece out of the preselection, which leaves 1999 at 1 shard each.
  await page.tap(listed()[0].node);
  const list = find('equips').getComponent(VirtualList)!;
  list.scrollToItem(1000);
  await page.wait(0.6);
  // Cells are reused while scrolling, so each must take its selection from the piece that it now
  // shows. Fewer than 40 nodes serve the whole list.
  expect(selected()).toHaveLength(listed().length);
  expect(list.content!.children.length).toBeLessThan(40);
  list.scrollToItem(0);
  await page.wait(0.1);
  // Back at the top, the first piece is still unselected, so the choice belongs to the piece and
  // survives the reuse of its cell.
  expect(
    listed()
      .map((cell) => cell.isSelected)
      .slice(0, 2),
  ).toEqual([false, true]);
  await page.tap(DISMANTLE);
  expect(shards()).toBe(1999);
});

// A limit of 0 is off, and those that are set must all hold. Grade 3 passes a limit of 3 but not
// of 2; with 3 and 4 the grade passes, yet quality 5 is above 4.
it.each([
  [0, 0, false],
  [3, 0, true],
  [2, 0, false],
  [0, 5, true],
  [3, 4, false],
])('the limits %i and %i preselect a piece of grade 3 and quality 5: %s', (grade, quality, expected) => {
  expect(isPreselected({ grade: 3, quality: 5 } as EquipBackpack, { grade, quality })).toBe(expected);
});

it('the list of possible attributes shows both ends of a range', async () => {
  const { page, uids } = await openWith({ hat: { slot: 1, quality: 4 } });
  openAttributeHelp(Morv.hEquipSystem.getEquipByUid(uids.hat), undefined, 0);
  await page.wait(0.3);
  const lines = textsOn(find('EquipAndGemHelperView/bg/Scroll'));
  // A set collapses equal endings, so a single entry proves that each line shows the same range,
  // from 8 to 16.
  expect(new Set(lines.map((line) => line.split('+')[1]))).toEqual(new Set(['8~16']));
});
