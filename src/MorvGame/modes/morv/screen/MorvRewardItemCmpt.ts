import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICell } from '#main/ui/UICell';

/** Levels from the first reward to the second, and between the later ones. */
const FIRST_GAP = 4;
const GAP = 10;

/** The reward of one boss level. */
export class MorvRewardItemCmpt extends UICell {
  declare _params: ConfigRow<'LimitRankingDamageReward'>;
  /** Shown once the level is reached. */
  selectNode: Node;
  itemNode: ItemCmpt;
  /** The way from this reward to the next. */
  phantomProgressBar: ProgressBar;
  nowLvLb: Label;
  /** Shown once the reward is claimed. */
  okNode: Node;
  /** The claim button, a child of `selectNode`. */
  getNode: Node;

  override start(): void {
    const { id, count } = this._params.rewards;
    this.itemNode.showReward(id, count);
    this.nowLvLb.string = `Lv.${this.level}`;
    this.listen(gameEvents, 'Morv_UPDATE', this.refresh);
    this.listen(gameEvents, 'newDay', this.refresh);
    this.listen(gameEvents, 'Morv_UPDATE2', this.refresh);
    this.refresh();
  }

  onTap(): void {
    MorvMgr.Instance.sendPickReward();
  }

  private get level(): number {
    return Number(this._params._id);
  }

  private refresh(): void {
    const { level } = this;
    const { maxLevel = 0, pickList = {} } = MorvMgr.Instance.record ?? {};
    this.phantomProgressBar.progress = (maxLevel - level) / (level === 1 ? FIRST_GAP : GAP);
    this.selectNode.active = maxLevel >= level;
    this.okNode.active = !!pickList[level];
    this.getNode.active = !pickList[level];
  }
}
