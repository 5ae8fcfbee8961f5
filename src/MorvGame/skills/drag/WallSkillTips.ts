import type { SpriteFrame } from '#engine/assets';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CardScreen } from '#game/battle/cards/CardScreen';
import type { WallSkillRecord } from '#game/battle/wall/charges';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { MBaseView } from '#main/ui/MBaseView';
import { RES } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

/** Keeps the bubble on the screen. */
const FARTHEST_X = 249;
const OFF_SCREEN = -1000;
const SHOW_DELAY = 0.1;

/** The bubble that describes a wall skill, until the next tap anywhere. */
export class WallSkillTips extends MBaseView {
  /** Its origin points at the button. */
  bg: Node;
  icon: Sprite;
  nameLabel: Label;
  descLabel: RichText;

  /** `at` is a world point. */
  static open({ skillId, cfg, level }: Pick<WallSkillRecord, 'skillId' | 'cfg' | 'level'>, at: Point): void {
    if (!cfg) return;
    Core.gui.open(UIID.wallSkillTips, null, {
      onAdded(node) {
        const tips = node.getComponent(WallSkillTips)!;
        const { x, y } = Core.gui.popup.toLocal(at.x, at.y);
        const description = lang.format(ready(cfg.skilldesc1), cfg.getForamt(level));
        tips.showItemTips(cfg.skillname, description, Math.max(-FARTHEST_X, Math.min(FARTHEST_X, x)), y);
        RES.loadImgAsyncIcon(`wallSkillIcon/${skillId}`, tips.icon);
      },
    });
  }

  /** `x` and `y` are relative to the screen's centre. The bubble waits off screen while its icon loads. */
  showItemTips(
    name: string,
    description: string,
    x: number,
    y: number,
    _side?: unknown,
    icon?: SpriteFrame,
  ): void {
    this.nameLabel.string = name;
    this.descLabel.string = description;
    if (icon) this.icon.frame = icon;
    this.bg.x = OFF_SCREEN;
    this.scheduleOnce(() => this.bg.setPosition(x, y), SHOW_DELAY);
  }

  override onLoad(): void {
    this.listen(this.node, 'touch-end', this.close);
  }

  /** It lies above all other screens. */
  override update(): void {
    if (CardScreen.isAnyWaiting || Combat.combatSystem?.isGameEnd()) this.close();
  }

  override close(): void {
    Core.gui.remove(UIID.wallSkillTips);
  }
}
