/*
 * Builds the messages that the client sends, one class per command. `request` makes such a class
 * from a command id and a function that names the arguments; creating an instance stores them as
 * fields and hands the body to `toArray`. The rest of the module is a table of these definitions,
 * grouped by subject, with small shared functions for argument lists that recur. Creating a
 * request does not send it.
 */
import { CRequest } from '#main/legacy/protocol/CRequest';
import { protocol_id as id } from '#main/legacy/protocol/protocol_id';
import { SCHeroEquipRemoveGem } from '#main/legacy/protocol/replies/gems';

/** A request class. `f` creates a request to pass to `C2S.c2s`. */
interface RequestClass<A extends unknown[], F> {
  /**
   * Both ways of creating a request take the same arguments, and the result has the named fields
   * as well as the members of `CRequest`.
   */
  new (...args: A): CRequest & F;
  f(...args: A): CRequest & F;
}

/**
 * Defines the request to a command by the fields that it stores its arguments in. Unless `body` arranges them
 * differently, they are sent in this order.
 */
function request<A extends unknown[], F extends object>(
  command: id,
  fields: (...args: A) => F,
  body: (fields: F) => unknown[] = Object.values,
): RequestClass<A, F> {
  // Each call of `request` creates a class of its own, which closes over its `command`, `fields`
  // and `body`.
  class Request extends CRequest {
    static f(...args: A): Request {
      return new Request(...args);
    }

    constructor(...args: A) {
      super(command);
      // Called once per request, so a side effect in `fields`, as in `CSHeroEquipRemoveGem`,
      // happens once, when the request is created.
      const values = fields(...args);
      // Keeps the arguments readable by name on the request. A field named like a member of
      // `CRequest` would replace it on this instance.
      Object.assign(this, values);
      // With the default `Object.values`, the order of keys in the object literal is the order in
      // the message, so reordering them changes what is sent. `CSPlayAdEvent.f(7, 30, true)`
      // passes 7, 30, true.
      this.toArray(...body(values));
    }
  }
  // The cast is needed because the type checker cannot see the fields that `Object.assign` adds.
  return Request as unknown as RequestClass<A, F>;
}

/**
 * Gives a request without fields, whose body is therefore empty.
 */
const nothing = () => ({});
/**
 * Shared by the avatar and its border; only the command tells the two requests apart.
 */
const icon = (_iconID: number) => ({ _iconID });
const fashion = (_fashionID: number) => ({ _fashionID });
const equipment = (_heroId: number, _equipId: number) => ({ _heroId, _equipId });
const workshop = (_type: number) => ({ _type });

// The player

export const CSChangeHead = request(id.SET_AVATAR_ICON, icon);
export const CSChangeHeadFrame = request(id.SET_AVATAR_BORDER, icon);
export const CSChangeNick = request(id.CHANGE_NICK, (_nickName: string) => ({ _nickName }));
export const CSGetAvatar = request(id.GET_AVATAR_INFO, nothing);
export const CSPlayAdEvent = request(
  id.MSG_LOGIC_AD_PLAY_EVENT,
  (_adId: number, _seconds: number, _finish: boolean) => ({ _adId, _seconds, _finish }),
);

// Outfits

export const CSEquipFashion = request(id.MSG_LOGIC_EQUIP_FASHION, fashion);
export const CSEquipFashionSkill = request(
  id.MSG_LOGIC_EQUIP_FASHION_SKILL,
  (_pos: number, _fashionId: number) => ({ _pos, _fashionId }),
);
export const CSFashionUnlock = request(id.MSG_LOGIC_FASHION_UNLOCK, fashion);
export const CSFashionUpStar = request(
  id.MSG_LOGIC_FASHION_UP_STAR,
  (_fashionID: number, _consFirst: boolean) => ({ _fashionID, _consFirst }),
);

// Gems and equipment

export const CSGemInlaySchemeChange = request(
  id.MSG_LOGIC_HERO_EQUIP_JEWEL_SCHEME_CHANGE,
  (_heroId: number, _inlayScheme: number) => ({ _heroId, _inlayScheme }),
);
export const CSGemLock = request(id.MSG_LOGIC_JEWEL_LOCK, (_gemstoneId: number, _lock: boolean) => ({
  _gemstoneId,
  _lock,
}));
export const CSGemMerge = request(id.MSG_LOGIC_JEWEL_MIX_ONE_KEY, (gemstones: unknown[]) => ({
  gemstones,
}));
/**
 * The list travels as one element: [4, 9] is passed as a single nested array, not as two values.
 */
