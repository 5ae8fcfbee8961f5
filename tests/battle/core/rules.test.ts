/*
 * Checks the rules of a running battle by starting a fight, pushing it with direct hits, cards,
 * spawns or events, and reading the numbers left on Combat and its systems. Combat is shared
 * global state, so a fight has to be started before its model or systems are touched. Time moves
 * only when a test calls run, frames or until on the fight, which lets exact frame counts and
 * durations be asserted. Replaced methods and spies go in after the start, when the systems they
 * sit on belong to the current fight.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { Node } from '#engine/Node';
import { seed } from '#engine/random';
import { SpawnPoints } from '#game/battle/area/SpawnPoints';
import { Combat } from '#game/battle/Combat';
import { WallHPFlag } from '#game/battle/CombatModel';
import type { TeamRaidLink } from '#game/battle/teamRaid';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { EmSkillCard, EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { SPlayer } from '#main/player/SPlayer';
import { hitWall, overhear } from '#tests/battle/core/helpers';
import { enterCity, startFight } from '#tests/battle/fight';
import { stubRaid } from '#tests/battle/stubRaid';
import { find } from '#tests/engine/headless';

/**
 * Exact wall and frame figures need a fight in which nothing but the test itself does damage.
 */
const quiet = { waves: false, armed: false };

describe('the wall', () => {
  // Setting the maximum also fills the wall, so a test begins with hp of hp. The returned model is
  // the one of this start; after a reload, read Combat.model again.
  async function wallOf(hp: number) {
    const fight = await startFight(quiet);
    Combat.model.setDefensiveWallMaxHP(hp);
    return { fight, model: Combat.model };
  }

  it('loses its shield first', async () => {
    const { model } = await wallOf(1000);
    model.addShieldMax(50);
    hitWall(20);
    expect([model.shieldNow, model.defensiveWallRemainingHP]).toEqual([30, 1000]);
    // The 30 points of shield left absorb part of the 100, and the other 70 reach the wall: 1000 -
    // 70 = 930, a rate of 93.
    hitWall(100);
    expect([model.shieldNow, model.defensiveWallRemainingHP, model.combatData.hpRate]).toEqual([0, 930, 93]);
  });

  it('asks for immunity once, below 25%, and hits leave no trace while it lasts', async () => {
    const { fight, model } = await wallOf(1000);
    const ask = vi.spyOn(Combat.triggerSystem, 'defensiveWallHPChange').mockReturnValue([true, 2]);
    // Leaves exactly 600 of 1000, which does not yet count as below 60%.
    hitWall(400);
    expect(model.isDefensiveWallRemainingHPFlag(WallHPFlag.Below60)).toBe(false);
    // Leaves 241, or 24.1%, and still no request: the threshold behaves as if the percentage were
    // rounded up to 25. One more point gives 240, and the request goes out with 24.
    hitWall(359);
    expect([model.isDefensiveWallRemainingHPFlag(WallHPFlag.Below60), ask.mock.calls]).toEqual([true, []]);
    hitWall(1);
    // Falls within the 2 seconds of immunity granted by the mocked answer, so neither the health
    // nor the count of attacks moves: 240 and 3 stand for the hits of 400, 359 and 1.
    hitWall(100);
    expect([model.defensiveWallRemainingHP, model.defensiveWallNumberOfAttacks]).toEqual([240, 3]);
    // Just longer than the granted 2 seconds, so the next hit counts again. It takes the wall to
    // 140, still under the threshold, yet the list of requests keeps its single entry.
    fight.run(2.1);
    hitWall(100);
    expect([model.defensiveWallRemainingHP, ask.mock.calls]).toEqual([140, [[24]]]);
  });

  it('falls when its maximum is worn away', async () => {
    const { fight, model } = await wallOf(1000);
    hitWall(500);
    // Lowering the maximum to 700 leaves the 500 remaining points alone, since they still fit
    // under it, and saveMax keeps the 1000 from before.
    model.decreaseDefensiveWallMaxHP(300);
    expect([model.defensiveWallMaxHP, model.defensiveWallRemainingHP, model.saveMax]).toEqual([
      700, 500, 1000,
    ]);
    // Taking 800 from 700 would go below zero. The maximum stops at 1 while the remaining health
    // drops to 0, and that ends the fight.
    model.decreaseDefensiveWallMaxHP(800);
    expect([model.defensiveWallMaxHP, model.defensiveWallRemainingHP, fight.isOver]).toEqual([1, 0, true]);
  });

  it('keeps its stored numbers on resume, whatever the bonuses add', async () => {
    const { fight, model } = await wallOf(1000);
    model.addShieldMax(50);
    hitWall(20);
    // The wall itself was unhurt at 1000, so here the remaining health is cut to the new maximum
    // of 700.
    model.decreaseDefensiveWallMaxHP(300);
    await fight.reload();
    // Listening starts after the reload, so the empty list speaks only of the bonuses added below.
    // They are applied again on resume, and adding them to the stored 30 and 700 would count them
    // twice.
    const shields = overhear('initShield');
    Combat.model.addShieldMax(50);
    Combat.model.addDefensiveWallMaxHP(400);
    const { shieldNow, defensiveWallMaxHP, defensiveWallRemainingHP } = Combat.model;
    expect([shieldNow, defensiveWallMaxHP, defensiveWallRemainingHP, shields]).toEqual([30, 700, 700, []]);
  });

  it('is mended by its card, up to the maximum, and not again after a resume', async () => {
    const { fight, model } = await wallOf(1000);
    hitWall(500);
    // The card is worth 300 points here, 500 to 800. The 250 restored afterwards would make 1050
    // and is capped at 1000.
    fight.take(EmSkillCard.Card169);
    expect(model.defensiveWallRemainingHP).toBe(800);
    model.defensiveWallRestoreHP01(250);
    expect(model.defensiveWallRemainingHP).toBe(1000);
    hitWall(400);
    await fight.reload();
    // A second healing by the card would show as 900. The card must still be listed as activated,
    // so it is remembered without its one-time effect being repeated.
    expect(Combat.model.defensiveWallRemainingHP).toBe(600);
    expect(Combat.cardSystem._activatedCard).toContain(EmSkillCard.Card169);
  });
});

