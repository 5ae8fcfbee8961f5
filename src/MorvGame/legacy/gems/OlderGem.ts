import { GemstoneData } from '#main/player/gems/GemstoneData';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import type { GemstoneModel } from '#main/player/older/GemstoneModel';
import { SPlayer } from '#main/player/SPlayer';

/** A gem of the older bag, in the form that the game's gem cells show. Its uid is its id. */
export class OlderGem extends NewGemstoneModel {
  static byId(id: number): OlderGem | undefined {
    const gem = Morv.backpackSystem.getGemstoneById(id);
    return gem && new OlderGem(gem);
  }

  /** `taken` copies don't count. */
  constructor(
    private readonly gem: GemstoneModel,
    private readonly taken = 0,
  ) {
    super(gemstoneDataOf(gem));
  }

  override get count(): number {
    return Math.max(0, this.gem.count - this.taken);
  }

  override get isUse(): boolean {
    return this.gem.isUse;
  }

  override get name(): string {
    return this.gem.name;
  }

  override get desc(): string {
    return this.gem.desc;
  }
}

/** Whoever shows it follows the bag's own count and lock. */
export function gemstoneDataOf({ id, equipPos, quality }: GemstoneModel): GemstoneData {
  const { count, isLock } = SPlayer.Inst.backpack.getItemById(id)!;
  const uid = String(id);
  return Object.assign(new GemstoneData(), { id: uid, _uid: uid, count, isLock, equipPos, quality });
}
