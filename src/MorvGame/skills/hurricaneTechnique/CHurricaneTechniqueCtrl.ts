/*
 * Moves one hurricane and ties it to its skill. On load it gets the size and look of its type and
 * a lower speed; if it has a delay, it stays hidden until it becomes active. Each working step
 * moves it and then tells the skill where it is, so that the skill can pull enemies. Hits use up
 * its penetration.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { CHurricaneTechniqueView } from '#game/skills/hurricaneTechnique/CHurricaneTechniqueView';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

const SPEED_FACTOR = 0.55;

/**
 * A type not listed here has scale 1, which also decides whether it leaves an aftermath when it
 * dies.
 */
const scales: Readonly<Partial<Record<EmBulletType, number>>> = {
  [EmBulletType.MinorHurricane01]: 0.6,
  [EmBulletType.MinorHurricane02]: 0.3,
  [EmBulletType.HurricaneTechniqueWallSkinSkill]: 0.5,
};

const windDown: Aftermath = { prefab: 'prefab/combat/effect/WindDown', child: 'Hurricane', seconds: 0.3 };

/** A whirlwind that flies straight on and pierces enemies. */
export class CHurricaneTechniqueCtrl extends CBulletCtrl<CHurricaneTechniqueView> {
  private readonly scale = scales[this.bulletType] ?? 1;

  override viewOnLoaded(): void {
    const { model, view } = this;
    view.setPosition(model.position);
    view.setScale(this.scale);
    view.showByBulletType(this.bulletType);
    view.showSuction(model.skill.model.getCardById(EmSkillCard.Card159)?.cardInfo?.debuffs);
    model.calcToward();
    // Changes the bullet's own speed, so it must run once per bullet: 1000 becomes 550, and a
    // second run would make it 302.5.
    model.speed *= SPEED_FACTOR;
  }

  override viewOnStart(): void {
    super.viewOnStart();
    // Rows of the wall's volley are created together, so later ones would be seen standing at the
    // wall while they wait.
    if (this.model.delay > 0) this.view.setShown(false);
  }

  protected override doStateActive(dt: number): void {
    this.view.setShown(true);
    super.doStateActive(dt);
  }

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
    // Comes after the move, so the pull is centred on the new position.
    this.model.skill.skillBulletMove(this.model.position, this.bulletType);
  }

  protected override doStateDead(dt: number): void {
    // Smaller hurricanes vanish without the wind-down effect.
    if (this.scale === 1) showAftermath(windDown, this.model.position);
    super.doStateDead(dt);
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    this.usePenetration(enemy);
  }
}

export const hurricane: BulletKind<CHurricaneTechniqueCtrl> = {
  prefab: 'prefab/combat/Bullet/HurricaneTechnique',
  View: CHurricaneTechniqueView,
  Ctrl: CHurricaneTechniqueCtrl,
  layer: ShowLayer.Field,
};
