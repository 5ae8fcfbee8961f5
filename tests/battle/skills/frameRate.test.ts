/*
 * Compares the same fights at different frame lengths and game speeds, so that neither changes how
 * strong a skill is. The tests share one headless game, whose `frame` is the length of a step in
 * seconds. Each arena starts at the usual frame, and only then is the pace changed. The helpers
 * put `FRAME` back at their end, and the tests do so again when they finish.
 */
import { expect, it, onTestFinished } from 'vitest';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { damageTo, startArena } from '#tests/battle/skills/arena';
import { FRAME, HeadlessGame } from '#tools/battle/HeadlessGame';

const { ArcaneMissiles, FocusingLaser, HurricaneTechnique, IceConeTechnique, PulsedLaser, Tornado } =
  EmSkillGroup;
const SECONDS = 60;
/**
 * Fifteen monsters from x -420 to 420 in five rows, with so much health that the crowd stays the
 * same for the whole minute.
 */
const CROWD = Array.from({ length: 15 }, (_, i) => ({ x: 60 * i - 420, y: (i % 5) * 100 - 100, hp: 1e8 }));

const game = await HeadlessGame.open();

/** Returns the damage that four skills deal within a minute of game time. */
async function damageAt(frame: number, speed: number): Promise<number> {
  const cards = [FocusingLaser, HurricaneTechnique, IceConeTechnique, PulsedLaser];
  const { fight, monsters } = await startArena(ArcaneMissiles, { cards, monsters: CROWD });
  game.frame = frame;
  GameSpeed.Inst.setTimeScale(speed);
  // The time given to `run` is not scaled, so a minute of game time takes 30 seconds at speed 2.
  fight.run(SECONDS / speed);
  game.frame = FRAME;
  return monsters.reduce((sum, monster) => sum + damageTo(monster), 0);
}

it('gives slow phones and higher speeds the same damage a second', async () => {
  // This runs even if the test fails halfway, where a helper would not get to its own reset.
  onTestFinished(() => void (game.frame = FRAME));
  const usual = await damageAt(FRAME, 1);
  const shares = {
    'speed 1.5': (await damageAt(FRAME, 1.5)) / usual,
    'speed 2': (await damageAt(FRAME, 2)) / usual,
    '30 frames a second': (await damageAt(1 / 30, 1)) / usual,
    '10 frames a second': (await damageAt(1 / 10, 1)) / usual,
  };
  for (const [pace, share] of Object.entries(shares)) {
    // The damage may differ by 4 per cent either way, as hits near the end can fall inside or
    // outside the minute.
    expect(share, pace).toBeGreaterThan(0.96);
    expect(share, pace).toBeLessThan(1.04);
  }
});

it('gives a tornado as many pulses at any pace', async () => {
  onTestFinished(() => void (game.frame = FRAME));
  const pulses: number[] = [];
  for (const [frame, speed] of [
    [FRAME, 1],
    [FRAME, 1.5],
    [1 / 45, 1],
    [1 / 30, 1],
  ]) {
    // The round before has left its own frame behind, and the arena must start at the usual one.
    game.frame = FRAME;
    const { fight, launched } = await startArena(Tornado, { monsters: [{ hp: 1e8 }] });
    game.frame = frame;
    GameSpeed.Inst.setTimeScale(speed);
    fight.until(() => launched(EmBulletType.Tornado)[0]?.isDead());
    pulses.push(launched(EmBulletType.Tornado)[0].model.currentDamageCount);
  }
  // No fixed number is expected; every pace must match the first round, which is the usual one.
  expect(pulses).toEqual(pulses.map(() => pulses[0]));
});

/** Returns how long a cone of ice takes to hurt a monster, on average over several distances. */
async function secondsToHit(frame: number): Promise<number> {
  const { fight, monsters, batches } = await startArena(IceConeTechnique, { monsters: [{ hp: 1e8 }] });
  game.frame = frame;
  // Hits fall on whole frames, so a single distance could favour one frame length by chance.
  const heights = [0, 50, 100, 150, 200, 250, 300, 350];
  let seconds = 0;
  for (const y of heights) {
    const [monster] = monsters;
    monster.setPosition({ x: 0, y });
    // Taken before the wait, so that the next cast and the harm after it are what gets measured.
    const [casts, harm] = [batches.length, damageTo(monster)];
    fight.until(() => batches.length > casts);
    // `until` returns the seconds it took. The wait for the cast above is left out of the sum.
    seconds += fight.until(() => damageTo(monster) > harm);
  }
  game.frame = FRAME;
  return seconds / heights.length;
}

it('hurts a monster no later on a slow phone, or the next shots would be wasted on it', async () => {
  onTestFinished(() => void (game.frame = FRAME));
  const delay = (await secondsToHit(1 / 30)) - (await secondsToHit(FRAME));
  expect(delay).toBeLessThan(0);
});
