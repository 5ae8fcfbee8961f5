/*
 * Labels the buttons and input fields for monsters, debuffs, gems and speed in battle, and derives
 * the allowed keys from the same object. Units differ between fields and stand only in the label:
 * gm_damagePercentage is in ‰, so 50 means 5%, while gm_lifePercentage is in %, so 50 means half.
 * For gm_time only the English names seconds. Some wordings repeat, as "Gems" does for gm_gems and
 * gm_gemList, so look a label up by its key and not by its words.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The developers' panels in battle. */
export const texts = {
  gm_stop: ['停止移动', 'Freeze'],
  gm_remove: ['清除怪物', 'Kill All'],
  gm_range: ['显示范围', 'Ranges'],
  gm_stopCreate: ['停止出怪', 'Hold Back'],
  gm_cardWheel: ['BOSS抽卡', 'Boss Wheel'],
  gm_cardSelect: ['GM抽卡', 'Card Pick'],
  gm_monsters: ['GM怪物', 'Monsters'],
  gm_skills: ['GM技能', 'Skills'],
  gm_forget: ['移除技能', 'Drop Skill'],
  gm_debuffs: ['DEBUFF', 'Debuffs'],
  gm_gems: ['GM宝石', 'Gems'],
  gm_pass: ['通关', 'Win'],
  gm_speed: ['{val}倍速', 'Speed {val}'],

  gm_monsterTitle: ['怪物GM', 'Monsters'],
  gm_monster: ['怪物{val}', 'Monster {val}'],
  gm_hp: ['初始血量', 'Health'],
  gm_speedY: ['初始速度', 'Speed'],
  gm_damage: ['初始伤害', 'Damage'],
  gm_perWave: ['每波数量', 'Per Wave'],
  gm_spawnNow: ['立即生成', 'Send Now'],
  gm_spawn: ['生成', 'Send'],
  gm_override: ['覆盖所有新怪物', 'All new monsters'],
  gm_spawnById: ['按编号生成', 'Any monster'],

  gm_newDebuff: ['生成DEBUFF', 'New Debuff'],
  gm_clearDebuffs: ['清除所有DEBUFF', 'Clear All'],
  gm_apply: ['生效', 'Apply'],
  gm_unknownDebuff: ['无效DEBUFF', 'No preset'],
  gm_debuffId: ['id', 'id'],
  gm_time: ['持续时间', 'Seconds'],
  gm_radius: ['范围', 'Radius'],
  gm_traction: ['牵引力范围', 'Pull Radius'],
  gm_tractionForce: ['牵引力', 'Pull Force'],
  gm_probability: ['触发概率‰', 'Chance ‰'],
  gm_percentage: ['提升比例‰', 'Strength ‰'],
  gm_distance: ['击退距离', 'Distance'],
  gm_interval: ['攻击间隔', 'Interval'],
  gm_count: ['次数&数量', 'Count'],
  gm_magnification: ['减速效果', 'Slow'],
  gm_damagePercentage: ['伤害比例‰', 'Damage ‰'],
  gm_lifePercentage: ['生命伤害%', 'Health %'],
  gm_ignite: ['引燃', 'Ignite'],
  gm_knockBack: ['击退', 'Knock back'],
  gm_deathBlast: ['死亡后爆炸', 'Explode on death'],
  gm_frostbite: ['冻伤', 'Frostbite'],
  gm_paralysis: ['麻痹', 'Paralysis'],
  gm_slow: ['减速', 'Slow'],
  gm_stun: ['晕眩', 'Stun'],

  gm_gemList: ['宝石列表', 'Gems'],
  gm_addGem: ['添加宝石', 'Add by id'],
  gm_resetGems: ['重置', 'Reset'],
  gm_clearGems: ['清除所有', 'Clear All'],
  gm_add: ['添加', 'Add'],
  gm_delete: ['删除', 'Remove'],
  gm_allGems: ['全', 'All'],
  gm_gemId: ['宝石ID', 'Gem id'],
  gm_quality: ['品质', 'Quality'],
  gm_qualityRange: ['品质{val}', 'Quality {val}'],
  gm_trigger: ['触发器{val}', 'Trigger {val}'],

  gm_strikeBack: ['反击近战', 'Strike Back'],
  gm_throwBack: ['反弹箭矢', 'Throw Back'],
  gm_dodge: ['免疫攻击', 'Dodge'],
  gm_lasers: ['奥术激光', 'Lasers'],
  gm_whirlwinds: ['旋风', 'Whirlwinds'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The union follows the object: a new entry joins it without an edit here. The group name must
     * stay unique among all the files that extend TextKeys, since a second property "gm" with
     * another type is a compile error.
     */
    gm: keyof typeof texts;
  }
}
