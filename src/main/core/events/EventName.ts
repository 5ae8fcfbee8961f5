import { ownNames } from '#main/core/util/ownNames';

/** Events of the channel layer, the login and the player's values, on `EventDispatcher` and `Core.message`. */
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
