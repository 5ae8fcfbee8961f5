/*
 * Plays the equipment forge and the gem washing window through a headless client whose server
 * state can be read directly. A test opens a page with a prepared player, taps nodes by name or
 * path, and compares what the sheets show with the server's record in `page.game.record` and the
 * commands counted on `page.game.line`. `build` prepares the player while the page is being
 * opened, so anything it hands out is ready only after that wait. Chance is steered by replacing
 * `chance` in the server's world, and a network failure by telling the line to lose a reply; both
 * must happen before the tap that they should affect.
 */
import { expect, it } from 'vitest';
import { stage } from '#engine/Stage';
import { EquipUpgradeCmpt } from '#game/equip/upgrade/EquipUpgradeCmpt';
import { openGemWashing } from '#game/equip/upgrade/openWashing';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { addGem, gemRows, heldGem, inlay } from '#server/player/gems';
import { countOf, setCount } from '#server/player/items';
import { find, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage, givePiece, type Setup } from '#tests/equip/equipPage';
import { expectError } from '#tests/log';

/**
 * Covers every upgrade and wash below, so a refusal has to come from the rule under test. The
 * tests that need a shortage override a single entry.
 */
const RICH = { 10002: 9_000_000, 40001: 9000, EqptShard: 5000 };
const tab = (n: number) => `equipUpgrade/bg/tabs/tab${n}`;
/**
 * Looks the component up again on each call, so it works only while the forge is open.
 */
const forge = () => find('equipUpgrade').getComponent(EquipUpgradeCmpt)!;
/**
 * Reads the level from the server's record, so a number that is merely shown can't satisfy a test.
 */
const hatLevel = ({ game }: EquipPage) => game.record.character.equipment.typeList[1].level;

async function openForge(setup: Setup): Promise<EquipPage> {
  const page = await EquipPage.open(setup);
  await page.tap('UIPlayer/BtnUpgrade');
  return page;
}

// The hat starts at +9 so that one step reaches +10, where the next bonus unlocks and the hint
// moves on to +20.
it('a level step gives the attack that it promised, and a double tap pays once', async () => {
  const page = await openForge({
    items: RICH,
    build(player) {
      player.character.equipment.typeList[1].level = 9;
    },
  });
  const sheet = forge().levelSheet;
  // Kept as a string, because the same sheet redraws its labels once the level has risen.
  const promised = sheet.nextAttack.string;
  expect([sheet.level.string, sheet.nextLevel.string, sheet.nextBreakLevel.string]).toEqual([
    '+9',
    '+10',
    '强化至+10解锁',
  ]);
  const bonus = sheet.nextBonus.plainText;
  expect(bonus).toMatch(/\+4$/);

  // The bare `tap` isn't awaited, so the second tap follows 0.15 seconds after the first. If both
  // were paid, the hat would be at +11 and not +10.
  tap('onTapUpgrade');
  await page.wait(0.15);
  await page.tap('onTapUpgrade');
  expect(hatLevel(page)).toBe(10);
  expect([sheet.attack.string, sheet.bonus.plainText, sheet.nextBreakLevel.string]).toEqual([
    promised,
    bonus,
    '强化至+20解锁',
  ]);
});

it('raising as far as possible costs what it shows', async () => {
  // Adds up the item cost of the table rows 1 to 3. Holding exactly this much makes the climb stop
  // at +3 with nothing left over.
  const material = () =>
    [1, 2, 3].reduce(
      (sum, level) => sum + ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(level)!.itemCost,
      0,
    );
  const page = await openForge({ items: RICH, build: (player) => setCount(player, '40001', material()) });
  // The toggle switches from one step to as many as the material allows, so the next level reads
  // +3 for a hat at +0.
  await page.tap('equipUpgrade/bg/sheets/levelSheet/upgradeNode/toggle');
  const sheet = forge().levelSheet;
  expect([sheet.nextLevel.string, sheet.materialCost.plainText]).toEqual([
    '+3',
    `${material()}/${material()}`,
  ]);
  await page.tap('onTapUpgrade');
  expect([hatLevel(page), countOf(page.game.record, '40001')]).toEqual([3, 0]);

  // Without material the tap sends nothing, so the count of commands stays at one. While the
  // toggle is on, no window with item sources opens either; once it is off, the same tap opens it.
  await page.tap('onTapUpgrade');
  expect(page.game.line.sent('equipment_all_upgrade')).toHaveLength(1);
  expect(stage.root.find('CommonItemFrom')).toBeFalsy();
  await page.tap('equipUpgrade/bg/sheets/levelSheet/upgradeNode/toggle', 'onTapUpgrade');
  expect(isShown(stage.root.find('CommonItemFrom'))).toBe(true);
});

