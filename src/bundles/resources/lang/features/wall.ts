/*
 * Supplies the wording for upgrading the wall, equipping its skills and choosing its skins, and
 * publishes the keys as `wall`. The hints come in two kinds because the skills work differently:
 * active ones are dragged onto the battlefield, assist ones act by themselves.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The wall and its skills, in battle and on the castle's page. */
export const texts = {
  wallDragCancel: ['拖回城墙可取消', 'Drag back onto the wall to cancel'],
  wall_durability: ['基础血量', 'Base Health'],
  wall_reduction: ['基础防御', 'Base Defense'],
  wall_upgrade: ['升级', 'Upgrade'],
  wall_raiseStar: ['升星', 'Add Star'],
  wall_max: ['已满级', 'Max Level'],
  wall_assembly: ['装配技能', 'Equip Skills'],
  wall_active: ['主动技能', 'Active'],
  wall_assist: ['辅助技能', 'Assist'],
  wall_activeHint: [
    '战斗中拖到战场上施放，点击装配或卸下',
    'Drag these out in battle. Tap to equip or remove.',
  ],
  wall_assistHint: ['战斗中自动生效，点击装配或卸下', 'These act on their own. Tap to equip or remove.'],
  wall_skill: ['城墙技能', 'Wall Skill'],
  wall_levels: ['等级效果', 'All Levels'],
  wall_skillRaised: ['升级成功', 'Level Up!'],
  wall_skillActivated: ['激活成功', 'Activated!'],
  wall_skins: ['城墙皮肤', 'Wall Skins'],
  wall_skinFound: ['可以解锁', 'Ready to unlock'],
  wall_skinMissing: ['关卡宝箱获得', 'In stage chests'],
  wall_dragHint: ['拖到战场上即可使用', 'Drag it onto the battlefield to use it'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * `wallDragCancel` is written without the underscore that the other keys of this group have,
     * and the union accepts only that exact form.
     */
    wall: keyof typeof texts;
  }
}
