/*
 * Ends fights by event and follows the result to the server, the stored battle, the reports and
 * the screen the player sees. The simulated line can lose a request, which the server then does
 * not get, or a reply, after the server has already recorded the result; the client has to reach
 * the same outcome in both cases. The server's side is read from fight.record and the client's
 * from its managers, and the two must agree. Losses and expected errors are set up before the
 * event that triggers the settlement.
 */
import { expect, it, vi } from 'vitest';
import { storage } from '#engine/system';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { hasStoredBattle, hitWall, leave, showsVictory } from '#tests/battle/core/helpers';
import { type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isOpen, isShown, tap, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';

/**
 * Parses the details of the CombatOver reports in the order they were sent, so tests can check the
 * phases a settlement went through.
 */
const reports = (fight: Fight) =>
  fight.line
    .sent('ddreport')
    .filter(({ eventName }) => eventName === 'CombatOver')
    .map(({ otherParams }) => JSON.parse(String(otherParams)));

it('only the first result of a battle is settled, and nothing revives the fight', async () => {
  const fight = await startFight();
  fight.run(3);
  // Only the first GameSuccess may count. The events after it, and the attempts to resume in
  // between, must neither start a second settlement nor wake the fight.
  for (const event of ['GameSuccess', 'GameFailed', 'Retreat', 'GameSuccess'] as const) {
    Core.message.dispatchEvent(event);
    Core.message.dispatchEvent('GameResume');
    fight.frames(2);
    Combat.combatSystem.playResume();
  }
  expect(showsVictory(fight)).toBe(true);
  fight.run(5);
  expect([Combat.combatSystem.state, fight.enemies.length]).toEqual([CombatState.Normal, 0]);
  expect(fight.line.sent('pve_game_over')).toHaveLength(1);
  expect(hasStoredBattle()).toBe(false);
  // One run through the phases, without a gameFailed_start, shows that the later events did not
  // get as far as a settlement.
  expect(reports(fight).map(({ phase }) => phase)).toEqual([
    'gameSuccess_start',
    'request_send',
    'gameSuccess_ok',
    'success_ok',
  ]);
});

it('a retreat is settled as a defeat, though its report shows the health of the wall', async () => {
  const fight = await startFight();
  // A quarter of the health is lost, so the report says 75, while the request to the server
  // carries a rate of 0 as for a fallen wall.
  hitWall(Combat.model.defensiveWallMaxHP / 4);
  Core.message.dispatchEvent('Retreat');
  expect(showsVictory(fight)).toBe(false);
  expect(fight.line.sent('pve_game_over')).toMatchObject([{ hpRate: '0', pipeCount: '1', levelId: 3 }]);
  expect(reports(fight)[0]).toMatchObject({ phase: 'gameFailed_start', isRetreat: true, hpRate: 75 });
  leave(fight);
  // The highest level stays at 2, so leaving after a retreat from level 3 has not counted it as
  // passed.
  expect(SPlayer.Inst.hGlobal.max_level).toBe(2);
});

it('monsters that nobody stops bring the wall down', async () => {
  const fight = await startFight({ armed: false });
  // The wall has to fall to the monsters alone; the 600 bounds the wait.
  fight.until(() => fight.isOver, 600);
  expect(showsVictory(fight)).toBe(false);
  expect(fight.record.character.pve[3]).toMatchObject({ hpRate: 0, passCount: 0 });
});

it.each([
  ['GameSuccess', ['request']],
  ['GameSuccess', ['reply']],
  ['GameFailed', ['reply']],
] as const)('%s is settled once when the first %s is lost', async (event, losses) => {
  // With a lost request the server knows nothing and the repeat does the work. With a lost reply
  // the server has already settled, so the repeat must not count the pass or pay the coins again.
  const fight = await startFight();
  expectError('network error');
  fight.line.lose('pve_game_over', ...losses);
  Core.message.dispatchEvent(event);
  const isWon = event === 'GameSuccess';
  expect(showsVictory(fight)).toBe(isWon);
  const { pve, items } = fight.record.character;
  // A second settlement of the same victory would make this 2.
  expect(pve[3].passCount).toBe(isWon ? 1 : 0);
  expect(ItemManager.Instance.GetItemCount(Item.coins)).toBe(items[Item.coins].count);
  leave(fight);
  expect(hasStoredBattle()).toBe(false);
  fight.run(2);
  expect(!!fight.screen(UIID.NewUnlockUI)).toBe(isWon);
});

it('a victory shows the same rewards when the reply that brings them is lost', async () => {
  const shown: string[][] = [];
  // The three rounds lose nothing, then the reply to the result, then the gem_list reply as well.
  // The first round sets the standard for the other two.
  for (const lost of [[], ['pve_game_over'], ['pve_game_over', 'gem_list']]) {
    const fight = await startFight({ level: 12 });
    if (lost.length) expectError('network error');
    for (const cmd of lost) fight.line.lose(cmd, 'reply');
    UIMgrCmpt.Instance.maxPass = false;
    // Marks the battle as fought through to its last wave, since the event is sent without playing
    // the waves.
    Combat.model.combatData.pipeCount = Combat.enemySystem.totalWave;
    Core.message.dispatchEvent('GameSuccess');
    showsVictory(fight);
    fight.run(2);
    const screen = fight.screen(UIID.CombatEndDialog)!;
    const labels = screen.find('PropsLayout')!.getComponentsInChildren(Label);
    const income = isShown(screen.find('hourRewards')) ? 'more patrol income' : '';
    // Sorting leaves the order of the rewards out of the comparison; only the texts and the patrol
    // income matter.
    shown.push([income, ...labels.map(({ string }) => string).sort()]);
  }
  // Without this, three screens that all lacked the income line would pass as equal.
  expect(shown[0]).toContain('more patrol income');
  expect(shown).toEqual([shown[0], shown[0], shown[0]]);
});

it.each([
  ['arrives', [], false],
  ['is lost', ['reply'], false],
  ['comes after the page has closed', [], true],
] as const)('the gift that a victory unlocks pops up if the answer %s', async (_, losses, isClosed) => {
  const fight = await startFight({ level: 15 });
  if (losses.length) expectError('network error');
  fight.line.lose('pve_game_over', ...losses);
  Core.message.dispatchEvent('GameSuccess');
  if (isClosed) {
    // Reloading only once the server has recorded the win puts the page's end after the
    // settlement, so the gift must be found from what is known after the reload.
    fight.until(() => fight.record.character.pve[15]);
    await fight.reload();
  } else leave(fight);
  // Clearing drops calls noted earlier, so only an opening caused by the button press counts.
  const opened = vi.spyOn(UIMgrCmpt.Instance, 'openUnasked').mockClear();
  press(fight, 'ToggleFight');
  expect(opened).toHaveBeenCalledWith(UIe.Prefab.giftInShop);
});

it('a defeat on a level that was passed before never shows as a victory', async () => {
  const fight = await startFight({ player: 'advanced' });
  expectError('network error');
  // Losing the reply makes the client find out the result by other means. An earlier pass on the
  // server's record must not be mistaken for a win in this battle.
  fight.line.lose('pve_game_over', 'reply');
  Core.message.dispatchEvent('GameFailed');
  expect(showsVictory(fight)).toBe(false);
});

it('a victory that the server does not hear of is kept until the player retries', async () => {
  const fight = await startFight();
  expectError('network error');
  fight.line.lose('pve_game_over', 'request', 'request', 'request');
  Core.message.dispatchEvent('GameSuccess');
  // The first request and one automatic repeat are lost, making two. The first Retry sends the
  // third, also lost, and the second Retry gets through.
  for (const attempts of [2, 3]) {
    fight.run(10);
    expect(fight.line.sent('pve_game_over')).toHaveLength(attempts);
    tap('Retry');
  }
  expect(showsVictory(fight)).toBe(true);
  expect(fight.record.character.pve[3].passCount).toBe(1);
});

it('a result that the server refuses ends in the city, which says so and gives the stamina back', async () => {
  const fight = await startFight({ strictServer: true });
  const stamina = () => fight.record.character.items[Item.stamina].count;
  // Read after the start, when the level's stamina has been paid, so a refund shows as this amount
  // plus psCost.
  const left = stamina();
  Core.message.dispatchEvent('GameSuccess');
  fight.until(() => fight.isInCity);
  fight.run(2);
  expect([hasStoredBattle(), fight.record.character.pve[3]]).toEqual([false, undefined]);
  expect(stamina()).toBe(left + ExcelMLevel.Inst.getDataById(3)!.psCost);
  // The client's own count has to follow the refund, not just the server's record.
  expect(ItemManager.Instance.GetItemCount(Item.stamina)).toBe(stamina());
  expect(textsOn(find('Tips4'))).toContain(lang.format('battleVoided'));
});

it('a battle that another page has given up ends in the city, with no word of a lost result', async () => {
  const fight = await startFight();
  // Sent directly, past the running fight, to stand for the other page. The fight learns nothing
  // of it until its own result is answered, and the second that follows lets the request arrive
  // first.
  NetworkClient.DoGamePostAsync('pve_game_void', { levelId: 3 }, () => {});
  fight.run(1);
  Core.message.dispatchEvent('GameSuccess');
  await fight.eventually(() => fight.isInCity);
  fight.run(2);
  expect(reports(fight).at(-1)).toMatchObject({ phase: 'recover_duplicate', canRecover: false });
  expect([hasStoredBattle(), isOpen('Tips4')]).toEqual([false, false]);
});

it('an end screen that fails to open does not trap the player', async () => {
  const fight = await startFight();
  // The failure comes after the server has accepted the result, so the settlement still reports
  // success_ok, with the error attached, and the player is taken to the city.
  vi.spyOn(Combat.uiRootCtrl, 'showGameSuccessUI').mockImplementation(() => {
    throw new Error('broken');
  });
  Core.message.dispatchEvent('GameSuccess');
  fight.until(() => fight.isInCity);
  expect(reports(fight).at(-1)).toMatchObject({ phase: 'success_ok', error: 'Error: broken' });
});

it.each([
  [4, [null, '2']],
  [5, ['1', '2']],
])('winning level %i leaves the first-open badges at %j', async (level, expected) => {
  const fight = await startFight({ level });
  const keys = ['firstOpenGemRed_', 'firstOpenLineupRed_'].map((key) => key + SPlayer.Inst.id);
  // A value already stored must survive the victory. Level 5 adds '1' under the gem key, level 4
  // leaves that key unset, and the '2' stays in both rows.
  storage.setItem(keys[1], '2');
  Core.message.dispatchEvent('GameSuccess');
  showsVictory(fight);
  expect(keys.map((key) => storage.getItem(key))).toEqual(expected);
});
