import { Component } from '#engine/Component';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';

const OFF_SCREEN = 1050;
const Y = 256;
const SLIDE_SECONDS = 0.3;
const STAY_SECONDS = 5;
const FIGURE_SCALE = 1.3;

/** A note that introduces a monster: it slides in from the left, stays a while and leaves to the right. */
export class MonsterInfoView extends Component {
  private monsterId = '';

  override onLoad(): void {
    this.node.setPosition(-OFF_SCREEN, Y);
  }

  setOptions({ monsterId }: { monsterId: string }): void {
    this.monsterId = monsterId;
    this.scheduleOnce(this.buildSelf);
  }

  private buildSelf(): void {
    const { node } = this;
    const row = ExcelMMonster.Inst.getDataById(this.monsterId);
    if (!row) {
      this.closeSelf();
      return;
    }
    const attributes = ExcelMMonsterAttributes.Inst.getDataById(row.listId);
    getLabelByPath(node, 'Sprite/title/Name')!.string = row.name;
    getLabelByPath(node, 'Sprite/Label-001')!.string = attributes?.desc2 ?? '';
    showFigure(this.container, row.image, FIGURE_SCALE);
    tween(node)
      .to(SLIDE_SECONDS, { x: 0 }, { easing: 'backOut' })
      .delay(STAY_SECONDS)
      .to(SLIDE_SECONDS, { x: OFF_SCREEN }, { easing: 'sineIn' })
      .call(() => this.closeSelf())
      .start();
  }

  private closeSelf(): void {
    this.container.destroyAllChildren();
    this.node.active = false;
    this.destroy();
  }

  private get container(): Node {
    return getNodeByPath(this.node, 'Sprite/MonsterNode/Monster')!;
  }
}
