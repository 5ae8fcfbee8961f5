/*
 * Answers friend queries with empty lists and fixed replies, while init and update calls do
 * nothing. The list getters do not read the arrays in Fields; GetFriend and the two clear methods
 * work on those directly.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

interface FriendEntry {
  m_iUin: number;
}

class Fields {
  readonly m_dictFriendList: FriendEntry[] = [];
  m_dictAddList: unknown[] = [];
  m_dictRequestList: unknown[] = [];
  m_iAddFriendEnergyCount = 0;
  m_iFriendName = '';
}

/** The older template's friends, which stay empty. */
export default class Friend extends withAnswers(
  withAccessors(Fields, (store) => store, {
    m_iFriendName: 'getFriendName',
    m_iAddFriendEnergyCount: 'GetEnergyCount',
  }),
  [
    nothing,
    'setFriendName initFriend initAdd initRequest UpdateFriendList UpdateFriendIntiMacy UpdateAddList',
    'UpdateRequestList UpdateEnergyCount',
  ],
  [always(null), 'AnlayFriend AnlayRequest'],
  [
    (): FriendEntry[] => [],
    'GetArrList GetArrSortList GetFriendList getOnlineList sortFriendList GetAddList GetRequestList',
    'GetAddParamList',
  ],
  [always(false), 'checkBoolMyFriend HasReceiveEnergy HasFriendRequest'],
  [always(0), 'GetRequestCount'],
) {
  /**
   * Gives undefined when no entry has that uin, as with the list a new store starts with.
   */
  GetFriend(uin: number): FriendEntry | undefined {
    return this.m_dictFriendList.find(({ m_iUin }) => m_iUin === uin);
  }

  /**
   * Puts in a new array, so code holding the old one keeps its contents.
   */
  ClearAddList(): void {
    this.m_dictAddList = [];
  }

  ClearRequesList(): void {
    this.m_dictRequestList = [];
  }
}
