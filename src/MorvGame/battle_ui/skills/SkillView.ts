/*
 * Shows a skill's icon and card count and keeps the count current by comparing it with the model
 * on each update. No message is needed when a card is added.
 */
import { Component } from '#engine/Component';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { getLabelByPath, getSpriteByPath } from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';

/** One skill of the abyss skill list, with its card count. */
export class SkillView extends Component {
  private _skillModel: CSkillModel | undefined;
  private _oldCount = 0;

  getData(): CSkillModel | undefined {
    return this._skillModel;
  }

  setData(model: CSkillModel): void {
    this._skillModel = model;
    // Also records the count, so that the next update doesn't punch the slot for a number already
    // shown.
    this.showCount(model.cardCount);
    showSkillIcon(getSpriteByPath(this.node, 'Icon')!, model.id);
  }

  override update(): void {
    const model = this._skillModel;
    // A change from 2 to 3 passes once: `showCount` stores the 3, and later updates stop here.
    if (!model || model.cardCount === this._oldCount) return;
    this.showCount(model.cardCount);
    punch(this.node, 1.3);
  }

  doDestroy(): void {
    this.destroy();
  }

  private showCount(count: number): void {
    this._oldCount = count;
    getLabelByPath(this.node, 'Count')!.string = count > 0 ? String(count) : '';
  }
}
