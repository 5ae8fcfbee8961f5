import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { describeGem, lowestQuality } from '#game/gm/gemQualities';
import { addTrigger, removeTrigger, replaceTrigger } from '#game/gm/gemTriggers';
import { numberIn } from '#game/gm/numberIn';
import { gemTrigger } from '#game/rules/triggers/sources';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { MathUtil } from '#main/core/util/MathUtil';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

export interface GemRow {
  /** Empty for a trigger that no gem activated. */
  readonly gemId: string;
  quality: number;
  /** The active trigger; without one, the row offers the gem. */
  trigger?: Trigger;
}

const HIGHEST_QUALITY = 8;

/** Gems above this id are in bold. */
const LAST_PLAIN_GEM = 6213;

/** A gem that is active in the battle, or one that can be added. The callback reports that the triggers changed. */
export class GmGemItemCmpt extends UICmpt {
  declare _params: GemRow;
  desc: Label;
  /** Hidden for other triggers than those of gems. */
  qualityNode: Node;
  qualityLabel: Label;
  btnLabel: Label;
  edit: EditBox;

  /** The list calls it again for another gem. */
  override start(): void {
    const { gemId, trigger } = this._params;
    this.btnLabel.string = lang.format(trigger ? 'gm_delete' : 'gm_add');
    this.qualityNode.active = !!gemId;
    this.desc.bold = Number(gemId) > LAST_PLAIN_GEM;
    if (gemId) {
      this.qualityLabel.string = lang.format('gm_qualityRange', `${lowestQuality(gemId)}-${HIGHEST_QUALITY}`);
      this.showQuality();
    } else if (trigger) {
      this.desc.string = `${lang.format('gm_trigger', trigger.id)} ${trigger.name}`;
    }
  }

  onStep(_touch: Touch, step: string): void {
    const row = this._params;
    this.setQuality(row.quality + Number(step));
    const changed = row.trigger && gemTrigger(row.gemId, row.quality);
    if (!changed) return;
    replaceTrigger(row.trigger!, changed);
    row.trigger = changed;
  }

  /** Previews the quality. Only the steps change an active gem. */
  onTyped(): void {
    this.setQuality(numberIn(this.edit));
  }

  /** Removes the active gem, or adds the offered one. */
  onTap(): void {
    const { gemId, quality, trigger } = this._params;
    if (trigger) removeTrigger(trigger);
    else addTrigger(gemTrigger(gemId, quality));
    this.fun?.call(this.target);
  }

  private setQuality(quality: number): void {
    const row = this._params;
    row.quality = MathUtil.clamp(Math.floor(quality), lowestQuality(row.gemId), HIGHEST_QUALITY);
    this.showQuality();
  }

  private showQuality(): void {
    const { gemId, quality } = this._params;
    this.desc.string = describeGem(gemId, quality);
    this.edit.string = String(quality);
  }
}
