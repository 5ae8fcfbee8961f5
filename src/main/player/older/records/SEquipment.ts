import { ValueEx } from '#main/player/ValueEx';

const EMPTY = [0, 0, 0, 0, 0];

/** The equipment on one body part of a legacy hero. */
export class SEquipment {
  readonly level = new ValueEx(0);
  /** The gem ids of each of the three inlay schemes. */
  readonly inlaySchemes = new Map<number, number[]>();

  constructor(readonly part: number) {}

  /** Levels are at positions 4 to 9 of the hero's array, and schemes at 10 to 12. */
  parsingData(hero: readonly unknown[]): this {
    this.level.setNewData(Number(hero[3 + this.part]) || 0);
    for (const scheme of [1, 2, 3]) {
      const gems = hero[9 + scheme] as number[][] | undefined;
      this.inlaySchemes.set(scheme, gems?.[this.part - 1] ?? [...EMPTY]);
    }
    return this;
  }
}
