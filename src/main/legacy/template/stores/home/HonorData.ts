/*
 * Turns the server's honour arrays into records and keeps them by id, so a later entry replaces an
 * earlier one with the same id.
 */
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';

/**
 * The keys follow the array's order: [3, 1, 0] gives id 3, status 1, expiry 0 and no progress.
 */
const HONOR = { m_iHonorID: 0, m_iHonorStatus: 0, m_iExpireTime: 0, m_taskProgerssVec: undefined as unknown };
type Honor = typeof HONOR;

/** The older template's honours by id. */
export default class HonorData {
  m_honorinfo: { m_HonorsData?: Record<number, Honor> } = {};

  init(entries: readonly Block[] = []): void {
    this.m_honorinfo = { m_HonorsData: {} };
    for (const entry of entries) this.sethonorInfo(entry);
  }

  sethonorInfo(entry: Block): void {
    const honor = recordOf(HONOR, entry);
    this.m_honorinfo.m_HonorsData ??= {};
    this.m_honorinfo.m_HonorsData[honor.m_iHonorID] = honor;
  }

  getHonorData(id: number): Honor | undefined {
    return this.getAllHonors()?.[id];
  }

  getAllHonors(): Record<number, Honor> | undefined {
    return this.m_honorinfo.m_HonorsData;
  }
}
