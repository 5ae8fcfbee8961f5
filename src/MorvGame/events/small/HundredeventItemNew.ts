import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { showStacks } from '#game/activity/tasks/showStacks';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { hundredEventRewardsConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export enum HundredeventItemType {
  /** Not reached. */
  NGet = 0,
  /** Claimed. */
  AGet = 1,
  /** Claimable. */
  CGet = 2,
}

/** One stage of the hundred event: a campaign level to clear, and its reward. */
export class HundredeventItemNew extends UICmpt {
  declare _params: string | number;
  rewards: Node;
  description: Label;
  bar: ProgressBar;
  progress: Label;
  goBtn: Node;
  claimBtn: Node;
  stamp: Node;

  get received(): boolean {
    return !!SpecialActivityMgr.Instance.hundredevent?.list?.[this._params]?.isPicked;
  }

  get state(): HundredeventItemType {
    if (highestPassedLevel() < Number(this._params)) return HundredeventItemType.NGet;
    return this.received ? HundredeventItemType.AGet : HundredeventItemType.CGet;
  }

  override onLoad(): void {
    BtnUtil.btnClick(this.claimBtn, () => this.claim());
    BtnUtil.btnClick(this.goBtn, () => Core.message.dispatchEvent('close_activity_layer'));
  }

  override start(): void {
    const { state } = this;
    const stage = Number(this._params);
    const level = highestPassedLevel();
    showStacks(this.rewards, hundredEventRewardsConfig.GetConfig(stage)?.rewards.slice(0, 1));
    this.progress.string = `${level}/${stage}`;
    this.bar.progress = Math.min(1, level / stage);
    this.description.string = lang.format('hundredeventdesc', stage);
    this.goBtn.active = state === HundredeventItemType.NGet;
    this.stamp.active = state === HundredeventItemType.AGet;
    this.claimBtn.active = state === HundredeventItemType.CGet;
  }

  private claim(): void {
    if (this.state !== HundredeventItemType.CGet) return;
    SpecialActivityMgr.Instance.sendPickHundredevent(() => Core.message.dispatchEvent('update_hundred_item'));
  }
}
