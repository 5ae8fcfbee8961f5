/*
 * Lists the outfit skills with their state and lets the player place one or take it out. Each time
 * the list is enabled or a skill changes, all rows are thrown away and built again from the outfit
 * table and the player's records. A row's state decides its caption, its button picture and
 * whether a tap has an effect. A tap only sends the toggle on; the list changes when the message
 * about it comes back.
 */
import type { SpriteFrame } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { toggleSkill } from '#game/hero/fashion/fashionRequests';
import {
  type Fashion,
  isPlaced,
  type SkinSkill,
  skillOf,
  starOf,
  wornFashion,
} from '#game/hero/fashion/fashionRules';
import { showFigure, showSkillIcon, skillText, skillTitle } from '#game/hero/fashion/fashionViews';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { UICell } from '#main/ui/UICell';

/** Higher states are listed first. */
enum SkillState {
  /**
   * The numbers matter: they sort the list and also pick the picture of a row's button.
   */
  Locked,
  Owned,
  Placed,
}

/**
 * What one row needs to draw itself, worked out before any node is created.
 */
interface Entry {
  skill: SkinSkill;
  /** The outfit that sets the skill's level. */
  fashion: Fashion;
  lock: SkillState;
}

const CAPTIONS: Record<SkillState, CodeTextKey> = {
  [SkillState.Locked]: 'castle_workshop_tips_10',
  [SkillState.Owned]: 'fashion_tips_15',
  [SkillState.Placed]: 'fashion_tips_16',
};

/** The list of outfit skills, each of which can be placed in the current plan or taken out. */
export class FashionSkillUICmpt extends UICell {
  /**
   * The row that is cloned for each skill.
   */
  item: Node;
  list: ScrollView;
  tips: Label;
  skin: Sprite;
  /** The row button's pictures: can be placed, placed, locked. */
  sf_on: SpriteFrame;
  sf_off: SpriteFrame;
  sf_hs: SpriteFrame;
  red1: Node;
  red2: Node;
  red3: Node;

  override onEnable(): void {
    this.listen(Core.message, 'UpdateSkinSkill', this.updateList);
    // The default picture stands in when no outfit is worn or the worn one has no image.
    showFigure(this.skin, wornFashion()?.image || 'sk_default_icon');
    this.updateList();
  }

  updateList(): void {
    // The entries are kept in a variable because their number also decides whether the hint for an
    // empty list is shown.
    const entries = listSkills();
    this.list.content!.destroyAllChildren();
    for (const entry of entries) this.tryAddListItem(entry);
    this.tips.string = lang.format('skinNoSkillTips');
    this.tips.node.active = entries.length === 0;
    for (const [i, red] of [this.red1, this.red2, this.red3].entries()) {
      // The player's data counts these from 1, so red1 at index 0 asks for number 1.
      red.active = SPlayer.Inst.hSkin.getItemRed(i + 1);
    }
  }

  tryAddListItem({ skill, fashion, lock }: Entry): void {
    const row = cloneNode(this.item);
    const part = (path: string) => row.getChildByPath(path)!;
    const write = (path: string, text: string) => {
      part(path).getComponent(Label)!.string = text;
    };
    // A skill whose outfit has no star yet is described as it would be at star 1.
    const star = starOf(fashion.id) || 1;
    write('skillName', skillTitle(skill, star));
    write('skillDesc', skillText(skill, star));
    write('source', fashion.name);
    write('btn/TranslateLabel', textByKey(CAPTIONS[lock]));
    showSkillIcon(part('skillFrame/skillIcon'), skill.icon);
    // The array follows the order of SkillState: 0 is locked, 1 owned and 2 placed. A new state
    // needs a picture at the same position.
    part('btn').getComponent(Sprite)!.frame = [this.sf_hs, this.sf_on, this.sf_off][lock];
    // The red point invites the player to place a skill, so it needs both an unplaced skill and a
    // slot id from the player's data.
    part('btn/redPoint').active = lock === SkillState.Owned && SPlayer.Inst.hSkin.getSlotId() !== null;
    // The state is fixed when the row is built. A later change reaches the button because
    // updateList replaces the row.
    part('btn').on('click', () => this.useSkill(skill.id, lock));
    row.name = skill.id;
    row.active = true;
    this.list.content!.addChild(row);
  }

  useSkill(skillId: string, lock: SkillState): void {
    // A locked row still takes the tap but sends nothing.
    if (lock !== SkillState.Locked) toggleSkill(skillId);
  }
}

/** Returns each skill once, however many outfits carry it. */
function listSkills(): Entry[] {
  // The key is the skill's id, so a second outfit with the same skill overwrites the entry. The
  // entry keeps the place in the order that it got from the first one.
  const entries = new Map<string, Entry>();
  for (const carrier of ExcelMPlayerSkin.Inst.getAllListData()) {
    const skill = skillOf(carrier);
    if (!carrier.image || !skill) continue;
    // The player's data names the outfit that counts for the skill. Without one the carrier of
    // this row is used, and its star decides between owned and locked.
    const fashion = SPlayer.Inst.hSkin.getSkinOfSkill(skill.id) ?? carrier;
    const unplaced = starOf(fashion.id) > 0 ? SkillState.Owned : SkillState.Locked;
    // Being placed outranks the other two states, whatever the star is.
    entries.set(skill.id, { skill, fashion, lock: isPlaced(skill.id) ? SkillState.Placed : unplaced });
  }
  // Placed skills (2) come before owned (1) and locked ones (0). The sort is stable, so skills in
  // the same state stay in table order.
  return [...entries.values()].sort((a, b) => b.lock - a.lock);
}
