/*
 * Keeps the state of team fights in one record, which the setters fill and the generated accessors
 * read back. The team's own record sits one level deeper, and the accessors of the class itself
 * reach into it, so it has to be set before they have fields to work on. `curTeamId` lives outside
 * the record and therefore outlasts `init`.
 */
import { deepClone } from '#main/core/older/common/clones';
import init2 from '#main/legacy/template/hub/init2';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

const TEAM = {
  m_iCurrentChapter: 0,
  m_iCurrentMapIndex: 0,
  m_iCurrentTeamID: 0,
  m_iHadFightCount: 0,
  m_iLotteryLucky: 0,
  m_bAutoReady: false,
  m_stBoxItem: undefined as unknown,
  m_iTeamFightType: 0,
  m_strBoxBagVec: undefined as unknown,
};

type Member = readonly [
  _: unknown,
  hero: readonly [_: unknown, _: unknown, _: unknown, _: unknown, power: number],
];
type Team = readonly [_: unknown, _: unknown, _: unknown, _: unknown, members: readonly Member[]];

interface TeamWar {
  m_aTeamFightInfo?: Record<string, never>;
  m_aTeamData?: typeof TEAM;
  /** The player's own team comes first. */
  m_aTeamInfo?: readonly Team[];
  curTeamListInfo?: unknown;
}

class Fields {
  m_teamwarinfo: TeamWar = {};
  m_teamorder?: unknown;
  /** The last team seen. */
  curTeamId = 0;
}

const withWar = withAccessors(
  withAccessors(Fields, (store) => store, { m_teamorder: 'gerTeamOrder serTeamOrder' }),
  (store) => store.m_teamwarinfo,
  {
    m_aTeamFightInfo: 'getTeamFightInfo',
    m_aTeamData: 'getTeamData',
    m_aTeamInfo: 'getTeamInfo',
    curTeamListInfo: 'getCurTeamList setCurTeamList',
  },
);

/** The older template's fights of several players as one team. */
export default class TeamWarData extends withAccessors(withWar, (store) => store.m_teamwarinfo.m_aTeamData, {
  m_iLotteryLucky: 'getTeamLotteryLucky',
  m_bAutoReady: 'getTeamAutoReady setTeamAutoReady',
}) {
  /**
   * The remembered team id is kept, so receiving the same team again after this does not clear its
   * chat.
   */
  init(_block?: unknown): void {
    this.m_teamwarinfo = {};
  }

  setTeamFightInfo(_fights: unknown): void {
    this.m_teamwarinfo.m_aTeamFightInfo = {};
  }

  /** Another team has another chat. */
  setTeamData(block: Block): void {
    const team = recordOf(TEAM, block);
    this.m_teamwarinfo.m_aTeamData = team;
    // The comparison must come before `curTeamId` is updated, or a change of team would go
    // unnoticed. From id 0, a team with id 7 clears the chat once; further data for team 7 leaves
    // it alone.
    if (team.m_iCurrentTeamID !== this.curTeamId) init2.getInstance().Chat.clearTeamData();
    this.curTeamId = team.m_iCurrentTeamID;
  }

  setTeamInfo(teams: readonly Team[]): void {
    this.m_teamwarinfo.m_aTeamInfo = deepClone(teams);
  }

  /**
   * Adds up the members of the first team: index 4 holds the members, and each has its hero at
   * index 1 with the power at index 4. Powers of 120 and 80 give 200; without any team the sum is
   * 0.
   */
  getMyTeamTotalPower(): number {
    const members = this.getTeamInfo()?.[0]?.[4] ?? [];
    return members.reduce((sum, [, hero]) => sum + hero[4], 0);
  }
}
