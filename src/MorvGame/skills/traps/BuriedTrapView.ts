import type { CircleCollider } from '#engine/contact/CircleCollider';
import { TrapState, TrapView } from '#game/skills/traps/TrapView';

const TRIGGER_RADIUS = 50;
const BLAST_RADIUS = 100;

/** An explosive that holds one of its skill's places until it has gone off or timed out. */
export abstract class BuriedTrapView extends TrapView<CircleCollider> {
  protected abstract get armedSeconds(): number;

  protected get blastRadius(): number {
    return this.values[3] || BLAST_RADIUS;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.state === TrapState.Armed) this.blinkAtEnd();
  }

  protected onArmed(): void {
    if (this.data) this.data.stayquantity++;
    this.collider.radius = this.values[2] || TRIGGER_RADIUS;
    this.enter(TrapState.Armed, this.armedSeconds);
  }

  protected override onTimeout(): void {
    super.onTimeout();
    if (this.data?.stayquantity) this.data.stayquantity--;
  }
}