describe('the frame', () => {
  it('goes to the skills and the enemies in turn, with twice its time, and stops in a pause', async () => {
    const fight = await startFight(quiet);
    const turns: string[] = [];
    // The replacements log the time step in sixtieths of a second, so 2 means a step of two
    // frames.
    Combat.skillSystem.doUpdate = (dt) => void turns.push(`skills ${Math.round(dt * 60)}`);
    Combat.enemySystem.doUpdate = (dt) => void turns.push(`enemies ${Math.round(dt * 60)}`);
    // Three frames give skills, enemies, skills. The pause adds no turn and does not upset the
    // order, so the single frame after the resume belongs to the enemies.
    fight.frames(3);
    Core.message.dispatchEvent('GamePause');
    fight.run(1);
    Core.message.dispatchEvent('GameResume');
    fight.frames();
    expect(turns).toEqual(['skills 2', 'enemies 2', 'skills 2', 'enemies 2']);
    // Four unpaused frames count once each, although the steps handed out add up to eight.
    expect(Combat.model.battleDuration).toBeCloseTo(4 / 60);
  });

  it('is reported every five seconds of real time, paused or not, but not while time stands still', async () => {
    const fight = await startFight(quiet);
    // The clock that matters runs 1.5 + 5 + 5 = 11.5 seconds, enough for reports at 5 and 10.
    // Counting doubled game time instead would bring more of them. The last two fields show the
    // speed and the pause: 2 and 0 for the first, 2 and 1 for the second, which falls inside the
    // pause.
    fight.run(1.5);
    GameSpeed.Inst.setTimeScale(0);
    fight.run(1);
    GameSpeed.Inst.setTimeScale(2);
    fight.run(5);
    Core.message.dispatchEvent('GamePause');
    fight.run(5);
    const reports = fight.line.sent('ddreport').map(({ otherParams }) => otherParams);
    expect(reports).toEqual([
      expect.stringMatching(/^pve\|3\|1\|5\|6[01][.\d]*\|60\|6[01]\|2\|0$/),
      expect.stringMatching(/^pve\|3\|1\|10\|.*\|2\|1$/),
    ]);
  });
});

