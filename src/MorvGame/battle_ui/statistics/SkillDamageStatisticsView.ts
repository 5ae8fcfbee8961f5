import { Component } from '#engine/Component';
import { Combat } from '#game/battle/Combat';
import { type DamageEntry, damageEntries } from '#game/battle_ui/statistics/damageEntries';
import { SkillRowView, SkillRowView2 } from '#game/battle_ui/statistics/SkillRowView';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export enum StatisticsType {
  /** A snapshot, highest damage first. */
  Ranking = 1,
  /** Refreshed every second while the battle runs on. Sorted by skill id, so that the rows stay put. */
  Live = 2,
}

const screenOf = (type: StatisticsType) =>
  type === StatisticsType.Live ? UIID.SkillDamageStatistics2 : UIID.SkillDamageStatistics;

export function openStatistics(type = StatisticsType.Ranking): void {
  openScreen(screenOf(type), SkillDamageStatisticsView, (view) => {
    view.type = type;
  });
}

/** The damage that each skill has dealt in this battle. */
export class SkillDamageStatisticsView extends Component {
  type = StatisticsType.Ranking;
  private rows: SkillRowView[] = [];

  override onLoad(): void {
    const { node } = this;
    BtnUtil.btnClick(node.find('MaskBg')!, () => this.closeSelf());
    BtnUtil.btnTween(node.find('BtnClose')!, () => this.closeSelf());
    const rowType = this.isLive ? SkillRowView2 : SkillRowView;
    this.rows = node.find('SkillDamageLayOut')!.children.map((row) => row.addComponent(rowType));
  }

  override start(): void {
    this.refresh();
    TweenUtil.commonLayerPop(this.node);
    if (this.isLive) this.schedule(this.refresh, 1);
  }

  closeSelf(): void {
    Core.gui.remove(screenOf(this.type));
  }

  private get isLive(): boolean {
    return this.type === StatisticsType.Live;
  }

  private refresh(): void {
    if (!Combat.model) return;
    const entries = damageEntries(Combat.model).filter(isOwn);
    entries.sort(this.isLive ? (a, b) => a.skillId - b.skillId : (a, b) => b.total - a.total);
    this.rows.forEach((row, i) => {
      if (entries[i]) row.setSkillInfo(entries[i]);
      else row.hide();
    });
  }
}

/** Leaves out a skill that only lends its effect to a wall device. */
function isOwn({ skillId, total, cardCount }: DamageEntry): boolean {
  if (total > 0 || cardCount > 0) return true;
  return Combat.skillSystem?.getAllSkills().some(({ id }) => id === skillId);
}
