/*
 * Plays Morv fights and checks what the battle, the client's `MorvMgr` and the server's record
 * keep of the beaten bosses. A fight needs its deck before `begin`; `fightTo` does both and
 * returns with the wanted boss alive on the field. The tests then end the battle by message,
 * reload or let the season change, some of them with lost or delayed posts. The battle's
 * `maxLevel` is the boss being fought, so the number of beaten bosses is one less.
 */
import { expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { WEEK } from '#main/core/time/seconds';
import { limitRankingTypeConfig } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import type { Fight } from '#tests/battle/fight';
import { isOpen, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { slayUntil, slowDown } from '#tests/modes/modes';
import { playMorv } from '#tools/bench/balance/playMorv';
import { enterAs, press, serverRecord } from './morv';

const WRITE = 'task_limitRankWrite';

/** Builds a deck of its own, so that the fights stay the same when the game gets new skills. */
function takeDeck(): void {
  for (const card of ['217_1', '217_2', '110_0']) SkillSelectMgr.Instance.onAddSkill(card);
}

async function fightTo(level: number): Promise<Fight> {
  const fight = await enterAs({ strictServer: true });
  takeDeck();
  await fight.begin();
  // The level alone is not enough: the boss must also be on the field, so `level - 1` bosses are
  // beaten when this returns.
  fight.until(() => Combat.model.getBossRecord()?.maxLevel === level && fight.enemies.length > 0);
  return fight;
}

const endScreen = (fight: Fight) => fight.eventually(() => fight.screen(UIID.CombatEndDialog));

it('arms the hero with the deck alone, against a boss that grows by its factor', async () => {
  const fight = await enterAs();
  takeDeck();
  await fight.begin();
  expect(Combat.skillSystem.getAllSkills().map(({ id }) => id)).toEqual([105, 110]);
  expect(Combat.cardSystem.getActivatedCards().map(({ id }) => id)).toEqual([217, 217]);

  const healths = new Set<number>();
  // `add` returns the set, which is truthy, so `every` visits each enemy and serves to collect
  // healths. The set drops repeats and keeps the order of arrival, so its three values belong to
  // successive bosses.
  fight.until(() => fight.enemies.every(({ model }) => healths.add(model.maxHP)) && healths.size === 3);
  const [first, second, third] = healths;
  expect([second / first, third / second]).toEqual([expect.closeTo(1.09, 2), expect.closeTo(1.09, 2)]);
  fight.until(() => !fight.screen(UIID.BossAppears), 4);
  fight.until(() => fight.enemies.every(({ model }) => healths.add(model.maxHP)) && healths.size > 6);
  expect(!!fight.screen(UIID.BossAppears), 'only the first boss has a banner').toBe(false);
});

it.each([
  ['goes through', []],
  ['is lost', ['request']],
  ['is settled, but its reply is lost', ['reply']],
] as const)('a defeat on level 12 counts 11 bosses if the result %s', async (_, losses) => {
  const fight = await fightTo(12);
  if (losses.length > 0) expectError(/network error/);
  // The losses are set before the message that sends the result. In the first case the list is
  // empty and nothing is lost.
  fight.line.lose(WRITE, ...losses);
  Core.message.dispatchEvent('GameFailed');
  await endScreen(fight);
  const { hp, hpValue } = fight.world.tables.rows('LimitRankingMonster')[0];
  const growth = Number(hpValue);
  // Sums a geometric series, hp × (g + g² + … + g¹¹), for the 11 beaten bosses; the first already
  // has one growth factor. With a growth of 2 and two bosses it would be 2 + 4 = 2 × (4 − 1) / 1 =
  // 6 times hp.
  const health = (Number(hp) * growth * (growth ** 11 - 1)) / (growth - 1);
  // Both sides must agree even when the reply was lost. A precision of -1.5 allows a difference of
  // about 15.8, half of 10 to the power 1.5.
  for (const record of [serverRecord(fight), MorvMgr.Instance.record])
    expect(record).toMatchObject({ maxLevelRecord: 11, maxHpRecord: expect.closeTo(health, -1.5) });
  fight.run(2);
  expect(textOf('PropsLayout/Layout/Label2')).toMatch(/：\d+$/);
  press(fight, 'BtnSure');
  await fight.eventually(() => fight.isInCity);
});

it('on a slow line the result does not wait behind a report of every boss', async () => {
  const fight = await enterAs();
  await fight.begin();
  // Slowed after `begin`, so that entering is not delayed. If 29 reports were answered one after
  // another at 2.5 seconds each, the result would wait 72.5 seconds, far beyond the limit below.
  slowDown(fight, 2500);
  slayUntil(fight, () => Combat.model.getBossRecord()!.maxLevel === 30);
  Core.message.dispatchEvent('GameFailed');
  await fight.eventually(() => fight.screen(UIID.CombatEndDialog), 6);
  expect(serverRecord(fight)).toMatchObject({ maxLevelRecord: 29 });
});

it('waits for a retry while the line is down', async () => {
  const fight = await fightTo(3);
  fight.run(0.1);
  expectError(/network error/);
  // The loss covers two requests, so the line works again later, and the end screen can follow
  // once Retry is pressed.
  fight.line.lose(WRITE, 'request', 'request');
  Core.message.dispatchEvent('Retreat');
  fight.until(() => isOpen('RetryNote'));
  press(fight, 'Retry');
  await endScreen(fight);
  expect(fight.record.tickets?.morv).toBeUndefined();
});

it('keeps the beaten bosses when the page is closed or the result is refused', async () => {
  const closed = await fightTo(6);
  // No result is sent before the reload, yet the five bosses beaten on the way to the sixth must
  // still be on record.
  await closed.reload();
  expect([closed.isInCity, MorvMgr.Instance.record?.maxLevel]).toEqual([true, 5]);

  const refused = await fightTo(6);
  refused.until(() => !refused.enemies.length);
  // Claims far more bosses than were fought, so the result is refused. The player then lands in
  // the city, and the record keeps 5.
  Object.assign(Combat.model, { beatenLevel: 900 });
  Core.message.dispatchEvent('GameFailed');
  await refused.eventually(() => refused.isInCity);
  expect(MorvMgr.Instance.record?.maxLevel).toBe(5);
});

it('a weak player gets somewhere against every boss, and a stronger one further', async () => {
  await enterAs();
  for (const { _id } of limitRankingTypeConfig.GetArrConfig())
    expect((await playMorv(5, Number(_id))).beaten, `type ${_id}`).toBeGreaterThanOrEqual(5);
  // All three fight boss type 2, so the difference comes from the first argument alone. Each step
  // up must beat more than five bosses more.
  const [weak, middling, strong] = [await playMorv(5, 2), await playMorv(20, 2), await playMorv(50, 2)];
  expect(middling.beaten).toBeGreaterThan(weak.beaten + 5);
  expect(strong.beaten).toBeGreaterThan(middling.beaten + 5);
}, 240_000);

it('finishes a fight for its own season when the next begins meanwhile', async () => {
  const fight = await enterAs({ strictServer: true });
  const { clock } = fight.world;
  const season = clock.week;
  // Starts the fight five seconds before the season ends, and `GameTime.Init` brings the client to
  // the same time. The season then changes during the battle.
  clock.set(season + WEEK - 5);
  GameTime.Init(clock.now);
  await fight.begin();
  const boss = Combat.model.getBoss();
  fight.until(() => MorvMgr.Instance.uid.endsWith(String(season + WEEK)));
  // Above 16 means at least 16 beaten bosses, which is past the last of the tiers 1, 5 and 15
  // expected in `pickList`.
  fight.until(() => (Combat.model.getBossRecord()?.maxLevel ?? 0) > 16);
  expect(Combat.model.getBoss()).toBe(boss);
  const beaten = Combat.model.getBossRecord()!.maxLevel! - 1;
  Core.message.dispatchEvent('GameFailed');
  await endScreen(fight);
  // The result belongs to the season in which the fight began, while the client's current record
  // is already the new season's and still at 0.
  expect(serverRecord(fight, season)).toMatchObject({ maxLevel: beaten, pickList: { 1: 1, 5: 1, 15: 1 } });
  expect(fight.record.morvScores).toMatchObject([{ season }]);
  expect(MorvMgr.Instance.record).toMatchObject({ uid: MorvMgr.Instance.uid, maxLevel: 0 });
});