it('a new skill gets the cards that were taken for it before', async () => {
  const fight = await startFight({ waves: false, cards: [EmSkillCard.Card106] });
  fight.take(EmSkillGroup.FireBall);
  expect(Combat.skillSystem.getUseSkillAndCardBySkillId(EmSkillGroup.FireBall)).toEqual([
    EmSkillCard.Card106,
  ]);
});

describe('damage', () => {
  // Borrows the bullet model from the first real hit, so damage can be calculated on demand with
  // genuine skill data. The critical roll is forced to true, and roll is returned so that a test
  // can turn it off.
  async function aim() {
    const fight = await startFight({ waves: false });
    const hit = vi.spyOn(Combat.combatSystem, 'calcSkillDamage');
    const target = fight.spawn({ y: 0 });
    fight.until(() => hit.mock.calls.length);
    const { model } = hit.mock.calls[0][0];
    const bullet = { model, bulletType: model.bulletType } as CBulletCtrl;
    const roll = vi.spyOn(Combat.player.model, 'checkCriticalStrike').mockReturnValue(true);
    const damage = () => {
      // Reseeding before the calculation makes repeated calls draw the same random numbers, so two
      // results differ only by what the test changed.
      seed(1);
      return Combat.combatSystem.calcSkillDamage(bullet, target);
    };
    return { target, roll, damage };
  }

  it('is 1 on a gravestone and 0 on an invincible enemy', async () => {
    const { target, damage } = await aim();
    target.model.invincible = true;
    expect(damage()).toEqual({ damage: 0, crit: null });
    // The enemy is still invincible here, so being a gravestone takes precedence. The result is
    // not critical even though the roll is forced.
    target.model.isGravestone = true;
    expect(damage()).toEqual({ damage: 1, crit: false });
  });

  it("follows the team's buffs", async () => {
    const { target, damage, roll } = await aim();
    const buffs: Record<number, number> = {};
    // The stub looks buffs up at call time, so entries set later take effect at once and ids not
    // set read as 0. What stubRaid returns runs when the test finishes.
    onTestFinished(stubRaid({ getBuffType: (id) => buffs[id] ?? 0 }));
    const full = damage().damage;
    buffs[1007] = 25;
    expect(damage().damage).toBeCloseTo(full * 0.75);
    roll.mockReturnValue(false);
    // The value is a percentage of the target's maximum health: 0.0001% is maxHP / 1e6. Buff 1007
    // is still 25 at this point.
    buffs[1014] = 0.0001;
    expect(damage()).toEqual({ damage: expect.closeTo(target.model.maxHP / 1e6), crit: false });
  });
});

it('a partner stands beside the hero and fights, even if the pool is slow', async () => {
  const teamRaid: Partial<TeamRaidLink> = { isTeam: true, identity: 2, getBuffType: () => 0 };
  const fight = await enterCity({ waves: false, pool: 'late' });
  // The partner's data lives in fields ending in Other. Pointing them at the hero's own holders
  // equips the partner identically, and this has to happen before the battle begins.
  for (const holder of ['hSkin', 'hEquipments', 'hGemstones', 'hSkills', 'hWall'] as const) {
    Object.assign(SPlayer.Inst, { [`${holder}Other`]: SPlayer.Inst[holder] });
  }
  onTestFinished(stubRaid(teamRaid));
  await fight.begin();
  expect(Combat.playerPosition.x).toBeGreaterThan(0);
  expect(Combat.playerPositionOther.x).toBeLessThan(0);
  const hit = vi.spyOn(Combat.combatSystem, 'calcSkillDamage');
  fight.spawn({ y: 0 });
  // The hero hits the target too, so the wait is for some hit whose skill is marked as the other
  // player's.
  fight.until(() => hit.mock.calls.some(([{ model }]) => model.skill.other));
});

