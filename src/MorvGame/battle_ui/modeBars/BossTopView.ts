import { Tween, tween } from '#engine/motion/Tween';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import {
  type BossTopCtrl,
  GuildUITopCtrl,
  MorvUITopCtrl,
  PhantomUITopCtrl,
} from '#game/battle_ui/modeBars/BossTopCtrl';
import { TopBarView } from '#game/battle_ui/top/TopBarView';
import { BundleID } from '#main/core/assets/BundleID';
import { getProgressBarByPath } from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';
import { ViewUtil } from '#main/core/view/ViewUtil';

const HEALTH_SECONDS = 0.1;
/** The clock beats in red for this long before it runs out. */
const LAST_SECONDS = 10;

export abstract class BossTopView extends TopBarView {
  abstract override readonly ctrl: BossTopCtrl;
  protected readonly speedButton = 'FastForward';
  private health: ProgressBar;
  private percent: Label;

  override onLoad(): void {
    super.onLoad();
    this.health = getProgressBarByPath(this.node, 'ProgressBar')!;
    this.percent = this.label('ProgressBar/Percent');
    this.ctrl.viewOnLoad();
  }

  override start(): void {
    const boss = this.ctrl.model.getBoss();
    if (!boss) return;
    this.label('BossName').string = boss.name;
    ViewUtil.setSprite(this.child('Portrait/Face'), BundleID.Creature, `portrait/${boss.image}`);
  }

  override updateBattleDuration(text: string): void {
    const time = this.label('Timer/Time');
    const isRunningOut = this.ctrl.model.battleDuration < LAST_SECONDS;
    if (isRunningOut) punch(time.node, 1.4);
    time.color = isRunningOut ? '#ff6a5e' : '#ffffff';
    super.updateBattleDuration(text);
  }

  updateHPBar(curr: number, max: number): void {
    const progress = curr / max;
    Tween.stopAll(this.health);
    tween(this.health).to(HEALTH_SECONDS, { progress }).start();
    this.percent.string = `${(progress * 100).toFixed(2)}%`;
  }

  updateLevel(level: number, total: number): void {
    this.label('LevelShow/Label').string = `Lv.${level}/Lv.${total}`;
    punch(this.child('LevelShow'), 1.35);
  }
}

export class PhantomUITopView extends BossTopView {
  readonly ctrl = new PhantomUITopCtrl();
}

export class MorvUITopView extends BossTopView {
  readonly ctrl = new MorvUITopCtrl();
}

export class GuildUITopView extends BossTopView {
  readonly ctrl = new GuildUITopCtrl();
}
