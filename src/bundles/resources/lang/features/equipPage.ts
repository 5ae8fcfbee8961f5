/*
 * Carries the texts for browsing gear, gems and items and for enhancing, refining and raising
 * quality, and makes their keys one group. Line breaks are part of the wording, as in forgeLimit,
 * where the reason comes first and the way out on the next line; keep them in both languages.
 * forgeAttackPlus ends in a plus sign so that a number can follow, while forgeNextBonus holds its
 * number itself: 10 gives "Bonus at +10".
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The equipment page and the forge. */
export const texts = {
  equipTabGear: ['装备', 'Gear'],
  equipTabGems: ['宝石', 'Gems'],
  equipTabBag: ['背包', 'Items'],
  equipPlans: ['方案', 'Plans'],
  equipFilter: ['筛选', 'Filter'],
  equipFilterSlot: ['部位', 'Slot'],
  equipFilterFamily: ['属性', 'Attribute'],
  equipDismantle: ['分解', 'Dismantle'],
  equipNoPieces: [
    '没有闲置的装备\n通关和开宝箱可以获得',
    'No spare gear here.\nWin stages and open chests to find some.',
  ],
  equipNoGems: ['没有闲置的宝石\n通关可以获得', 'No spare gems here.\nWin stages to find some.'],
  equipNoItems: ['背包是空的', 'Your backpack is empty.'],
  equipBagHint: ['点击物品查看用途', 'Tap an item to see what it is for'],
  equipTotals: ['属性总览', 'All Attributes'],
  equipPower: ['战力', 'Power'],
  equipScore: ['评分', 'Score'],
  equipLevel: ['等级', 'Slot level'],
  equipQuality: ['品质', 'Quality'],
  forgeTitle: ['装备强化', 'Forge'],
  forgeEnhance: ['强化', 'Enhance'],
  forgeWash: ['洗练', 'Refine'],
  forgeGoWash: ['前往洗练', 'Go to Refine'],
  forgeQuality: ['升品', 'Quality Up'],
  forgeAllLevels: ['一键升到最高', 'Raise as far as I can afford'],
  forgeBonus: ['当前加成', 'Bonus now'],
  forgeNextBonus: ['强化至+{val}解锁', 'Bonus at +{val}'],
  forgeLimit: [
    '已达这件装备的等级上限\n升品或更换装备后可继续强化',
    'This piece is at its level limit.\nRaise its quality or wear a better one.',
  ],
  forgeAllAtLimit: ['装备都已达到等级上限', 'All your gear is at its level limit'],
  forgeNoDrawings: ['图纸不足', 'Not enough blueprints'],
  forgeNow: ['当前属性', 'Now'],
  forgeRolled: ['新属性', 'New roll'],
  forgeRollHint: ['洗练出新属性\n满意再替换', 'Roll new attributes.\nKeep only what you like.'],
  forgeWashLater: [
    '高品质的装备才有可洗练的附加属性\n先升品，或换上更好的装备',
    'Only finer gear has attributes to roll.\nRaise its quality or wear a better piece.',
  ],
  forgeSpecialChance: ['出现特效概率：', 'Chance of a special effect:'],
  forgeKeep: ['替换', 'Keep New'],
  forgeLockedOver: [
    '特效已锁定：先解锁，或重新洗练',
    'The special effect is locked: unlock it, or roll again',
  ],
  forgeSkip: ['跳过动画', 'Skip animation'],
  forgeEnhanced: ['强化成功', 'Enhanced!'],
  forgeActivated: ['激活成功', 'Activated!'],
  forgeAttackPlus: ['攻击力+', 'ATK +'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The name equipPage labels the group and isn't part of the keys, which begin with equip or
     * forge. Renaming a key above changes this union at once, so a use typed by it fails to
     * compile instead of lacking its text at run time.
     */
    equipPage: keyof typeof texts;
  }
}