describe('the battlefield', () => {
  it('sends a wave over the whole width, and bosses down the middle', async () => {
    await startFight(quiet);
    seed(3);
    const points = new SpawnPoints(Array.from({ length: 29 }, (_, x) => ({ x, y: 0 })));
    // The points lie at x = 0 to 28. Neighbouring draws must be more than 5 apart, so a wave
    // cannot bunch up in one spot.
    const wave = Array.from({ length: 11 }, () => points.next(1, false).x);
    for (let i = 1; i < wave.length; i++) expect(Math.abs(wave[i] - wave[i - 1])).toBeGreaterThan(5);
    // Enough draws for both ends of the permitted range, 5 and 25, to come up with this seed.
    const leaders = Array.from({ length: 300 }, () => points.next(1, true).x);
    expect([Math.min(...leaders), Math.max(...leaders)]).toEqual([5, 25]);
  });

  it('starts early waves lower, a chest ahead of everyone and a boss in the middle', async () => {
    const fight = await startFight(quiet);
    expect(fight.spawn().getPosition().y).toBeLessThan(600);
    const first = fight.spawn({ y: 100 });
    // A precision of -1 accepts a difference below 5, so the chest appears practically level with
    // the enemy at y = 100, the one farthest forward.
    expect(fight.spawn({ id: 501, isBox: true }).getPosition().y).toBeCloseTo(first.getPosition().y, -1);
    expect(fight.spawn({ id: 201 }).getPosition().x).toBe(0);
  });

  it('draws far to near, hides the farthest of a crowd and detaches stale nodes', async () => {
    const fight = await startFight(quiet);
    const objects = find('ObjectsInField');
    // Odd heights get the name m_extra and even ones effect, so the check below can tell which
    // kind may be hidden.
    for (let y = 0; y < 250; y++) {
      objects.addChild(Object.assign(new Node(y % 2 ? 'm_extra' : 'effect'), { y }));
    }
    const pooled = Object.assign(new Node('m_pooled'), { active: false, y: -1 });
    objects.addChild(pooled);
    fight.run(0.5);
    const shown = objects.children.filter(({ active }) => active);
    expect(shown.map(({ y }) => y)).toEqual(Array.from({ length: 250 }, (_, i) => 249 - i));
    // The first 50 children are the farthest, y = 249 down to 200. Of these only the 25 odd ones
    // turn transparent; the effects among them stay visible.
    expect(shown.filter(({ opacity }) => !opacity)).toEqual(shown.slice(0, 50).filter(({ y }) => y % 2));
    // After this longer wait the inactive node has lost its parent but is still valid: it was
    // detached, not destroyed, and can be used again.
    fight.run(31);
    expect([pooled.parent, pooled.isValid]).toEqual([null, true]);
  });

  it('attaches one queued effect per frame, and none after the end', async () => {
    const fight = await startFight(quiet);
    const effects = [new Node(), new Node(), new Node(), new Node()];
    for (const effect of effects) Combat.areaCtrl.addMuzzleEffect(effect);
    fight.frames(2);
    expect(effects.map(({ isLive }) => isLive)).toEqual([true, true, false, false]);
    Core.message.dispatchEvent('Retreat');
    // Three frames would be enough to attach the two effects still queued. None of them appears,
    // and the two already attached are gone as well.
    fight.frames(3);
    expect(effects.map(({ isLive }) => isLive)).toEqual([false, false, false, false]);
  });
});
