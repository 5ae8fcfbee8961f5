import { Component } from '#engine/Component';
import { type Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { areCardsOpen } from '#game/battle/owedPicks';
import { writeNote } from '#game/battle_ui/enemies/introductions';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { Core } from '#main/core/Core';
import { getNodeByPath } from '#main/core/view/NodeUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';

const OFF_SCREEN = 1050;
const Y = 256;
const SLIDE_SECONDS = 0.3;
const STAY_SECONDS = 5;
const FIGURE_SCALE = 1.3;

export interface MonsterNote {
  readonly monsterId: string;
  /** Called once the note has been in view for its whole time. */
  readonly onRead?: () => void;
}

type Options = MonsterNote & { readonly onClosed?: () => void };

/**
 * A note that introduces a monster: it slides in from the left, stays a while and leaves to the right. It waits out of
 * sight while the battle is paused or something lies over the field.
 */
export class MonsterInfoView extends Component {
  private options: Options = { monsterId: '' };
  private motion: Tween<Node> | undefined;

  override onLoad(): void {
    this.node.setPosition(-OFF_SCREEN, Y);
  }

  override update(dt: number): void {
    const isInView = !isFieldCovered();
    this.node.opacity = isInView ? 255 : 0;
    if (!isInView) return;
    if (this.motion) this.motion.advance(dt);
    else this.buildSelf();
  }

  setOptions(options: Options): void {
    this.options = options;
  }

  private buildSelf(): void {
    const { node } = this;
    const row = ExcelMMonster.Inst.getDataById(this.options.monsterId);
    if (!row) {
      this.closeSelf();
      return;
    }
    writeNote(node, row);
    showFigure(this.container, row.image, FIGURE_SCALE);
    this.motion = tween(node)
      .call(() => this.clearItsPlace())
      .to(SLIDE_SECONDS, { x: 0 }, { easing: 'backOut' })
      .delay(STAY_SECONDS)
      .call(() => this.options.onRead?.())
      .to(SLIDE_SECONDS, { x: OFF_SCREEN }, { easing: 'sineIn' })
      .call(() => this.closeSelf());
  }

  /** Keeps floating texts from where the note will stay, before it gets there. */
  private clearItsPlace(): void {
    const { left, right, bottom, top } = getNodeByPath(this.node, 'Sprite')!.worldBox;
    const way = -this.node.x;
    FloatingDigitalSystem.Inst.hideBehind(this, { left: left + way, right: right + way, bottom, top });
  }

  private closeSelf(): void {
    this.container.destroyAllChildren();
    this.node.active = false;
    this.destroy();
    this.options.onClosed?.();
  }

  private get container(): Node {
    return getNodeByPath(this.node, 'Sprite/MonsterNode/Monster')!;
  }
}

function isFieldCovered(): boolean {
  const { combatSystem } = Combat;
  return (
    areCardsOpen() ||
    Core.gui.has(UIID.BossAppears) ||
    combatSystem.getPlayPause() ||
    combatSystem.isGameEnd()
  );
}
