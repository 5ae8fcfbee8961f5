import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { returnNode, takeNode } from '#game/battle/effects/pooledNodes';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Waning } from '#game/battle/enemies/views/Waning';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EMCombatPrefab } from '#main/ui/EMCombatPrefab';

interface Effect {
  path: string;
  /** It shows while the enemy has any of these. */
  states: readonly State[];
  /** Placed at the feet instead of the weakness point. */
  atFeet?: boolean;
  /** Drawn behind the enemy's figure instead of over it. */
  isBehind?: boolean;
  forBossesOnly?: boolean;
}

const ICE: Effect = { path: EMCombatPrefab.DebuffFrozen, states: [State.Frozen] };
const SHIELD: Effect = { path: EMCombatPrefab.DebuffShield, states: [State.Shield] };

const EFFECTS: readonly Effect[] = [
  ICE,
  SHIELD,
  { path: EMCombatPrefab.DebuffDeepFreeze, states: [State.DeepFreeze] },
  {
    path: EMCombatPrefab.DebuffBloodReturning,
    states: [State.ContinuousRecovery01, State.ContinuousRecovery02, State.ContinuousRecovery03],
    atFeet: true,
  },
  { path: 'prefab/combat/effect/Haste', states: [State.SpeedUp] },
  { path: 'prefab/combat/effect/Invulnerable', states: [State.ImmunityToDamage] },
  {
    path: 'prefab/combat/effect/Rage',
    states: [State.ImmunityToDamage],
    isBehind: true,
    forBossesOnly: true,
  },
];

/** The prefabs are drawn for a body of this height. */
const DRAWN_HEIGHT = 120;

/** Stands for an effect from its request on; the node is missing until the pool delivers it. */
interface Slot {
  node?: Node;
}

/** Keeps the effect nodes on an enemy (ice, shield, healing and so on) in step with its timed states. */
export class EnemyEffects {
  private readonly slots = new Map<Effect, Slot>();

  constructor(private readonly enemy: CEnemyCtrl) {}

  sync(): void {
    const { states, view, model } = this.enemy;
    for (const effect of EFFECTS) {
      const isWanted = !!view && states.hasAny(effect.states) && (!effect.forBossesOnly || model.isBoss());
      if (isWanted === this.slots.has(effect)) continue;
      if (isWanted) this.add(effect);
      else this.remove(effect);
    }
  }

  /** Shows that the shield has swallowed a hit. */
  rippleShield(): void {
    const bubble = this.slots.get(SHIELD)?.node?.getChildByName('Bubble');
    if (!bubble) return;
    Tween.stopAll(bubble);
    bubble.setScale(1.22);
    tween(bubble).to(0.18, { scaleX: 1, scaleY: 1 }).start();
  }

  private add(effect: Effect): void {
    const slot: Slot = {};
    this.slots.set(effect, slot);
    const onFailure = () => {
      if (effect === ICE) PoolSystem.Inst.FreezeBug = true;
    };
    const show = (node: Node) => {
      const { states, view } = this.enemy;
      if (!view || this.slots.get(effect) !== slot) {
        returnNode(BundleID.MorvBundle, effect.path, node);
        return;
      }
      slot.node = node;
      const { width, height } = view.node;
      node.setPosition(0, effect.atFeet ? 0 : view.getWeaknessPointPosition().y);
      node.setScale(Math.max(height, width) / DRAWN_HEIGHT);
      view.node.insertChild(node, effect.isBehind ? 0 : view.node.children.length);
      const waning = node.getComponent(Waning);
      if (waning) waning.state = states.first(effect.states[0]);
      node.active = true;
    };
    takeNode(BundleID.MorvBundle, effect.path, show, onFailure);
  }

  private remove(effect: Effect): void {
    const node = this.slots.get(effect)?.node;
    this.slots.delete(effect);
    if (!node?.isValid) return;
    node.removeFromParent();
    returnNode(BundleID.MorvBundle, effect.path, node);
  }
}
