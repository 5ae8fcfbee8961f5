/*
 * Keeps the player's amulets in a map keyed by unique id, built from blocks of server data. Reads,
 * writes and removals all go through getAllAmulets, which creates the map when it is absent.
 */
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';

const AMULET = {
  m_iUniqueID: 0,
  m_iAmuletID: 0,
  m_iPrefixID: 0,
  m_iGradeID: 0,
  m_iLevel: 0,
  m_bIsLock: false,
  m_aDestinyAttr: [] as unknown[],
  m_iMaxSkillCount: 0,
  m_aSkillIDVec: [] as number[],
};
type Amulet = typeof AMULET;

/** The older template's amulets by unique id. */
export default class AmuletData {
  m_amuletinfo: { m_aAmuletsData?: Record<number, Amulet> } = {};

  init(entries: readonly Block[] = []): void {
    // Starts a new map, so a map fetched before this call no longer follows the store.
    this.m_amuletinfo = { m_aAmuletsData: {} };
    for (const entry of entries) this.setAmuletInfo(entry);
  }

  setAmuletInfo(entry: Block): void {
    const amulet = recordOf(AMULET, entry);
    // An entry with a known unique id replaces the older amulet.
    this.getAllAmulets()[amulet.m_iUniqueID] = amulet;
  }

  getAllAmulets(): Record<number, Amulet> {
    this.m_amuletinfo.m_aAmuletsData ??= {};
    return this.m_amuletinfo.m_aAmuletsData;
  }

  getAmuletServerData(uniqueId: number): Amulet | undefined {
    return this.getAllAmulets()[uniqueId];
  }

  removeAmuletInfo(uniqueId: number): void {
    // Removing an unknown id changes nothing.
    delete this.getAllAmulets()[uniqueId];
  }
}