it('a climb ends at the limit of the piece, until its quality rises', async () => {
  const page = await openForge({ items: RICH });
  await page.tap('equipUpgrade/bg/sheets/levelSheet/upgradeNode/toggle');
  // Here the material would pay for more, and the quality of the piece sets the end at +20.
  expect(forge().levelSheet.nextLevel.string).toBe('+20');
  await page.tap('onTapUpgrade');
  expect(hatLevel(page)).toBe(20);
  expect([isShown(forge().levelSheet.maxNode), isShown(find('onTapUpgrade'))]).toEqual([true, false]);

  await page.tap(tab(3));
  // The attack promised by the quality sheet must be the one that the level sheet shows
  // afterwards. The level button, hidden at the limit, has to come back as well.
  const promised = forge().qualitySheet.nextAttack.string;
  await page.tap('qualityButton', tab(1));
  expect([forge().levelSheet.attack.string, isShown(find('onTapUpgrade'))]).toEqual([promised, true]);
});

it("after a lost reply the panel catches up, and an impatient second tap doesn't pay again", async () => {
  const page = await openForge({ items: RICH });
  await page.tap(tab(3));
  const next = forge().qualitySheet.nextQuality.string;
  // Losing the reply lets the server carry out the command while the client hears nothing. The
  // quality has therefore already risen when the error appears, and a repeated command would raise
  // and charge it again.
  page.game.line.lose('equipment_updateQuality', 'reply');
  expectError('network error');
  await page.tap('qualityButton', 'qualityButton');
  // Leaves time for the request to fail and for the panel to fetch the new state.
  await page.wait(6);
  expect(forge().qualitySheet.quality.string).toBe(next);
  expect(page.game.line.sent('equipment_updateQuality')).toHaveLength(1);
});

/** The forge's washing tab, with a piece that has all its lines. */
async function openWashSheet(shards = RICH.EqptShard) {
  const page = await openForge({
    items: { ...RICH, EqptShard: shards },
    build(player, world) {
      // Picks the first of a hundred outcomes and the last of any other number: `chance(100)`
      // gives 0 and `chance(4)` gives 3. That is what gives the piece all four of its lines.
      const chance = (count: number) => (count === 100 ? 0 : count - 1);
      // The changed dice sit in a copy of the world, so they shape this piece only and later
      // washes use the game's own.
      givePiece(player, { ...world, chance }, { slot: 1, quality: 6 }, [1]);
    },
  });
  await page.tap(tab(2));
  const sheet = forge().washSheet;
  const lines = (rows: typeof sheet.rows) => rows.flatMap((row) => textsOn(row));
  // Both readers are functions because the rows change with each tap. A test has to call them at
  // the moment that it wants to compare.
  return { page, sheet, present: () => lines(sheet.rows), preview: () => lines(sheet.previewRows) };
}

it('a roll keeps the special attribute only if it was paid with the lock closed', async () => {
  const { page, sheet, present, preview } = await openWashSheet();
  const { game } = page;
  // Each later roll takes the first outcome, so two rolls differ only by what the lock protects.
  Object.assign(game.world, { chance: () => 0 });
  const before = present();
  await page.tap('washButton');
  const cheap = preview();
  expect(cheap[3]).not.toBe(before[3]);
  await page.tap('onTapLock', 'onTapSure');
  // Closing the lock after a cheap roll can't save the special attribute: the confirmation is
  // refused on the client, nothing is sent, and both columns stay as they were.
  expect([present(), preview(), game.line.sent('equipment_confirmCleaning')]).toEqual([before, cheap, []]);
  expect(page.toasts).toContain(lang.format('forgeLockedOver'));
  const { uid } = forge().equipModel!;
  HttpFunction.reqEquipReturnWashing(uid);
  await page.wait(1);
  // The server has recorded the closed lock, and still holds the roll for this piece.
  expect(game.record.equipments[uid].specialAttribute).toMatchObject({ isLock: 1 });
  expect(game.record.washedPiece).toMatchObject({ uid });

  await page.tap('washButton');
  // The first three lines repeat the cheap roll, since the dice are fixed, and the fourth is the
  // original one. The open wash cost 15 and the locked one 30, so 5000 shards become 4955.
  const dear = [...cheap.slice(0, 3), before[3]];
  expect([preview(), countOf(game.record, Item.shards)]).toEqual([dear, RICH.EqptShard - 15 - 30]);
  // The opposite change is allowed: a roll paid with the lock closed can be kept after opening it.
  await page.tap('onTapLock', 'onTapSure');
  expect([present(), sheet.lockedMark.active]).toEqual([dear, false]);

  // Two taps close the lock and open it again, so at confirmation it stands as it did when the
  // roll was paid.
  await page.tap('washButton', 'onTapLock', 'onTapLock', 'onTapSure');
  expect(present()).toEqual(cheap);
});

