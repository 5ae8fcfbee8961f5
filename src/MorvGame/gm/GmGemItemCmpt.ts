import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { describeGem, isGem, lowestQuality } from '#game/gm/gemQualities';
import { addTrigger, removeTrigger, replaceTrigger } from '#game/gm/gemTriggers';
import { numberIn } from '#game/gm/numberIn';
import { gemTrigger } from '#game/rules/triggers/sources';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { MathUtil } from '#main/core/util/MathUtil';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

export interface GemRow {
  /** The id of a gem or of another source. Some triggers have none. */
  readonly gemId?: string;
  quality: number;
  /** The active trigger; without one, the row offers the gem. */
  trigger?: Trigger;
}

const HIGHEST_QUALITY = 8;

/** A gem that is active in the battle, or one that can be added. The callback reports that the triggers changed. */
export class GmGemItemCmpt extends UICmpt {
  declare _params: GemRow;
  desc: Label;
  /** Hidden for other sources than gems. */
  qualityNode: Node;
  qualityLabel: Label;
  btnLabel: Label;
  edit: EditBox;

  /** The list calls it again for another gem. */
  override start(): void {
    const { gemId = '', trigger } = this._params;
    this.btnLabel.string = lang.format(trigger ? 'gm_delete' : 'gm_add');
    const range = { min: lowestQuality(gemId), max: HIGHEST_QUALITY };
    this.qualityLabel.string = lang.format('gm_qualityRange', range);
    this.showQuality();
  }

  onStep(_touch: Touch, step: string): void {
    this.changeQuality(this._params.quality + Number(step));
  }

  onTyped(): void {
    this.changeQuality(numberIn(this.edit));
  }

  /** Removes the active gem, or adds the offered one. */
  onTap(): void {
    const { gemId = '', quality, trigger } = this._params;
    if (trigger) removeTrigger(trigger);
    else addTrigger(gemTrigger(gemId, quality));
    this.fun?.call(this.target);
  }

  private changeQuality(quality: number): void {
    const row = this._params;
    const { gemId = '' } = row;
    row.quality = MathUtil.clamp(Math.floor(quality), lowestQuality(gemId), HIGHEST_QUALITY);
    const changed = row.trigger && gemTrigger(gemId, row.quality);
    if (row.trigger && changed) {
      replaceTrigger(row.trigger, changed);
      row.trigger = changed;
    }
    this.showQuality();
  }

  private showQuality(): void {
    const { gemId = '', quality, trigger } = this._params;
    this.qualityNode.active = isGem(gemId);
    this.desc.string = isGem(gemId) ? describeGem(gemId, quality) : lang.format('gm_trigger', trigger?.id);
    this.edit.string = String(quality);
  }
}
