/*
 * Enables skins with copies of their items, raises their stars, and assigns skins and skin skills
 * to the equipment plans. Wearing is stored on the skins themselves, in `isUsed` and `planList`,
 * while skills sit in `useSkill` by plan and slot. A new player starts with the default skin on in
 * every plan.
 */
import { skinContracts } from '#main/net/contracts/skin';
import { PLANS } from '#main/player/equipment/EquipConst';
import { DEFAULT_SKIN, MAX_SKIN_STAR, SKIN_COPIES } from '#main/player/hero/skinConst';
import type { SkinSkillSlot } from '#main/player/records';
import type { World } from '#server/commands/command';
import { type Call, implement, openFrom } from '#server/commands/command';
import { family } from '#server/family';
import { grantAvatar } from '#server/player/heads';
import { pay } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

/**
 * Enabling a skin and raising its star cost the same number of copies. The row names the item to
 * pay with, so an unknown skin is refused here.
 */
const payCopies = (call: Call, skinId: string): void => {
  const row = call.tables.row('PlayerSkin', skinId);
  demand(row, ReplyCode.NotPossible, `There is no skin ${skinId}`);
  pay(call, [{ id: String(row.itemID), count: SKIN_COPIES }]);
};

/**
 * The skin only has to be enabled, not worn, so a skill can be used along with the looks of
 * another skin.
 */
const ownsSkill = ({ player, tables }: Call, skillId: string): boolean =>
  tables
    .rows('PlayerSkin')
    .some(
      (row) => String(row.skill) === skillId && player.character.skin.skinList[String(row._id)]?.isEnable,
    );

/**
 * Both setting and removing a skill go through this check, so the content of a locked slot cannot
 * be changed by either.
 */
function slotOf(player: PlayerState, planId: number, slotId: number): SkinSkillSlot {
  const slot = player.character.skin.useSkill[planId][slotId];
  demand(slot.isLock === 0, ReplyCode.Locked, `Slot ${slotId} is not open`);
  return slot;
}

export const skinCommands = implement(skinContracts, {
  skin_list: (_, { player }) => ({ skinList: player.character.skin.skinList }),

  skin_enable: ({ skinId }, call) => {
    const { skinList } = call.player.character.skin;
    // An enabled skin must be refused, since the new record below would set its stars back to 1
    // and lose its plans.
    demand(!skinList[skinId], ReplyCode.NotPossible, `Skin ${skinId} is enabled already`);
    payCopies(call, skinId);
    skinList[skinId] = { skinId, isUsed: false, isEnable: true, star: 1, planList: {} };
    grantAvatar(call.player, call, call.tables.row('PlayerSkin', skinId)?.head);
    return { skinInfo: skinList[skinId], headInfo: call.player.character.global.headerInfo };
  },

  skin_upStar: ({ skinId }, call) => {
    const skin = call.player.character.skin.skinList[skinId];
    demand(skin, ReplyCode.NotOwned, `Skin ${skinId} is not enabled`);
    demand(skinId !== DEFAULT_SKIN, ReplyCode.NotPossible, 'The default skin has no stars');
    demand(skin.star < MAX_SKIN_STAR, ReplyCode.AtHighest, 'The highest star is reached');
    payCopies(call, skinId);
    skin.star++;
    return { skinInfo: skin };
  },

  skin_used: ({ planId, skinId }, { player }) => {
    const { skinList } = player.character.skin;
    demand(skinList[skinId], ReplyCode.NotOwned, `Skin ${skinId} is not enabled`);
    for (const skin of Object.values(skinList)) {
      // `isUsed` marks just the skin put on last, whatever the plan. The plan is taken from every
      // skin first, so that it belongs to one skin. If A has plans 1 and 2 and B is put on in plan
      // 2, A keeps plan 1 but is no longer `isUsed`.
      skin.isUsed = skin.skinId === skinId;
      delete skin.planList[planId];
    }
    skinList[skinId].planList[planId] = { planId };
    return { skinList };
  },

  skin_useSkill: (wanted, call) => {
    const { planId, slotId, skillId } = wanted;
    demand(ownsSkill(call, skillId), ReplyCode.NotOwned, `No enabled skin has skill ${skillId}`);
    const { useSkill } = call.player.character.skin;
    // A skill may fill only one slot of a plan. Moving it from slot 1 to slot 3 sets slot 1 to 0,
    // the mark of an empty slot; other plans are untouched.
    for (const slot of Object.values(useSkill[planId]))
      if (String(slot.skillId) === skillId) slot.skillId = 0;
    slotOf(call.player, planId, slotId).skillId = skillId;
    return { useSkill };
  },

  skin_removalSkill: ({ planId, slotId }, { player }) => {
    slotOf(player, planId, slotId).skillId = 0;
    return { useSkill: player.character.skin.useSkill };
  },

  skin_selUseSkillPlan: ({ planId }, { player }) => {
    player.character.skin.useSkillPlan = planId;
  },
});

/**
 * Without a table row for the default skin the player starts with none. Its star is 0, unlike the
 * 1 of enabled skins, and `skin_upStar` refuses to raise it.
 */
function wearPlainSkin({ character }: PlayerState, { tables }: World): void {
  const skinId = DEFAULT_SKIN;
  if (!tables.row('PlayerSkin', skinId)) return;
  const planList = keyed(PLANS, (planId) => ({ planId }));
  character.skin.skinList[skinId] = { skinId, isUsed: true, isEnable: true, star: 0, planList };
}

export default family({
  // The hero's page leads to the outfits.
  commands: openFrom('Equipment_Unlock', skinCommands, 'skin_list'),
  blank: {
    character: {
      skin: {
        useSkillPlan: 1,
        useSkill: keyed(PLANS, () => keyed([1, 2, 3], () => ({ skillId: 0 as const, isLock: 0 as const }))),
        skinList: {},
      },
    },
  },
  begin: wearPlainSkin,
});
