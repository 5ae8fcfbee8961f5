/*
 * Draws one row of the level rewards: its prizes, its piece of the level track and its claim
 * buttons. Start fills in what the config and the target skill decide, then showState sets the
 * buttons from the event's record. Both buttons end in claim, which sends the pick to the manager
 * and runs showState again when the manager calls back.
 */
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { showStacks } from '#game/activity/tasks/showStacks';
import { canPay, diamonds } from '#game/city/items/purse';
import { levelOf, prizeFor, researchDeal } from '#game/events/research/researchRules';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { askToBuy } from '#game/shop/payInstead';
import { LevelReward, type Prize } from '#main/net/contracts/research';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * What the list hands to a row. A missing neighbour level marks the first or the last row.
 */
export interface LevelStep {
  config: ConfigRow<'SkillResearchLvReward'>;
  /** The levels of the rows before and after it. */
  lvLast?: number;
  lvNext?: number;
}

/** The free and the paid reward for one level of the researched skill. */
export class SkillResearchItemCmpt extends UICmpt {
  declare _params: LevelStep;
  /** One on the plain mark and one on the reached mark. */
  lvLabels: Label[] = [];
  reached: Node;
  /** The halves of the track: from the previous row, and on to the next. */
  progress1: ProgressBar;
  progress2: ProgressBar;
  dealNode: Node;
  dealLabel: Label;
  costLabel: Label;
  freeList: Node;
  paidList: Node;
  freeBtn: Node;
  freeLock: Node;
  claimed: Node;
  paidBtn: Button;
  bought: Node;

  override start(): void {
    const { config } = this._params;
    // Without a target the id is 0, for which levelOf normally finds no skill and returns 0, so no
    // row above level 0 counts as reached.
    const skillId = SkillResearchActivityMgr.Instance.getData()?.skillId ?? 0;
    // Prizes may be placeholders that depend on the target skill, so both lists pass through
    // prizeFor before they are shown.
    const stacksOf = (prizes: readonly Prize[]) => prizes.map((prize) => prizeFor(skillId, prize));
    this.showTrack(levelOf(skillId));
    this.dealLabel.string = researchDeal(config);
    // An empty deal text hides its whole tag.
    this.dealNode.active = !!this.dealLabel.string;
    this.costLabel.string = String(config.cost);
    showStacks(this.freeList, stacksOf(config.freeReward));
    showStacks(this.paidList, stacksOf(config.diamondReward));
    this.showState();
  }

  onTapFree(): void {
    this.claim(this._params.config._id, LevelReward.free);
  }

  onTapPaid(): void {
    // Id and cost are read before the question, so the claim is for the level the player was asked
    // about, even if the cell has moved on.
    const { _id, cost } = this._params.config;
    if (!canPay(diamonds(cost))) TipsMgr.show('NoItem');
    else askToBuy('', cost, 'researchRewards', () => this.claim(_id, LevelReward.paid));
  }

  /** The cell may show another level by the time that the player has answered. */
  private claim(id: string, kind: number): void {
    // The row may be destroyed before the answer comes.
    const redraw = () => this.isValid && this.showState();
    SkillResearchActivityMgr.Instance.sendPickReward(id, kind, redraw);
  }

  /**
   * The mark sits midway on the track, so each bar covers half the way to a neighbour. Between
   * levels 10 and 20 with the skill at 14, the share is 0.4: the bar after level 10 shows 0.8, and
   * the bar before level 20 gets -0.2, raised to 0. At 18 that second bar shows 0.6.
   */
  private showTrack(current: number): void {
    const { config, lvLast, lvNext } = this._params;
    const share = (from: number, to: number) => (current - from) / (to - from);
    for (const label of this.lvLabels) label.string = String(config.level);
    this.reached.active = current >= config.level;
    this.progress1.node.active = lvLast !== undefined;
    this.progress2.node.active = lvNext !== undefined;
    if (lvLast !== undefined) this.progress1.progress = Math.max(share(lvLast, config.level) * 2 - 1, 0);
    if (lvNext !== undefined) this.progress2.progress = Math.max(share(config.level, lvNext) * 2, 0);
  }

  /** After the event's end the row stays as it was. */
  private showState(): void {
    const record = SkillResearchActivityMgr.Instance.getData();
    if (!record) return;
    const { _id, level } = this._params.config;
    // A level without an entry has had neither reward taken.
    const { freePick = false, buyPick = false } = record.lvData[_id] ?? {};
    const isReached = levelOf(record.skillId) >= level;
    // Button, lock and claimed mark exclude one another: a taken reward shows the mark, otherwise
    // the level decides between button and lock.
    this.freeBtn.active = isReached && !freePick;
    this.freeLock.active = !isReached && !freePick;
    this.claimed.active = freePick;
    // The paid button stays visible below the level, but grey and untappable, and disappears once
    // bought.
    this.paidBtn.node.active = !buyPick;
    this.paidBtn.interactable = isReached;
    for (const sprite of this.paidBtn.node.getComponentsInChildren(Sprite)) sprite.grayscale = !isReached;
    this.bought.active = buyPick;
  }
}
