/*
 * Opens a scrolling list of the cards that start from one skill. `setOptions` just notes the
 * skill; the next update clears the old faces and queues the card ids, and that update and the
 * following ones each take one id from the queue. This spreads the cost of building the cards over
 * several frames.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { SkillCardView } from '#game/battle/cards/list/SkillCardView';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { ExcelMSyntheticAtlas } from '#main/tables/skills/ExcelMSyntheticAtlas';
import { MBaseView } from '#main/ui/MBaseView';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Lists the special cards that a skill can grow into. It adds one face per frame. */
export class SpecialSkillsView extends MBaseView {
  static open(skillId: number): void {
    openPopup(UIID.SpecialSkillsList, SpecialSkillsView, (view) => view.setOptions({ skillId }));
  }

  private skillId = 0;
  private isDirty = false;
  /**
   * Card ids still to be built, in the order of the table's rows.
   */
  private waiting: number[] = [];
  /**
   * The clones made so far. The template isn't among them, so it survives a rebuild.
   */
  private faces: Node[] = [];

  setOptions({ skillId }: { skillId: number }): void {
    this.skillId = skillId;
    this.isDirty = true;
  }

  override onLoad(): void {
    BtnUtil.btnTween(this.getNode('Container/CloseBtn')!, () => this.close());
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.close());
    this.setLabelStr(this.getNode('Container/titleBg/Label'), textByKey('secret_script_title_01'));
    this.setLabelStr(this.getNode('Container/Note'), textByKey('secret_script_note_01'));
    TweenUtil.commonLayerPop(this.node, 'Container');
  }

  override update(): void {
    // The queue is refilled before a card is taken, so the first card of a new skill appears in
    // the same frame.
    if (this.isDirty) this.buildSelf();
    this.buildOneCard();
  }

  buildSelf(): void {
    this.isDirty = false;
    // `splice(0)` empties the field and returns the old faces in one step, so no destroyed node
    // stays in it.
    for (const face of this.faces.splice(0)) face.destroy();
    const rows = ExcelMSyntheticAtlas.Inst.getDataByInitialSkills(this.skillId);
    // Several rows can lead to the same card. Rows for 5, 5 and 7 give the queue 5, 7, which takes
    // two frames to build.
    this.waiting = [...new Set(rows.map(({ skillID }) => skillID))];
  }

  buildOneCard(): void {
    const cardId = this.waiting.shift();
    // The queue is empty on most frames once the list is complete, and then there is nothing to
    // do.
    if (cardId === undefined) return;
    const content = this.getNode('Container/ScrollView/view/content')!;
    const face = cloneNode(content.getChildByName('PrefabNode')!);
    face.name = `Card${cardId}`;
    face.active = true;
    face.addComponent(SkillCardView).setOptions({ cardId, canClick: true, activated: 1 });
    content.addChild(face);
    this.faces.push(face);
  }

  override close(): void {
    Core.gui.remove(UIID.SpecialSkillsList);
  }
}
