/*
 * Shows a level-up whose texts the caller has already prepared. `open` loads the prefab, hands
 * over the model and adds the node to the pop-up layer; `start` copies the texts and looks up the
 * skill just for its picture.
 */
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillPicture } from '#game/castle/wall/wallMarkup';
import { skillById } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Each text goes to the widget of the same name. */
const TEXTS = ['lv0', 'lv1', 'attr1', 'value10', 'value11', 'attr2', 'value20', 'value21', 'desc'] as const;

/**
 * The keys come from `TEXTS`, so a name added there is required in the model and needs a widget in
 * the class.
 */
export interface LevelUpModel {
  skillName: string;
  lvUpData: Record<(typeof TEXTS)[number] | 'id', string>;
}

/** Celebrates a wall skill's new level, until it is tapped away. */
export class WallSkillLevelUpPropCmpt extends UICmpt {
  model: LevelUpModel;
  skillNameLabel: Label;
  kuang: Sprite;
  icon: Sprite;
  lv0: Label;
  lv1: Label;
  attr1: Label;
  value10: Label;
  value11: Label;
  attr2: Label;
  value20: Label;
  value21: Label;
  desc: RichText;

  static open(model: LevelUpModel): void {
    RES.getPrefabAsync(UIe.Prefab.WallSkillLevelUpProp, (error, node) => {
      // A failed load costs only the celebration, as the error is logged and nothing is shown.
      if (!node) {
        console.error(error);
        return;
      }
      // Has to be set before the node is added, because `start` reads it.
      node.getComponent(WallSkillLevelUpPropCmpt)!.model = model;
      TweenUtil.commonLayerPop(node);
      Core.gui.popup.active = true;
      Core.gui.popup.addChild(node);
    });
  }

  override start(): void {
    const { skillName, lvUpData } = this.model;
    this.skillNameLabel.string = skillName;
    for (const name of TEXTS) this[name].string = lvUpData[name];
    const skill = skillById(lvUpData.id);
    if (skill) showSkillPicture(skill, this.kuang, this.icon);
  }
}
