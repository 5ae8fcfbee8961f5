/*
 * Shows one stage of the hundred event as a task row and handles its button. The state is worked
 * out afresh from the player's passed levels and the manager's record whenever it is read, so
 * drawing and tapping follow the same rule. A claim ends with a message on the core bus for
 * whoever redraws the rows.
 */
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { type RowState, TaskRow } from '#game/activity/tasks/TaskRow';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { hundredEventRewardsConfig } from '#main/tables/initConfig';

export enum HundredeventItemType {
  /** Not reached. */
  NGet = 0,
  /** Claimed. */
  AGet = 1,
  /** Claimable. */
  CGet = 2,
}

const rowStates: Readonly<Record<HundredeventItemType, RowState>> = {
  [HundredeventItemType.NGet]: 'go',
  [HundredeventItemType.AGet]: 'claimed',
  [HundredeventItemType.CGet]: 'claim',
};

/** One stage of the hundred event: a campaign level to clear, and its reward. */
export class HundredeventItemNew extends TaskRow {
  declare _params: string | number;

  get received(): boolean {
    return !!SpecialActivityMgr.Instance.hundredevent?.list?.[this._params]?.isPicked;
  }

  /**
   * Progress is tested before the claim: a stage at level 20 stays NGet until level 20 is passed,
   * then is CGet until the record marks it as picked.
   */
  get state(): HundredeventItemType {
    if (!hasPassed(Number(this._params))) return HundredeventItemType.NGet;
    return this.received ? HundredeventItemType.AGet : HundredeventItemType.CGet;
  }

  show(): void {
    const stage = Number(this._params);
    this.itemName.string = lang.format('hundredeventdesc', stage);
    this.showRewards(hundredEventRewardsConfig.GetConfig(stage)?.rewards.slice(0, 1) ?? []);
    this.showCount(highestPassedLevel(), stage);
    this.showState(rowStates[this.state]);
  }

  onUseItem(): void {
    const { state } = this;
    // An unreached stage sends the player off to play by closing the screens that listen for this
    // message.
    if (state === HundredeventItemType.NGet) Core.message.dispatchEvent('close_activity_layer');
    if (state !== HundredeventItemType.CGet) return;
    SpecialActivityMgr.Instance.sendPickHundredevent(() => Core.message.dispatchEvent('update_hundred_item'));
  }
}
