import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay } from '#game/city/items/purse';
import { levelPrice, levelRow, progress } from '#game/hero/circle/circleRules';
import { bonusesOf } from '#game/hero/circle/circleViews';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { RES } from '#main/ui/RES';

const FILL_SECONDS = 0.25;

/** One level on the circle's path. */
export class CircleItem extends Component {
  levelLabel: Label;
  medal: Sprite;
  icon: Sprite;
  red: Node;
  /** Marks the current level, and a level cap. */
  current: Node;
  cap: Node;
  /** The path through the level, and its lit part, which fills upwards. */
  track: Sprite;
  fill: Sprite;
  /** Lists the level's bonuses, on alternating sides of the path. */
  plate: Node;
  bonuses: Label[];

  private level = 1;

  override onLoad(): void {
    this.listen(gameEvents, 'CircleLevelUp', this.onLevelUp);
    this.listen(gameEvents, 'CircleUpdataRedPoint', this.showRed);
  }

  /** `grows` animates the lit path if this is the current level. */
  show(level: number, grows = false): void {
    this.level = level;
    const row = levelRow(level);
    this.node.name = `level${level}`;
    this.levelLabel.string = `Lv.${level}`;
    RES.loadImgUiAsync(`Circle/${row?.skillIcon}`, this.icon);
    this.cap.active = !!row?.breakThroughConsumption;
    this.plate.x = Math.abs(this.plate.x) * (level % 2 ? 1 : -1);
    for (const [i, text] of bonusesOf(level).entries()) this.bonuses[i].string = text;
    this.showProgress(grows);
    this.showRed();
  }

  onTap(): void {
    const event = this.level === progress().level ? 'CirclePanle1ShowInfo1' : 'CirclePanle1ShowInfo2';
    gameEvents.emit(event, this.level, this.node.worldPosition.y, this.icon.frame);
  }

  private onLevelUp(): void {
    this.showProgress(true);
  }

  private showRed(): void {
    const price = levelPrice(this.level);
    this.red.active = this.level === progress().level && !!price && canPay(price);
  }

  private showProgress(grows: boolean): void {
    const { level, track, fill } = this;
    const ahead = level - progress().level;
    this.current.active = ahead === 0;
    this.medal.grayscale = ahead > 0;
    this.plate.opacity = ahead > 0 ? 150 : 255;

    // The path begins in the middle of the first level and ends in the middle of the last.
    const from = level === 1 ? 0.5 : 0;
    const to = level === ExcelMCircleLevel.Inst.maxLevel ? 0.5 : 1;
    const lit = Math.max(0, (ahead < 0 ? 1 : ahead === 0 ? 0.5 : 0) - from);
    Object.assign(track, { fillStart: from, fillRange: to - from });
    Tween.stopAll(fill);
    Object.assign(fill, { fillStart: from, fillRange: grows && ahead === 0 ? 0 : lit });
    if (fill.fillRange < lit) tween(fill).to(FILL_SECONDS, { fillRange: lit }).start();
  }
}
