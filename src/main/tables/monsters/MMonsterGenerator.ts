import { MMonsterWeight } from '#main/tables/monsters/MMonsterWeight';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import type { Cells } from '#main/tables/store/TableRow';

/** Picks a wave's monsters by weight. */
export class MMonsterGenerator {
  readonly monsters: readonly MMonsterWeight[];

  constructor(cells: readonly Cells[]) {
    this.monsters = cells.map((cell) => new MMonsterWeight(cell));
  }

  /** Returns 0 if no monster has a weight. */
  getOneMonsterId(): number {
    return drawWeighted(this.monsters, weightOf)?.id ?? 0;
  }
}

const weightOf = (monster: MMonsterWeight): number => monster.weight;
