import { raidUnlocks } from '#bundles/excel/modes/raid';
import { Combat } from '#game/battle/Combat';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { setCount } from '#server/player/items';
import { enterCity } from '#tests/battle/fight';
import { makeExpected } from './expectedPlayer';

export interface RaidRun {
  /** The wall's health at the end in percent; 0 for a defeat. */
  wall: number;
  seconds: number;
}

const GIVE_UP_AFTER = 900;

/** Lets a pair raid a difficulty that it has just unlocked, once under each of the buffs. */
export async function measureRaid(difficulty: number, buffs: number[]): Promise<RaidRun[]> {
  pairWithTwin();
  const runs: RaidRun[] = [];
  for (const buff of buffs) runs.push(await playRaid(raidUnlocks[difficulty - 1], buff));
  return runs;
}

/** Makes the second hero a partner who is as strong as the player, picks the same cards and does the same damage. */
function pairWithTwin(): void {
  const raid = TeamRaidMgr.Instance;
  const restart = raid.restart.bind(raid);
  raid.restart = (done) =>
    restart(() => {
      LogicFormula.calculateTotalAttackOther();
      done();
    });
  raid.sendData = (fight) => raid.call2(fight);
}

async function playRaid(passed: number, buff: number): Promise<RaidRun> {
  const fight = await enterCity({
    mode: 'raid',
    level: passed + 1,
    seed: buff,
    auto: true,
    strictServer: true,
    build(player, world) {
      makeExpected(passed, player, world);
      setCount(player, Item.raidTickets, 1);
      setCount(player, Item.stamina, 30);
    },
  });
  // Each buff meets other monsters.
  fight.world.chance = (count) => buff % count;
  TeamRaidMgr.Instance.GMBuffId = String(buff);
  await fight.begin();
  const seconds = fight.until(() => Combat.model.serverResponse, GIVE_UP_AFTER);
  if (!Combat.model.serverResponse?.items) throw new Error(`The server refused a raid under buff ${buff}`);
  return { wall: Combat.model.combatData.hpRate, seconds };
}
