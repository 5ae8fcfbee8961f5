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
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    gm: keyof typeof texts;
  }
}
