/*
 * Holds the player's arena state in one Arena object and tells listeners when the fight count or
 * the last fight time changes. Initial numbers come in through initBase, and the attack team is
 * fetched separately with a request. Setters written out in the class copy teams or emit events,
 * while the plain getters and setters are named in the table given to withAccessors.
 * parsePVPTeamServerInfo turns the stored team into the list that is sent out.
 */
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { parseFightPowwer } from '#main/core/older/common/values';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { recordWithDefaults } from '#main/legacy/template/stores/blocks';
import { emptyTeam } from '#main/legacy/template/stores/emptyTeam';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { sendMessage } from '#main/net/sendMessage';

/**
 * The defaults for the values that initBase reads from its list.
 */
const SENT = { m_myRank: 0, m_myScore: 0, m_currentTimes: 0, m_lastFightTimeStamp: 0 };

class Arena {
  m_attackTeam = emptyTeam();
  m_PassKillTeam = emptyTeam();
  /** Fights today. */
  m_currentTimes = 0;
  m_lastFightTimeStamp = 0;
  m_myRank = 0;
  m_myScore = 0;
  m_yesterdayRank = 0;
  m_selectEnemy: unknown = {};
  /**
   * Stays undefined when initBase gets fewer than six values.
   */
  m_maxRank?: number;
}

class Fields {
  readonly m_pvp = new Arena();
}

/** The older template's arena. */
export default class pvp_info extends withAccessors(Fields, (store) => store.m_pvp, {
  m_attackTeam: 'getAttackTeam',
  m_PassKillTeam: 'getPassKillTeam',
  m_currentTimes: 'getCurrentTimes',
  m_lastFightTimeStamp: 'getLastFightTimeStamp',
  m_myRank: 'getMyRank setMyRank',
  m_myScore: 'getMyScore setMyScore',
  m_yesterdayRank: 'getYesterdayRank setYesterdayRank',
  m_selectEnemy: 'getSelectEnemy setSelectEnemy',
  m_maxRank: 'getMymaxRank setMymaxRank',
}) {
  /**
   * Writes straight into the record, so neither pvp_times_changed nor pvp_cd_changed is emitted
   * here. Yesterday's rank goes back to 0 on each call.
   */
  initBase(list: readonly number[] = []): void {
    Object.assign(this.m_pvp, recordWithDefaults(SENT, list), { m_yesterdayRank: 0, m_maxRank: list[5] });
  }

  /** Fetches the attack team. */
  initAttackTeam(callback?: () => void): void {
    sendMessage([], protocol_id.GET_PVP_ATTACK_TEAM, (team) => {
      // The team is stored before the callback runs, so the callback can already read it. An
      // answer without a team becomes an empty list.
      this.m_pvp.m_attackTeam = (team as number[] | undefined) ?? [];
      callback?.();
    });
  }

  setAttackTeam(team: readonly number[] = []): void {
    // Copied, so later changes to the caller's list don't reach the store.
    this.m_pvp.m_attackTeam = [...team];
  }

  setPassKillTeam(team: readonly number[] = []): void {
    this.m_pvp.m_PassKillTeam = [...team];
  }

  setCurrentTimes(times: number): void {
    // An unchanged count returns early and emits nothing.
    if (times === this.m_pvp.m_currentTimes) return;
    this.m_pvp.m_currentTimes = times;
    EventDispatcher.emit('pvp_times_changed');
  }

  setLastFightTimeStamp(time: number): void {
    if (time === this.m_pvp.m_lastFightTimeStamp) return;
    this.m_pvp.m_lastFightTimeStamp = time;
    EventDispatcher.emit('pvp_cd_changed');
  }

  /** The attack team and its power, as the server takes them. */
  parsePVPTeamServerInfo(): number[] {
    const power = UIFunctions.getInstance().getMyTotalFightPower('pvp');
    // The power is written into a copy, because the stored team must not gain the two extra
    // values.
    const team = [...this.m_pvp.m_attackTeam];
    // The first two parts of the parsed power go to positions 5 and 6. A team of five ids thus
    // becomes a list of seven.
    [team[5], team[6]] = parseFightPowwer(power);
    return team;
  }
}
