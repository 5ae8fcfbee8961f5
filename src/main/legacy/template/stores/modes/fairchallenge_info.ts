/*
 * Keeps the result counts, cards and teams of the fair fights in one record, and three screen
 * flags beside it. The flags last as long as the store, while the choice about the notice goes to
 * the device's storage.
 */
import { storage } from '#engine/system';
import { deepClone } from '#main/core/older/common/clones';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

/** One choice for all players of the device. */
const HIDES_NOTICE = 'fairpvp_selectnotice';

const SENT = {
  m_iWinCount: 0,
  m_iLoseCount: 0,
  m_iBonusbitmap: 0,
  allCard: undefined as unknown,
  team: undefined as unknown,
};

interface Challenge extends Partial<typeof SENT> {
  m_aEnemyInfo?: unknown;
  /** Hero ids. */
  m_EnemyTeam?: number[];
}

class Fields {
  readonly m_fairpvp: Challenge = {};
  firstOpen = false;
  bool_refresh = false;
  bool_fightend = false;
}

/**
 * The flags lie on the store itself and the other fields in `m_fairpvp`, so the accessors are
 * added in two steps.
 */
const withFlags = withAccessors(Fields, (store) => store, {
  firstOpen: 'getBoolFirst setBoolFirst',
  bool_refresh: 'getBoolRefresh setBoolRefresh',
  bool_fightend: 'getBoolFightEnd setBoolFightEnd',
});

/** The older template's fights between players with equal cards. */
export default class fairchallenge_info extends withAccessors(withFlags, (store) => store.m_fairpvp, {
  m_iWinCount: 'getWinCount',
  m_iLoseCount: 'getLoseCount',
  m_iBonusbitmap: 'getBitMap',
  allCard: 'getAllCard',
  team: 'getTeam setTeam',
  m_aEnemyInfo: 'getEnemyInfo',
}) {
  init(block: Block): void {
    // Merges into the record, so the enemy's info and team survive.
    Object.assign(this.m_fairpvp, recordOf(SENT, block));
  }

  setFirstForver(): void {
    storage.setItem(HIDES_NOTICE, '1');
  }

  getFirstForver(): boolean {
    return storage.getItem(HIDES_NOTICE) === '1';
  }

  setEnemyInfo(info: unknown): void {
    this.m_fairpvp.m_aEnemyInfo = deepClone(info);
  }

  /**
   * A call without heroes stores an empty team. Before any call, `getEnemyTeam` answers an empty
   * object instead.
   */
  setEnemyTeam(heroes: readonly { id: number }[] = []): void {
    this.m_fairpvp.m_EnemyTeam = heroes.map(({ id }) => id);
  }

  getEnemyTeam(): number[] | Record<string, never> {
    return this.m_fairpvp.m_EnemyTeam ?? {};
  }
}
