import type { CellReader } from '#main/tables/store/CellReader';

/** The columns that ordinary monsters and the bosses of the phantom mode have in common. */
export class CombatStats {
  hp: number;
  attack: number;
  attackSpeed: number;
  /** Above 0 for ranged attackers. */
  attackDistance: number;
  /** Speed towards the wall. */
  moveSpeedY: number;
  /** Lateral speed; 0 walks straight. */
  moveSpeedX: number;
  evasion: number;
  defense: number;

  protected readStats(cells: CellReader<'MonsterAttributes'> | CellReader<'phatommonster'>): void {
    this.hp = cells.int('hp');
    this.attack = cells.int('attack');
    this.attackSpeed = cells.int('attackSpeed');
    this.attackDistance = cells.int('attackDistance');
    this.moveSpeedY = cells.int('moveSpeedY');
    this.moveSpeedX = cells.int('moveSpeedx');
    this.evasion = cells.int('evasion');
    this.defense = cells.int('defense');
  }
}
