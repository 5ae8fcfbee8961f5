/*
 * Handles the responses about gems and hero equipment. Simple replies only expose their fields,
 * while those with a `store` also update the player's heroes or backpack, or keep a derived list.
 * Each such `store` that uses fields depends on their having been read from the same body first.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, listAt } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import type { SHeroData } from '#main/player/older/records/SHeroData';
import { SPlayer } from '#main/player/SPlayer';

@answers(protocol_id.MSG_LOGIC_HERO_EQUIP_JEWEL_SCHEME_CHANGE)
export class SCGemInlaySchemeChange extends reply({ heroId: at(0, 0), inlayScheme: at(1, 0) }) {
  override store(): void {
    SPlayer.Inst.heroes.changeInlayScheme(this.heroId, this.inlayScheme);
  }
}

@answers(protocol_id.MSG_LOGIC_JEWEL_LOCK)
export class SCGemLock extends reply({ gemstoneId: at(0, 0), lock: at(1, false) }) {
  override store(): void {
    SPlayer.Inst.backpack.lockGemstone(this.gemstoneId, this.lock);
  }
}

@answers(protocol_id.MSG_LOGIC_JEWEL_REWORK)
export class SCGemRework extends reply({ newGemId: at(0, 0) }) {}

@answers(protocol_id.MSG_LOGIC_JEWEL_MIX_ONE_KEY)
export class SCGemstoneMosaic extends reply({}) {
  /**
   * One array serves all responses, so a caller that needs the gems after the next merge must copy
   * them.
   */
  readonly newGemstones: number[] = [];

  override store(body: readonly unknown[]): void {
    const merges = listAt(body, 0) as readonly [unknown, number][];
    // Keeps the second element of each pair: [[[5, 101], [6, 102]]] gives [101, 102]. Without a
    // list at position 0 the array ends up empty, so gems of an earlier merge don't linger.
    this.newGemstones.splice(0, this.newGemstones.length, ...merges.map(([, gem]) => gem));
  }
}

@answers(protocol_id.UPGRADE_HERO_EQUIPMENT_JEWEL)
export class SCHeroEquipInlayGem extends reply(
  { heroId: at(0, 0), gemstoneId: at(1, 0), inlayPos: at(2, 0), replaceGemId: at(3, 0) },
  { logsEnd: true },
) {}

@answers(protocol_id.MSG_LOGIC_HERO_UNEQUIP_JEWEL)
export class SCHeroEquipRemoveGem extends reply(
  { heroId: at(0, 0), equipId: at(1, 0), gemPos: at(2, 0) },
  { logsEnd: true },
) {
  /** Set by the request, because the response doesn't name the gem. */
  static removeGemstoneId = 0;

  /**
   * Looked up at each access, so a later request that sets the static value also changes what this
   * returns for an earlier response.
   */
  get gemstoneId(): number {
    return SCHeroEquipRemoveGem.removeGemstoneId;
  }
}

/**
 * Shared by the single and the maximum upgrade, so a changed position affects both.
 */
const levelUp = { heroId: at(0, 0), equipId: at(1, 0), level: at(2, 0) };

@answers(protocol_id.UPGRADE_HERO_EQUIPMENT_LEVEL)
export class SCHeroEquipUpgrade extends reply(levelUp, { logsEnd: true }) {}

@answers(protocol_id.UPGRADE_HERO_EQUIPMENT_MAX_LEVEL)
export class SCHeroEquipUpgradeMax extends reply(levelUp, { logsBody: true, logsEnd: true }) {}

@answers(protocol_id.MSG_LOGIC_NOTIFY_HERO_DATA)
export class SCNotifyHeroData extends reply({}, { logsEnd: true }) {
  heroes: SHeroData[] | undefined;

  override store(body: readonly unknown[][]): void {
    // Keeps what the update returns, so `heroes` describes the latest notification only.
    this.heroes = SPlayer.Inst.heroes.updateHeroData(body);
  }
}
