/*
 * Builds the legacy heroes from SPlayer, publishes the first as Morv.hero and keeps its total
 * attack current. Pushes about gems or schemes lead to calcTotalAttack, which does nothing while
 * there is no hero.
 */
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { HeroModel } from '#main/player/older/HeroModel';
import { SPlayer } from '#main/player/SPlayer';

/** Legacy protocol pushes that change the attack. */
const ATTACK_CHANGED = ['Protocol_10125', 'Protocol_10127', 'Protocol_10161', 'Protocol_10176'] as const;
const SCHEME_CHANGED = 'Protocol_10171';

/** The heroes of the legacy protocol. */
export class HeroSystem {
  hero: HeroModel | undefined;
  private readonly heroes = new Map<number, HeroModel>();

  constructor() {
    Morv.heroSystem = this;
    for (const push of ATTACK_CHANGED) Core.message.on(push, this.calcTotalAttack, this);
    Core.message.on(SCHEME_CHANGED, this.onSchemeChanged, this);
  }

  initInGameStart(): void {
    this.heroes.clear();
    for (const [id, data] of SPlayer.Inst.heroes.heroes) this.heroes.set(id, new HeroModel(data));
    // Takes the first hero in insertion order, or undefined when there are none.
    [this.hero] = this.heroes.values();
    Morv.hero = this.hero;
  }

  calcTotalAttack(): void {
    const { hero } = this;
    if (!hero) return;
    const { ratio, value } = hero.calcGemstoneAttackAddition();
    // With a base of 100, no equipment attack, a ratio of 0.25 and a flat 5, the result is 130.
    hero.setTotalAttack(Math.floor((hero.baseAttack + hero.calcEquipAttack()) * (1 + ratio) + value));
  }

  private onSchemeChanged(_event: string, data: { inlayScheme: number }): void {
    // The scheme is set first because the attack calculation reads it from the hero.
    this.hero?.setInlayScheme(data.inlayScheme);
    this.calcTotalAttack();
  }

  doDestroy(): void {
    for (const push of ATTACK_CHANGED) Core.message.off(push, this.calcTotalAttack, this);
    Core.message.off(SCHEME_CHANGED, this.onSchemeChanged, this);
  }
}
