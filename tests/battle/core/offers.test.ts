// Picks, wheels and chests: each gives its cards once, and none that another has given.
import { expect, it, vi } from 'vitest';
import { screen } from '#engine/screen';
import { Combat } from '#game/battle/Combat';
import { TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import { ShopManager } from '#game/shop/ShopManager';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';
import { CHEST, MINOTAUR } from '#tests/battle/enemies/arena';
import { type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { raid } from '#tests/raid/raidFight';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { disarm, hasBegun, holdWaves } from '#tools/battle/staging';

const ELITE = 215;
const [PICK, WHEEL, CHEST_CARDS] = [UIID.CombatCardSelect, UIID.CombatCardWheel, UIID.CombatCardBox];
/**
 * Nobody shoots and no waves come, so the offers in a test stem from what the test itself spawns,
 * kills or levels up.
 */
const STILL: FightOptions = { armed: false, waves: false };

/**
 * Lists the open screens in this fixed order, not in the order in which they opened.
 */
const openOffers = (fight: Fight) => [PICK, WHEEL, CHEST_CARDS].filter((id) => fight.screen(id));

async function reopen(fight: Fight): Promise<void> {
  // A page is hidden before it closes, which gives the game its chance to save; it is shown again
  // for the page that follows.
  screen.setShown(false);
  screen.setShown(true);
  await fight.reload();
  // A campaign battle is back after the reload, but a raid has no model until it is connected.
  if (!Combat.model) raid.onConnect();
  await fight.eventually(hasBegun);
  // The reload builds the battle anew, with weapons and waves, so both have to be stopped again.
  disarm();
  holdWaves();
}

/** Answers every screen, after closing the page a few times, and returns which they were. */
async function answerAll(fight: Fight, reloads: number): Promise<UIID[]> {
  const answered: UIID[] = [];
  // Counts the seconds without an offer. Five end the loop at the start; after an answer it takes
  // four, since the increment still follows the reset to 0.
  for (let passed = 0; passed < 5; passed++) {
    fight.run(1);
    const open = openOffers(fight);
    if (!open.length) continue;
    // Two offers on screen together would break the rule that cards wait for one another.
    expect(open).toHaveLength(1);
    for (let i = 0; i < reloads; i++) await reopen(fight);
    fight.until(() => openOffers(fight).length);
    expect(openOffers(fight)).toEqual(open);
    // Remembers the screen itself and not just its id: when one wheel is answered, another may
    // open at once under the same id, and that one has to be answered separately.
    const answeredScreen = fight.screen(open[0]);
    fight.autoPlayer = new AutoPlayer({ cards: true });
    fight.until(() => fight.screen(open[0]) !== answeredScreen);
    // Taken away again, so that the next offer stays open for the reloads.
    fight.autoPlayer = undefined;
    answered.push(...open);
    passed = 0;
  }
  return answered;
}

it.each<[string, number, FightOptions]>([
  ['a boss', MINOTAUR, {}],
  ['an elite', ELITE, {}],
  ['a boss of a raid', MINOTAUR, { mode: 'raid', items: { [Item.raidTickets]: 1 } }],
])('a pick beside %s comes back once, however often the page closes', async (_, id, options) => {
  const fight = await startFight({ ...STILL, ...options });
  fight.spawn({ id });
  // The banner has to be gone before the level-up, so that the pick opens beside a boss that has
  // already been announced.
  fight.until(() => !fight.screen(UIID.BossAppears));
  // Spied on the prototype, because three reloads replace the system. The effects of a card must
  // take place once in all, not again with each reload.
  const effects = vi.spyOn(TriggerSystem.prototype, 'getSkillCard').mockClear();
  Combat.model.combatLevelUp();
  expect(await answerAll(fight, 3)).toEqual([PICK]);
  expect(effects).toHaveBeenCalledTimes(1);
});

it.each([
  ['a pick', 0, PICK],
  ['a pick', 2, PICK],
  ['the chest', 2, CHEST_CARDS],
])('while %s is open, other cards wait (reloads: %i)', async (_, reloads, first) => {
  const fight = await startFight({ ...STILL, skills: [105] });
  // Two elites and a chest fall together, which makes two wheels and one offer of chest cards; the
  // level-up adds the pick.
  const fallen = [ELITE, CHEST, ELITE].map((id) => fight.spawn({ id, isBox: id === CHEST }));
  fight.until(() => !fight.screen(UIID.BossAppears));
  for (const { model } of fallen) model.clearHP();
  // In this row the chest must be open before the level-up. In the others the pick is requested in
  // the same frame as the deaths and comes first.
  if (first === CHEST_CARDS) fight.until(() => openOffers(fight).length);
  Combat.model.combatLevelUp();
  const answered = await answerAll(fight, reloads);
  expect(answered[0]).toBe(first);
  // sort compares the ids as text and reorders the list in place, which is why the first answer is
  // checked beforehand. The expected list is written in that sorted order.
  expect(answered.sort()).toEqual([PICK, CHEST_CARDS, WHEEL, WHEEL]);
});

it('the banner of a boss that comes with a pick waits until the card is chosen', async () => {
  const fight = await startFight(STILL);
  Combat.model.combatLevelUp();
  // Sent through the enemy system like a monster of a wave, in the same frame as the level-up, so
  // that pick and banner compete for the screen.
  Combat.enemySystem.addEnemyType02(1e6, 10, ExcelMMonster.Inst.getDataByListIdAndMap(MINOTAUR, 1)!, []);
  fight.run(1);
  expect([openOffers(fight), !!fight.screen(UIID.BossAppears)]).toEqual([[PICK], false]);
  press(fight, 'CardItem02');
  fight.until(() => fight.screen(UIID.BossAppears));
  expect(openOffers(fight)).toEqual([]);
});

it('a boss that came and died behind open cards has no banner, but one that still stands has', async () => {
  const fight = await startFight({ ...STILL, mode: 'raid', items: { [Item.raidTickets]: 1 } });
  Combat.model.combatLevelUp();
  fight.until(() => openOffers(fight).length);
  // Takes the card and returns the banner that follows it, if there is one. The short run at the
  // end gives a waiting banner the time to open.
  const pick = () => {
    fight.run(0.7);
    press(fight, 'CardItem02');
    fight.until(() => !openOffers(fight).length);
    fight.run(0.2);
    return fight.screen(UIID.BossAppears);
  };
  const fallen = fight.spawn({ id: MINOTAUR });
  fallen.model.clearHP();
  expect(pick()).toBeUndefined();

  Combat.model.combatLevelUp();
  fight.until(() => openOffers(fight).length);
  // The two bosses have different ids, so the name on the banner tells them apart. The one that
  // falls comes last, so a banner that simply showed the latest arrival would bear the wrong name.
  const standing = fight.spawn({ id: MINOTAUR + 1 });
  fight.spawn({ id: MINOTAUR }).model.clearHP();
  expect(textOf(find('Name', pick()))).toBe(ExcelMMonster.Inst.getDataById(standing.model.idInLevel)!.name);
});

it("the wheel of a boss comes at once, and puts off the next one's entrance", async () => {
  const fight = await startFight({ ...STILL, skills: [105] });
  const fallen = fight.spawn({ id: ELITE });
  fight.until(() => !fight.screen(UIID.BossAppears));
  fight.spawn({ id: MINOTAUR });
  fight.until(() => fight.screen(UIID.BossAppears));
  // The elite dies while the banner of the minotaur is up. Its wheel must push that banner aside,
  // and the banner has to come back within a second of the choice.
  fallen.model.clearHP();
  fight.run(1);
  expect([openOffers(fight), !!fight.screen(UIID.BossAppears)]).toEqual([[WHEEL], false]);
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => !openOffers(fight).length);
  fight.until(() => fight.screen(UIID.BossAppears), 1);
});

it('a key that was taken unheard still opens the chest after a reload', async () => {
  vi.spyOn(ShopManager.prototype, 'checkAD').mockReturnValue(false);
  const fight = await startFight({ ...STILL, skills: [105], items: { [Item.chestKeys]: 1 } });
  fight.spawn({ id: CHEST, isBox: true }).model.clearHP();
  const isOpen = () => fight.screen(CHEST_CARDS);
  fight.until(isOpen);
  fight.run(1);
  expectError('network error');
  // The server takes the key, but its reply gets lost, and so does the request that would fetch
  // the character afterwards. The game therefore cannot learn that the key is spent.
  fight.line.lose('global_useItem', 'reply');
  fight.line.lose('global_get_character', 'request');
  press(fight, 'BtnItem');
  await reopen(fight);
  fight.until(isOpen);
  fight.run(1);
  // The chest still offers itself for one key, although the first press has already used it up.
  expect(textOf('BtnItem/Count')).toBe('1/1');
  press(fight, 'BtnItem');
  await fight.eventually(() => !isOpen());
  // The second press must open the chest and add its cards without asking for another key, since
  // the player had just one.
  expect([
    ItemManager.Instance.GetItemCount(Item.chestKeys),
    Combat.cardSystem._activatedCard.length > 2,
  ]).toEqual([0, true]);
});
