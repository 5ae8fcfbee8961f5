/*
 * Answers chat queries from a module-wide set of empty lists and from fixed replies. The accessors
 * come in two layers: the first reads fields of the instance, and the second ignores the instance
 * and reads `shared`. Calls that would add, remove or sort messages do nothing.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

/** The messages and bubbles that every instance shares. */
const shared = {
  privateMessages: [] as unknown[],
  systemMessages: [] as unknown[],
  guildChat: [] as unknown[],
  teamChat: [] as unknown[],
  unreadGuild: [] as unknown[],
  unreadTeam: [] as unknown[],
  worldChat: [] as unknown[],
  bubbles: [] as unknown[],
  newMessages: 0,
};

class Fields {
  /**
   * Belongs to the instance, unlike the message lists, so refreshData on one ChatData does not
   * show in another.
   */
  data: unknown;
  readonly m_allOwnQiPaoList: readonly unknown[] = [];
  readonly newQiPaoList: readonly unknown[] = [];
  /**
   * setFirstLogin is among the calls that do nothing, so this stays true unless the field is
   * written directly.
   */
  firstLogin = true;
  readonly guildJumpId: undefined;
  readonly zhaoMuData: undefined;
  readonly _getFirstLoginTwo = null;
}

const withFields = withAccessors(Fields, (store) => store, {
  firstLogin: 'getFirstLogin',
  _getFirstLoginTwo: 'getFirstLoginTwo',
  guildJumpId: 'getGuildJumpId',
  zhaoMuData: 'getZhaoMuData',
});

/** The older template's chat, which stays empty. */
export class ChatData extends withAnswers(
  withAccessors(withFields, () => shared, {
    privateMessages: 'getPrivateMsg',
    systemMessages: 'getSysMsg',
    guildChat: 'getGuildChat',
    teamChat: 'getTeamChat',
    unreadGuild: 'getUnreadGuild',
    unreadTeam: 'getUnreadTeam',
    worldChat: 'getWorldChat',
    bubbles: 'getQiPaoList',
    newMessages: 'getNewTimes',
  }),
  [
    nothing,
    'AddMsg AddOnePrivateMsg addUnreadGuildMsg addMsg AddPrivateMsg pushAllTeamMsg setTargetPriRead',
    'addUnreadTeamMsg AddSystemMsg sortMsg addTargetPrivateChat removeTargetPrivateChat clearChatInfo',
    'refreshPinBiList addUnReadList removeTargetUnReadList setOwnQiPaoList setAllQiPaoList setFirstLogin',
    'setFirstLoginTwo removeAllData removeUnreadGuildMsg removeUnreadTeamMsg setGuildJumpId setZhaoMuData',
    'clearTeamData',
    'getAllQiPaoList getQiPaoExist',
  ],
  [
    (): unknown[] => [],
    'GetChatList GetMiniChatList getFourWorldChat getFourPrivateMsg getTargetPrivateMsg getFourSysMsg',
  ],
  [always(0), 'getLastSendTime getFreeTimes'],
  [
    always(false),
    'checkBoolExitUnRead getBoolExitPinBi getTargetUnReadInfo getBoolExitRedPoint getBoolUnReadPoint',
  ],
) {
  /**
   * Keeps the value as given and does not spread it into the message lists.
   */
  refreshData(data: unknown): void {
    this.data = data;
  }

  /**
   * Clears the count for every instance, since it lives in `shared`.
   */
  resetNewTimes(): void {
    shared.newMessages = 0;
  }
}
