/** Constants of the legacy layer, apart from the tuning values of equipment and gems. */
export class Constants {
  /** The older template's diamonds and gold. */
  static readonly ITEM_ID_CASH = '1';
  static readonly ITEM_ID_GOLD = '4';
  static readonly ITEM_ID_EXP_STRING = '20001';

  static readonly FriendStatus_request = 0;
  static readonly FriendStatus_friend = 1;
  static readonly FriendStatus_deny = 2;
  static readonly FriendStatus_blacklist = 3;
  static readonly FriendStatus_blacklisteach = 4;

  static readonly MAX_NAME_LENGTH_NUMBER = 8;
  static readonly WIFE_INTIMACY = 'intimacy';
  static readonly WIFE_CHARM = 'charm';
  static readonly NO_IMAGE = 'noImage';
  static readonly TALENT_ITEM_TYPE = 'q';
  static readonly PVP_EXP_ITEM_TYPE = 'PS';
  static readonly ARENA_ERTER_RECORD_NEED = 20;
}
