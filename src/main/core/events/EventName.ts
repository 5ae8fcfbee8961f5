import { ownNames } from '#main/core/util/ownNames';

/** Channel SDK, login and player value events, emitted on `EventDispatcher` and `Core.message`. */
export const EventName = {
  ...ownNames(
    'EN_SDK_AD_OPENED',
    'EN_SDK_AD_REWARD',
    'EN_LOGOUT',
    'EventLoadingProgress',
    'EventLoadingProgressHotfix',
    'EventLoadingText',
    'EventHotfixShowText',
    'EventHotfixShowAll',
    'EventHotfixCancel',
    'ACTIVITY_REWARD_RECEIVE',
    'PersistRootNode',
    'ShowMainUI',
    'ChangeNickName',
    'UpdateLevel',
    'UpdateHead',
    'UpdateHeadFrame',
    'UpdateBodyPower',
    'UpdateGemstone',
    'UpdateCoin',
    'UpdateSecretScroll',
    'UpdateEquipUIAttack',
    'updateWorkshopTipsActive',
    'BackpackEquipItemSelectedEvent',
    'updateWearEquipResult',
  ),
  ChangeHeroLevel: 'hero_level_changed',
} as const;
