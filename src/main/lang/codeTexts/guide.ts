import type { TextPair } from '#main/lang/codeTexts/CodeTexts';

/** Tutorial guide dialogue. */
export const guide = {
  castle_factory_guide_1: ['工坊已经准备就绪，快来看看吧！', 'The workshop is ready. Come and take a look!'],
  castle_factory_guide_2: [
    '新的工坊需要解锁后才能开始运作',
    'The new workshop requires unlocking before it can begin operations',
  ],
  castle_factory_guide_3: [
    '工坊运作一段时间后即可领取奖励，观看视频可立即领取',
    'The workshop yields rewards after working for a while, or at once by watching a video',
  ],
  wallguide_1: ['信使送来了新的城墙技能！', 'A messenger has brought new skills for the wall!'],
  wallguide_2: ['把炸药包拖到怪物身上！', 'Drag the bomb onto the monsters!'],
  wallguide_3: ['每种技能都有独特的效果，善加利用吧！', 'Each skill has its own effect. Use them well!'],
  gemstone_guide_1: [
    '获得了宝石宝箱钥匙，快去开启宝箱吧！',
    "You've got a gem chest key. Go and open the chest!",
  ],
  gemstone_guide_2: ['获得了新的宝石，镶嵌到装备上吧！', "You've got new gems. Socket them into your gear!"],
  gemstone_guide_3: [
    '每个装备部位都可以镶嵌对应的宝石',
    'Each equipment slot can be socketed with a corresponding gem.',
  ],
  gemstone_guide_4: ['收集更多宝石，让自己变得更强！', 'Collect more gems to grow even stronger!'],
  guide_level_box: ['每颗星都能打开一个宝箱，快领取吧！', 'Every star you earn opens a chest. Take yours!'],
  guide_next_level: ['敌人还在逼近，前往下一关吧！', 'The enemy is still coming. On to the next stage!'],
  guide_castle: ['到城堡里去，让自己变得更强！', 'Visit the castle to grow stronger!'],
  guide_equipment: ['来看看你的装备吧！', 'Take a look at your gear!'],
  guide_equip_slot: ['材料已经足够，强化这件装备吧！', 'You have enough materials to upgrade this piece!'],
  guide_skill_book: ['打开魔法书，升级你的技能！', 'Open the Spellbook and upgrade your spell!'],
  guide_new_skill: [
    '新的技能！选择它，多种技能可以同时施放。',
    'A new spell! Take it: you cast all your spells together.',
  ],
  guide_monster_note: [
    '哥布林来袭：跑得快，但不耐打！',
    'Goblins ahead: quick on their feet, but easy to beat!',
  ],
  guide_skill_card_note: [
    '升级了！选一张卡牌，让技能更强。',
    'Level up! Pick a card to make your spells stronger.',
  ],
  guide_dialog_3001_1: [
    '前哨是黑暗势力登陆的第一站，战斗异常激烈。',
    'The outpost is the first landing point for dark forces, where battles rage fiercely.',
  ],
  guide_dialog_3001_2: [
    '海岸前哨附近发现敌军，急需支援！',
    'Enemy forces have been spotted near the coastal outpost. Reinforcements are urgently needed!',
  ],
  guide_dialog_3002_1: [
    '黑暗势力派出了先锋部队！前线的斥候已经为我们收集了情报！',
    "The dark forces have dispatched their vanguard! We've gathered intelligence on them from our frontline scouts!",
  ],
  guide_dialog_3002_2: [
    '有了这些情报，我们就能更好地对付它们！',
    'With this intelligence, we can fight them more effectively!',
  ],
  guide_dialog_3003_1: [
    '怪物正在冲击城墙！准备战斗！',
    'Monsters are charging the city walls! Prepare for battle!',
  ],
  guide_dialog_3004_1: [
    '击败怪物可以获得经验，积累足够的经验就能强化已有的技能！',
    'Defeating monsters grants experience points. Accumulate enough to enhance your existing spells!',
  ],
  guide_dialog_3005_1: [
    '选择合适的强化，让技能更强大、更华丽！',
    'Choose the right enhancements to make your skills stronger and more spectacular!',
  ],
} satisfies Record<string, TextPair>;
