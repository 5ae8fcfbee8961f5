/*
 * Opens the gem and outfit screens with made-up data, without a server. Tables are built in
 * memory, and invented notifications go through the protocol handler to fill the player's stores.
 * Each sample does this before it opens its screen, and some then tap a button to show a further
 * state.
 */
import { JsonAsset } from '#engine/assets';
import { input } from '#engine/input';
import { stage } from '#engine/Stage';
import { openFashionSkills } from '#game/legacy/fashion/openFashionSkills';
import { openGemDetail, openGemWorkshop } from '#game/legacy/gems/openGems';
import { Core } from '#main/core/Core';
import { setSkillLevel } from '#main/core/older/common/CommonFunctionEx';
import '#main/legacy/allModules';
import { ProtocolManager } from '#main/legacy/protocol/ProtocolManager';
import { protocol_id as push } from '#main/legacy/protocol/protocol_id';
import { ExcelFactory } from '#main/legacy/template/tables/ExcelFactory';
import { EQUIP_SLOTS, EquipType } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelFashions } from '#main/tables/older/ExcelFashions';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const QUALITIES = [1, 2, 3, 4, 5, 6, 7];
/**
 * The order matters: the fashion with id 2 belongs to the second skill, 105.
 */
const SKILLS = [101, 105, 141, 146];

/** The id of the sample gem of a slot and a quality. */
export const gemOf = (slot: number, quality: number): number => 50_000 + 10 * slot + quality;

/** Fills the tables of the older template, whose files don't exist, and tells of a player with gems and outfits. */
export function becomeOlderPlayer(): void {
  // The tables are filled once, while the notifications below are sent at every call.
  if (!ExcelGemstones.Inst.gems.length) fillTables();
  // Five gems for each slot, of qualities 2 to 6. A slot numbered 1 would get 50012 to 50016.
  const sockets = EQUIP_SLOTS.map((slot) => [2, 3, 4, 5, 6].map((quality) => gemOf(slot, quality)));
  const gems = EQUIP_SLOTS.flatMap((slot) => QUALITIES.map((quality) => gemOf(slot, quality)));
  // The second number runs from 1 to 6 and starts again, so the seventh gem gets 1.
  for (const [i, gem] of gems.entries()) tell(push.MSG_LOGIC_NOTIFY_ITEM_DATA, [[gem, 1 + (i % 6)]]);
  tell(push.MSG_LOGIC_NOTIFY_HERO_DATA, [[1, 30, 0, 0, ...EQUIP_SLOTS, sockets]]);
  for (const [i, skill] of SKILLS.entries()) {
    tell(push.MSG_LOGIC_NOTIFY_FASHION, [[i + 1, i]]);
    setSkillLevel(skill, 10 + i);
  }
  tell(push.MSG_LOGIC_NOTIFY_FASHION_DATA, [[3, 1, 0, 0]]);
  SPlayer.Inst.base.level = 32;
}

/**
 * Hands the body straight to the protocol handler, so nothing is sent over the network.
 */
function tell(command: push, body: unknown): void {
  ProtocolManager.getInstance().handlerProtocol(body, command);
}

function fillTables(): void {
  // `attr_index` is the slot, so the gems of one slot share it at every quality.
  const item = EQUIP_SLOTS.flatMap((slot) =>
    QUALITIES.map((grade) => ({ id: gemOf(slot, grade), equip_type: slot, grade, attr_index: slot })),
  );
  const index = SKILLS.map((id) => ({ skill_index: id, skill_icon: id }));
  const files = { jewel: { items: { item } }, skill_unlock: { skill_unlock: { index } } };
  for (const [name, json] of Object.entries(files))
    ExcelFactory.Inst.excelConfigFactory(Object.assign(new JsonAsset('excel', name), { json }));

  // `map` makes a new array, so sorting leaves `gemstoneList` in its order. The longest text comes
  // first and goes to id 0.
  const words = Morv.gemSystem.gemstoneList.map(({ desc }) => desc).sort((a, b) => b.length - a.length);
  // Replaces the lookup on the shared instance, so it stays in force for later samples too.
  Object.assign(ExcelAttrIndex.Inst, { getAttrDataByID: (id: number) => ({ id, desc: words[id] }) });
  Object.assign(ExcelFashions.Inst, {
    // Ids count from 1: id 1 gives the icon `skill_1001` and skill 101.
    getFashionById: (id: number) => ({
      fashionBase: { fashionId: id, res: `skill_${1000 + id}`, skillID: SKILLS[id - 1], attr1: id },
      fashionUpgrade: SKILLS.map((skill1Attr1) => ({ skill1Attr1 })),
    }),
  });
}

/** Opens the workshop with this many gems of one kind in the cauldron. */
async function openWith(count: number): Promise<void> {
  becomeOlderPlayer();
  await openGemWorkshop();
  for (let i = 0; i < count; i++)
    Core.message.dispatchEvent('event_begin_gemstone', String(gemOf(EquipType.Wand, 4)));
}

/**
 * Touches and releases at the same point, which makes a tap. The node has to be in the tree
 * already, so call this only after the screen has opened.
 */
function press(name: string): void {
  const { x, y } = stage.root.find(name)!.worldPosition;
  input.touchStart(1, x, y);
  input.touchEnd(1, x, y);
}

export const samples: ScreenSamples = {
  'Gems/Workshop': [{ open: () => openWith(4) }, { open: () => openWith(0).then(() => press('BtnAll')) }],
  'Gems/Detail': {
    open() {
      becomeOlderPlayer();
      // The gem is looked up in the backpack, which `becomeOlderPlayer` has to fill first.
      return openGemDetail(Morv.backpackSystem.getGemstoneById(gemOf(EquipType.Wand, 7))!);
    },
  },
  'Fashion/Skills': [
    {
      open() {
        becomeOlderPlayer();
        return openFashionSkills();
      },
    },
    {
      async open() {
        becomeOlderPlayer();
        await openFashionSkills();
        press('SkillIcon_2');
      },
    },
  ],
};
