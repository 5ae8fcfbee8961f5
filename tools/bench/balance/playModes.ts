import { Combat } from '#game/battle/Combat';
import { DAY } from '#main/core/time/seconds';
import { type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { HeadlessGame } from '../../battle/HeadlessGame';
import { makeExpected } from './expectedPlayer';
import { playMorv } from './playMorv';

export interface Attempt {
  /** The layers or bosses beaten, as the server recorded them. */
  beaten: number;
  /** On the player's clock, at the game's starting speed. */
  seconds: number;
}

const GIVE_UP_AFTER = 3600;

/** Each takes the highest campaign level passed and the number of the run, from 1. */
const modes = {
  abyss: playAbyss,
  phantom: playPhantom,
  morv: (passed: number, run: number) => playMorv(passed, run, GIVE_UP_AFTER),
};

export type ChallengeMode = keyof typeof modes;

/** Lets the automatic player make a day's first attempt at a mode, each time with other cards and enemies. */
export async function measureMode(mode: ChallengeMode, passed: number, runs: number): Promise<Attempt[]> {
  const attempts: Attempt[] = [];
  for (let run = 1; run <= runs; run++) attempts.push(await modes[mode](passed, run));
  return attempts;
}

async function playAbyss(passed: number, seed: number): Promise<Attempt> {
  const fight = await begin(passed, { mode: 'abyss', seed });
  const seconds = finish(fight);
  return { beaten: fight.record.character.global.abysmHistoryMax, seconds };
}

/** Moves on a day first, for another boss. */
async function playPhantom(passed: number, seed: number): Promise<Attempt> {
  (await HeadlessGame.open()).world.clock.advance(DAY);
  const fight = await begin(passed, { mode: 'phantom', seed });
  const seconds = finish(fight);
  return { beaten: fight.record.character.tasks.phatom.historyMaxLevel, seconds };
}

function begin(passed: number, options: FightOptions): Promise<Fight> {
  return startFight({
    ...options,
    level: passed + 1,
    auto: true,
    strictServer: true,
    build: (player, world) => makeExpected(passed, player, world),
  });
}

/** Returns the seconds until the server has settled the battle. */
const finish = (fight: Fight): number => fight.until(() => Combat.model.serverResponse, GIVE_UP_AFTER);