export const CSGemRework = request(id.MSG_LOGIC_JEWEL_REWORK, (_ids: number[]) => ({ _ids }));
export const CSHeroEquipInlayGem = request(
  id.UPGRADE_HERO_EQUIPMENT_JEWEL,
  (_heroId: number, _gemId: number, _inlayPos: number) => ({ _heroId, _gemId, _inlayPos }),
);
export const CSHeroEquipRemoveGem = request(
  id.MSG_LOGIC_HERO_UNEQUIP_JEWEL,
  (_heroId: number, _equipId: number, _gemPos: number, gemstoneId: number) => {
    // The gemstone's id is not sent. It is left on the reply class, where code dealing with the
    // answer can find it. The field is static, so it holds the id from the request created last.
    SCHeroEquipRemoveGem.removeGemstoneId = gemstoneId;
    // Leaving out `gemstoneId` keeps it from becoming a field and, through `Object.values`, from
    // entering the body.
    return { _heroId, _equipId, _gemPos };
  },
);
export const CSHeroEquipUpgrade = request(id.UPGRADE_HERO_EQUIPMENT_LEVEL, equipment);
export const CSHeroEquipUpgradeMax = request(id.UPGRADE_HERO_EQUIPMENT_MAX_LEVEL, equipment);

// Levels

export const CSFightLevel = request(id.FIGHT_LEVEL, (_levelId: number) => ({ _levelId }));
export const CSFightLevelUpgrade = request(
  id.MSG_LOGIC_FIGHT_LEVEL_UPGRADE,
  (_levelId: number, _dropIdx: number) => ({ _levelId, _dropIdx }),
);
/**
 * The last two values are sent as a nested pair, which is why this request has its own `body`.
 * Arguments 12, true, 80, 45 become [12, true, [80, 45]], while the request itself keeps four flat
 * fields.
 */
export const CSFightEnd = request(
  id.FIGHT_LEVEL_GIFT,
  (_levelId: number, _pass: boolean, _remainHP: number, _defendTime: number) => ({
    _levelId,
    _pass,
    _remainHP,
    _defendTime,
  }),
  ({ _levelId, _pass, _remainHP, _defendTime }) => [_levelId, _pass, [_remainHP, _defendTime]],
);
export const CSLevelStarAward = request(
  id.MSG_LOGIC_LEVEL_START_AWARD,
  (_levelId: number, _star: number) => ({ _levelId, _star }),
);
export const CSSweepLevel = request(id.SWEEP_LEVEL, (_level: number, _times: number) => ({
  _level,
  _times,
}));
export const CRequestRevoltRoadStage = request(id.MSG_LOGIC_REVOLT_ROAD_STAGE, (m_iIndex: number) => ({
  m_iIndex,
}));
export const CRequestRevoltRoadTask = request(
  id.MSG_LOGIC_REVOLT_ROAD_TASK,
  (m_iType: number, m_iIndex: number) => ({ m_iType, m_iIndex }),
);

// Mail, shop and workshops

export const CSMailData = request(id.GET_USER_MAIL, nothing);
export const CSReadUserMail = request(id.READ_USER_MAIL, (mailId: number) => ({ mailId }));
export const CSRewardMail = request(id.GET_USER_MAIL_BONUS, (_arr: number[]) => ({ _arr }));
export const CRequestCommodityPray = request(
  id.MSG_LOGIC_COMMODITY_PRAY,
  (m_iCommodityId: number, m_iCardId: number) => ({ m_iCommodityId, m_iCardId }),
);
export const CSWorkshopHarvest = request(id.MSG_LOGIC_WORKSHOP_HARVEST, workshop);
export const CSWorkshopUpgrade = request(id.MSG_LOGIC_WORKSHOP_UPGRADE, workshop);
export const CSWorkshopUpgradeSpeedup = request(id.MSG_LOGIC_WORKSHOP_UPGRADE_SPEEDUP, workshop);
