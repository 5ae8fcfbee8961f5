import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { CBulletView } from '#game/skills/CBulletView';

/** The arc often leaves the screen, so a mark on the ground shows where the grenade will land. */
export class CGrenadeView extends CBulletView {
  private mark: Node;
  private landing: Readonly<Point> | undefined;

  showFlight(landing: Readonly<Point>, blastScale: number): void {
    this.landing = landing;
    this.showLook('ParticleAnimation01');
    this.showLook('Landing', blastScale);
    this.pinMark();
  }

  /** Shows the blast, and begins to hit. */
  enterPhaseTwo(): void {
    this.startOnceDamage();
    this.hideLooks();
    this.showLook('ParticleAnimation02');
  }

  override setPosition(position: Readonly<Point>): void {
    super.setPosition(position);
    this.pinMark();
  }

  override glideTo(position: Readonly<Point>): void {
    super.glideTo(position);
    this.pinMark();
  }

  protected override prepare(): void {
    this.mark = this.node.getChildByName('Landing')!;
    this.stopDamage();
  }

  private pinMark(): void {
    const { landing, node } = this;
    if (landing)
      this.mark.setPosition((landing.x - node.x) / node.scaleX, (landing.y - node.y) / node.scaleY);
  }
}