it('a roll whose answer was lost is shown by the next tap, which costs nothing', async () => {
  // 30 shards pay for exactly two washes at 15 each, so the third tap can succeed only if it is
  // free.
  const { page, present, preview } = await openWashSheet(30);
  await page.tap('washButton');
  Object.assign(page.game.world, { chance: (count: number) => Math.floor(count / 2) });
  page.game.line.lose('equipment_beforehandCleaning', 'reply');
  expectError('network error');
  await page.tap('washButton');
  await page.wait(6);
  expect([countOf(page.game.record, Item.shards), preview()]).toEqual([0, []]);
  await page.tap('washButton');
  const rolled = preview();
  expect(rolled).not.toEqual([]);
  // Going to another slot and back clears the shown roll. The next tap then asks for a new wash,
  // and with no shards left it opens the item sources instead.
  await page.tap('slot2', 'slot1', 'washButton');
  expect([preview(), isShown(stage.root.find('CommonItemFrom'))]).toEqual([[], true]);
  // Two commands for the whole test: the free tap showed the answer that the server already had.
  expect([present(), page.game.line.sent('equipment_beforehandCleaning')]).toEqual([
    expect.not.arrayContaining(rolled),
    [expect.anything(), expect.anything()],
  ]);
});

it('a wash changes nothing until it is kept; a locked special attribute stays and doubles the cost', async () => {
  const page = await openForge({
    items: RICH,
    build(player, world) {
      givePiece(
        player,
        { ...world, chance: (count) => (count === 100 ? 0 : count - 1) },
        { slot: 1, quality: 6 },
        [1],
      );
    },
  });
  const sheet = forge().washSheet;
  const lines = (rows: typeof sheet.rows) => rows.flatMap((row) => textsOn(row));
  await page.tap(tab(2));
  const before = lines(sheet.rows);
  // The cost label reads as held and needed with a slash between them, so the part after the slash
  // is the price.
  expect([before.length, sheet.cost.plainText.split('/')[1], isShown(find('onTapSure'))]).toEqual([
    4,
    '15',
    false,
  ]);

  await page.tap('onTapLock');
  expect(sheet.cost.plainText.split('/')[1]).toBe('30');
  await page.tap('washButton');
  expect(countOf(page.game.record, Item.shards)).toBe(RICH.EqptShard - 30);
  const rolled = lines(sheet.previewRows);
  expect([lines(sheet.rows), rolled[3]]).toEqual([before, before[3]]);
  expect([sheet.rows, sheet.previewRows].map(([row]) => find('add', row).active)).toEqual([true, false]);

  // Tapping the slot that is already open must not discard the roll. Leaving it for slot 2, which
  // has nothing to wash, and coming back does clear the preview.
  await page.tap('slot1');
  expect(lines(sheet.previewRows)).toEqual(rolled);
  await page.tap('slot2');
  expect(isShown(sheet.cannotWashTip)).toBe(true);
  await page.tap('slot1');
  expect(lines(sheet.previewRows)).toEqual([]);

  // The lines that are kept equal the roll seen before the slots were changed.
  await page.tap('washButton', 'onTapSure');
  expect([lines(sheet.rows), lines(sheet.previewRows)]).toEqual([rolled, []]);
});

it("a bag piece's card opens the forge for that piece alone, up to the highest quality", async () => {
  let uid = '';
  const page = await EquipPage.open({
    items: RICH,
    build(player, world) {
      // The parentheses are needed, since a statement that starts with a brace would be read as a
      // block. The uid is known only once the server has made the piece.
      ({ uid } = givePiece(player, world, { slot: 5, quality: 6 }));
    },
  });
  await page.tap(page.cellOf(uid), 'washingBtn');
  // For a bag piece the tabs and the slots are hidden, which leaves only the quality sheet. One
  // step from 6 to 7 reaches the top, so the button goes too.
  expect([tab(1), 'slot1', 'qualityButton'].map((name) => isShown(find(name)))).toEqual([false, false, true]);
  await page.tap('qualityButton');
  expect(Morv.hEquipSystem.getEquipByUid(uid)!.quality).toBe(7);
  expect([isShown(forge().qualitySheet.topTip), isShown(find('qualityButton'))]).toEqual([true, false]);
});

