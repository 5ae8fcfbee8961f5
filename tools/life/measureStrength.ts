import { readFileSync } from 'node:fs';
import { wavesOf } from '#bundles/excel/world/campaign';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import type { PlayerState } from '#server/player/PlayerState';
import { HeadlessGame } from '../battle/HeadlessGame';
import { type FirstBattle, fightLevel } from '../bench/balance/playNewcomer';
import { type Belongings, exchange } from './belongings';
import type { SavedLife } from './Life';

export interface Trial {
  level: number;
  /** The file of a saved life, and of the one whose belongings it takes over. */
  life: string;
  other?: string;
  takes: Belongings;
}

/** How far the search moves after each battle. */
const STEPS = [0.9, 0.7, 0.55, 0.45, 0.35, 0.3, 0.3];
/** The first battles only lead to the right region. */
const LEADING = 3;
/** A lost battle counts for less than half, and the more the later it was lost. */
const LOST_SHARE = 0.4;

/**
 * Searches how many times tougher the monsters of a level may be until half of the battles are lost. Two searches differ
 * by a tenth or so by chance.
 */
export async function measureStrength({ level, life, other, takes }: Trial): Promise<number> {
  const { now, account } = read(life);
  const { clock } = (await HeadlessGame.open()).world;
  clock.advance(Math.max(0, now - clock.now));
  if (other) exchange(takes, account, read(other).account);
  account.character.global.max_level = level - 1;

  const row = ExcelMLevel.Inst.getDataById(level)!;
  const usual = row.hpValue2;
  let toughness = 0;
  const found: number[] = [];
  for (const [i, step] of STEPS.entries()) {
    row.hpValue2 = usual * Math.exp(toughness);
    const battle = await fightLevel(level, i + 1, 'careful', account);
    toughness += step * (successOf(battle, level) - 0.5);
    found.push(toughness);
  }
  const last = found.slice(LEADING);
  return Math.exp(last.reduce((sum, each) => sum + each, 0) / last.length);
}

/** From 0 to 1, and above a half for a victory. */
const successOf = ({ won, wall, hands }: FirstBattle, level: number): number =>
  won ? 0.5 + wall / 200 : (LOST_SHARE * hands.length) / wavesOf(level);

function read(file: string): { now: number; account: PlayerState } {
  const life: SavedLife = JSON.parse(readFileSync(file, 'utf8'));
  const record = life.records.find(({ shelf, key }) => shelf.endsWith('/players') && key === life.account);
  return { now: life.now, account: JSON.parse(record!.text!) };
}
