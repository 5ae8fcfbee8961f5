import { ownNames } from '#main/core/util/ownNames';

/** Channel SDK, login and player value events, emitted on `EventDispatcher` and `Core.message`. */
export const EventName = {
  ...ownNames(
    'EN_SDK_AD_OPENED',
    'EN_SDK_AD_REWARD',
    'EN_LOGOUT',
    'ChangeNickName',
    'UpdateEquipUIAttack',
    'BackpackEquipItemSelectedEvent',
    'updateWearEquipResult',
  ),

  // Nothing uses the names below

  ...ownNames(
    'EventLoadingProgress',
    'EventLoadingProgressHotfix',
    'EventLoadingText',
    'EventHotfixShowText',
    'EventHotfixShowAll',
    'EventHotfixCancel',
    'ACTIVITY_REWARD_RECEIVE',
    'PersistRootNode',
    'ShowMainUI',
    'UpdateLevel',
    'UpdateHead',
    'UpdateHeadFrame',
    'UpdateBodyPower',
    'UpdateGemstone',
    'UpdateCoin',
    'UpdateSecretScroll',
    'updateWorkshopTipsActive',
  ),
  ChangeHeroLevel: 'hero_level_changed',
} as const;