/**
 * Opens the washing window on a gem of quality 5 in slot 1. One wash costs 5 stones, so `stones`
 * decides how many are possible; `plan` puts the gem into the first socket of that plan.
 */
async function openWashing(stones: number, change: { isLock?: 1; plan?: number } = {}): Promise<EquipPage> {
  const page = await EquipPage.open({
    items: { 60001: stones },
    build(player, { tables }) {
      const gem = heldGem(player, addGem(player, `${gemRows(tables, 1, 5)[0]._id}_1_5`, 1).uid);
      gem.isLock = change.isLock ?? 0;
      if (change.plan) inlay(player, gem, change.plan, 1);
    },
  });
  openGemWashing(Morv.gemSystem.gemstoneList[0]);
  await page.wait(0.5);
  return page;
}

// Each case breaks one condition: the first two hold just enough stones, and the third is one
// short with a gem that is otherwise free.
it.each([
  ['locked', 5, { isLock: 1 }, 'gemLocked'],
  ['in another plan', 5, { plan: 2 }, 'inOtherPlan'],
  ['one stone short', 4, {}, 'notEnoughMaterials'],
] as const)('a gem that is %s is not washed', async (_, stones, change, reason) => {
  const page = await openWashing(stones, change);
  expect(textOf('washingBtn/Resource01/Number')).toBe(`${stones}/5`);
  await page.tap('WashingUI2/bg/btnNode/washingBtn');
  expect(page.toasts).toContain(textByIndex(Caption[reason]));
  expect(page.game.line.sent('gem_cleaning')).toEqual([]);
});

it("a gem's roll whose answer was lost is shown by the next tap, which costs nothing", async () => {
  const page = await openWashing(10);
  await page.tap('WashingUI2/bg/btnNode/washingBtn');
  // The reel has to come to rest before the window accepts the next wash.
  await page.wait(4);
  Object.assign(page.game.world, { chance: (count: number) => count - 1 });
  page.game.line.lose('gem_cleaning', 'reply');
  expectError('network error');
  await page.tap('WashingUI2/bg/btnNode/washingBtn');
  await page.wait(6);
  // The second wash is already paid, as the stones show 0/5, but there is no result to keep yet. A
  // third tap can only reveal it, as a new wash would raise the toast about materials.
  expect([textOf('washingBtn/Resource01/Number'), isShown(find('resetBtn'))]).toEqual(['0/5', false]);
  await page.tap('WashingUI2/bg/btnNode/washingBtn');
  await page.wait(4);
  await page.tap('resetBtn');
  expect(page.toasts).not.toContain(textByIndex(Caption.notEnoughMaterials));
  // Entries with a count of 0 are left out, so the list shows what the player really owns: one
  // gem, the same as on the server.
  const held = Morv.gemSystem.gemstoneList.filter(({ count }) => count > 0);
  expect(held.map(({ uid, desc }) => [uid, desc])).toEqual([
    [Object.keys(page.game.record.gems)[0], textOf('oldAttr/bg2')],
  ]);
  expect(page.game.line.sent('gem_cleaning')).toHaveLength(2);
});

it('the reel stops on the rolled gem, which takes the socket when it is kept', async () => {
  const page = await openWashing(10, { plan: 1 });
  // Follows plan 1, slot 1, socket 1 to the gem's description, so it tells which gem is worn and
  // not merely which one is displayed.
  const socketed = () =>
    Morv.gemSystem.getGemstoneByUid(Morv.gemSystem.getPlanGemstoneData(1, 1)!.get(1)!.uid!)!.desc;
  const before = socketed();
  await page.tap('WashingUI2/bg/btnNode/washingBtn');
  expect(find('curAttr/List').y).toBeGreaterThan(0);
  await page.wait(4);
  const rolled = textOf('curAttr/List');
  // At rest the reel keeps a single entry, and the socket still holds the old gem, because a roll
  // takes effect only when it is kept.
  expect([find('curAttr/List').children.length, socketed()]).toEqual([1, before]);
  expect(rolled).not.toBe(before);

  await page.tap('resetBtn');
  expect([socketed(), textOf('oldAttr/bg2')]).toEqual([rolled, rolled]);
  expect([isShown(find('WashingUI2/bg/GemstoneItem')), isShown(find('resetBtn'))]).toEqual([true, false]);
});
