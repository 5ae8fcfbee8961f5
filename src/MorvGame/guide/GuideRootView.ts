/*
 * Draws a guide's step in layers for masks, texts and hands, and passes touches and frame time to
 * `GuideRootCtrl`, which decides what to show and calls the show and hide methods here. Within a
 * step, the hand and the mask must come before the text, because the prompt's arrow and curtain
 * depend on them. The click effect hangs on the root node instead of the step layers, so hiding a
 * step leaves it alone.
 */
import { Component } from '#engine/Component';
import { widgetOf } from '#engine/layout';
import type { Point } from '#engine/Matrix';
import { Tween, tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';
import { Label } from '#engine/widgets/Label';
import { GuideRootCtrl } from '#game/guide/GuideRootCtrl';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { Pointer } from '#game/guide/overlay/Pointer';
import { Prompt } from '#game/guide/overlay/Prompt';
import { Spotlight } from '#game/guide/overlay/Spotlight';
import type { PlayerGuide } from '#game/guide/PlayerGuide';
import { Core } from '#main/core/Core';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';
import { stretch } from '#main/ui/layers/stretch';

/**
 * The note travels 825 units, from x -950 to -125, in half a second, and takes as long to leave.
 */
const NOTE = { outside: -950, inside: -125, seconds: 0.5 };

/** The overlay above all screens. It draws the guide's steps, and reports every touch to the guide. */
export class GuideRootView extends Component {
  readonly ctrl = new GuideRootCtrl();

  private steps: Node;
  private spotlight: Spotlight;
  private pointer: Pointer;
  private note: OverlayPart;
  private prompt: Prompt;
  private series: Record<PlayerGuide['textType'], Prompt>;
  private clickEffect: OverlayPart;
  private hasHand = false;

  override onLoad(): void {
    this.steps = addLayer(this.node, 'Steps');
    const [masks, texts, hands] = ['Masks', 'Texts', 'Hands'].map((name) => addLayer(this.steps, name));
    // The callback cuts the remaining wait to at most 0.1 seconds, but has no effect until the
    // text has been in view for 0.4 seconds.
    const prompt = (path: string, panel: string) =>
      new Prompt(path, panel, texts, () => this.ctrl.setCooldown());
    this.spotlight = new Spotlight(masks, () => this.guideStop());
    this.pointer = new Pointer(hands);
    this.note = new OverlayPart('guide/MonsterNote', texts);
    this.prompt = prompt('guide/TextPrompt', 'Sprite');
    this.series = { '': prompt('guide/TextPrompt2', 'panel'), x: prompt('guide/TextPrompt2x', 'panel') };
    this.clickEffect = new OverlayPart('prefab/UI/Effect/DianJiEffect', this.node);
    // Comes after the parts are built, since the controller hides them all whenever it clears a
    // step.
    this.ctrl.setView(this);
    this.listen(stage.root.capturePhase, 'touch-start', this.onTouchStart);
    this.listen(stage.root.capturePhase, 'touch-end', this.onTouchEnd);
    this.listen(Core.message, 'CloseGuide', this.guideStop);
  }

  override update(dt: number): void {
    // The controller goes first, so a step that it starts or ends is settled before the parts
    // update. The hole is read after the spotlight's own update, so the prompt avoids its present
    // place.
    this.ctrl.doUpdate(dt);
    this.pointer.update(dt);
    this.spotlight.update();
    const { hole } = this.spotlight;
    if (hole) this.prompt.avoid(hole);
  }

  override onDestroy(): void {
    this.node.destroyAllChildren();
  }

  /** False hides the step without ending it. */
  get isInView(): boolean {
    // The controller also reads this when a touch begins: one that starts while the step is hidden
    // can't answer it later.
    return this.steps.active;
  }

  set isInView(isInView: boolean) {
    this.steps.active = isInView;
  }

  /**
   * Ends the guide without storing it as done, and leaves the controller stopped unless another
   * guide has begun by then.
   */
  guideStop(): void {
    this.ctrl.stopByCombat();
  }

  showClickEffect(x: number, y: number): void {
    this.clickEffect.show((effect) => {
      effect.setWorldPosition(x, y);
      widgetOf(effect, ParticleCtrl).play();
    });
  }

  showGesture(target: Node | null, rotation = false, sweepTarget: Node | null = null): void {
    // Returns before `hasHand` is set, so a text shown without a valid target is treated as one
    // without a hand.
    if (!target?.isValid) return;
    this.hasHand = true;
    this.pointer.show(target, rotation, sweepTarget);
  }

  hideGesture(): void {
    this.hasHand = false;
    this.pointer.hide();
  }

  showMask(target: Node | null): void {
    if (target) this.spotlight.show(target);
    else this.hideMask();
  }

  hideMask(): void {
    this.spotlight.hide();
  }

  /** Counts a tap. From the second one on, the mask's Skip button follows `visible`. */
  showSkip(visible: boolean): void {
    this.spotlight.showSkip(visible);
  }

  showMonsterNote(text: string): void {
    this.note.show((note) => {
      widgetOf(note.getChildByPath('Sprite/Label')!, Label).string = text;
      note.x = NOTE.outside;
      slide(note, NOTE.inside).start();
    });
  }

  /**
   * Runs for each cleared step, so the note is often not in view and there is nothing to slide.
   */
  hideMonsterNote(): void {
    const note = this.note.shown;
    if (!note) this.note.hide();
    else
      slide(note, NOTE.outside)
        .call(() => this.note.hide())
        .start();
  }

  showTextPrompt(text: string, position: Point): void {
    this.prompt.show(text, position, this.promptOptions);
  }

  /** Only the plain style follows `position`. */
  showTextPrompt2(text: string, position: Point, style: PlayerGuide['textType'] = ''): void {
    // It may still be on its way out.
    this.note.hide();
    this.series[style].show(text, style ? undefined : position, this.promptOptions);
  }

  hideTextPrompt(): void {
    // Which prompt is in use isn't recorded, so the single one and both series styles are hidden.
    for (const prompt of [this.prompt, ...Object.values(this.series)]) prompt.hide();
  }

  /** A text without a hand goes on at any tap, which must not also reach the screen behind it. */
  private get promptOptions() {
    // With a hand, the text gets neither. Without one it gets the arrow, and the curtain too if no
    // mask is wanted. The values are taken when the text is shown.
    return { hasArrow: !this.hasHand, hasCurtain: !this.hasHand && !this.spotlight.isWanted };
  }

  private onTouchStart(touch: Touch): void {
    this.ctrl.onClickTouchStart(touch);
  }

  private onTouchEnd(touch: Touch): void {
    this.ctrl.onCameraTouchEnd(touch);
  }
}

function addLayer(parent: Node, name: string): Node {
  const layer = new Node(name);
  stretch(layer);
  parent.addChild(layer);
  return layer;
}

function slide(note: Node, x: number) {
  // Without this, a note shown again while leaving would have two slides pulling at it, and the
  // older one would end by hiding it.
  Tween.stopAll(note);
  return tween(note).to(NOTE.seconds, { x });
}
