/*
 * Pops up a boss's name, description and figure, then offers either a close button or, for a
 * guided newcomer, the challenge button with its arrow. setOptions is the entry point: it resets
 * the panel, stores the options and builds. The buttons appear only when the pop has ended, and
 * closeSelf returns everything to the hidden state from which the next showing starts.
 */
import { Component } from '#engine/Component';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { BossView2 } from '#game/city/map/bossFigures';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';

export interface BossShowOptions {
  /** A key of the monster list. */
  bossId: string;
  /** Offers the button that starts a newcomer's first battle. */
  guide: boolean;
  onInitiateAChallenge(kind: number): void;
}

const POP_SECONDS = 0.3;
const SMALL = 0.1;
const LARGEST_FIGURE = 1.6;

/** Presents a boss on the world map. */
export class BossShowView extends Component {
  container: Node;
  btnClose: Node;
  title: RichText;
  content: Label;
  bossParent: Node;
  btnChallenge: Node;
  arrow: Node;

  private options: BossShowOptions;

  setOptions(options: BossShowOptions): void {
    // Resetting first stops tweens of an earlier showing and removes its figure, so calling this
    // on an open panel is fine.
    this.closeSelf();
    this.options = options;
    this.node.active = true;
    this.buildSelf();
  }

  buildSelf(): void {
    const monster = ExcelMMonster.Inst.getDataById(this.options.bossId);
    if (!monster) return;
    // Keeps the part before a full-width bracket; a name without one stays whole.
    this.title.string = `<color=#ffffff>${monster.name.split('（')[0]}</color>`;
    this.content.string = ExcelMMonsterAttributes.Inst.getDataById(monster.listId)?.desc2 ?? '';
    showFigure(this.bossParent, monster.image, LARGEST_FIGURE, (figure) => figure.addComponent(BossView2));
    this.doShowTween();
  }

  doShowTween(): void {
    this.container.active = true;
    this.container.setScale(SMALL);
    tween(this.container)
      .to(POP_SECONDS, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' })
      .call(() => this.showButtons())
      .start();
  }

  private showButtons(): void {
    const { guide } = this.options;
    this.btnClose.active = !guide;
    this.btnChallenge.active = this.arrow.active = guide;
    if (guide) TweenUtil.flotageTween(this.arrow, 0.2);
  }

  doHideTween(): void {
    // A pop still under way would compete for the scale and then bring up the buttons.
    Tween.stopAll(this.container);
    tween(this.container)
      .to(POP_SECONDS, { scaleX: SMALL, scaleY: SMALL })
      .call(() => this.closeSelf())
      .start();
  }

  onTapChallenge(): void {
    this.options.onInitiateAChallenge(1);
    this.closeSelf();
  }

  closeSelf(): void {
    // Stopping the container's tween also drops its pending call, which would show the buttons on
    // a closed panel.
    for (const node of [this.container, this.arrow]) Tween.stopAll(node);
    for (const node of [this.node, this.container, this.arrow, this.btnChallenge, this.btnClose])
      node.active = false;
    this.bossParent.destroyAllChildren();
  }
}
