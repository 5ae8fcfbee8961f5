import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { startFight } from '#tests/battle/fight';
import { CardTimes } from '../../battle/CardTimes';
import { median } from '../median';
import { makeExpected } from './expectedPlayer';
import type { Battle } from './rhythm';

export interface Outcome extends Battle {
  /** The wall's lowest health, in percent. */
  wall: number;
  /** The median height at which monsters fell. They appear at about 840, and the wall stops them at -465. */
  front: number;
  /** The median number of monsters on the field. */
  crowd: number;
  bossSeconds: number;
}

const LOOK_EVERY = 0.25;
const GIVE_UP_AFTER = 900;

/** A starter has the starting gear. So has a careless player, who neither uses wall skills nor opens chests. */
export type Player = 'careless' | 'starter' | 'expected';

/** Lets the automatic player fight a campaign level, once for each of the first seeds. */
export async function measureLevel(level: number, seeds: number, player: Player): Promise<Outcome[]> {
  const outcomes: Outcome[] = [];
  for (let seed = 1; seed <= seeds; seed++) outcomes.push(await playLevel(level, seed, player));
  return outcomes;
}

async function playLevel(level: number, seed: number, player: Player): Promise<Outcome> {
  const fight = await startFight({
    level,
    seed,
    auto: player === 'careless' ? { cards: true, skipsChests: true } : true,
    build: (record, world) => player === 'expected' && makeExpected(level, record, world),
  });
  const { model, combatSystem } = Combat;
  const lastHeights = new Map<CEnemyCtrl, number>();
  const crowds: number[] = [];
  const cards = new CardTimes();
  let [wall, bossSeconds] = [100, 0];
  while (!fight.isOver && model.battleDuration < GIVE_UP_AFTER) {
    if (combatSystem.state === CombatState.InBattle) {
      for (const enemy of fight.enemies) if (!enemy.isDead()) lastHeights.set(enemy, enemy.getPosition().y);
      crowds.push(fight.enemies.length);
      if (fight.enemies.some((enemy) => enemy.model.isBoss())) bossSeconds += LOOK_EVERY;
    }
    fight.run(LOOK_EVERY);
    wall = Math.min(wall, model.getRemainHPercentage());
  }
  cards.end();
  return {
    won: fight.isOver && wall > 0,
    seconds: model.battleDuration,
    hands: cards.hands,
    lastWheel: cards.lastWheel,
    wall,
    front: median([...lastHeights.values()]),
    crowd: median(crowds),
    bossSeconds,
  };
}
