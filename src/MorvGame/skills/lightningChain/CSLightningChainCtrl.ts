/*
 * Throws chains of lightning and the smaller electric shocks, and applies what cards and upgrade
 * effects add to their hits. A cast lays out its links by index, and each link is aimed only when
 * `launch` asks for it, from the chain built so far. Hits, injuries and kills come back through
 * the overridden callbacks. Those act on `LightningChain` alone, so the `LightningChainA` that
 * Card173 brings gets none of these extras.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { electricShock } from '#game/skills/electricShock/CElectricShockCtrl';
import { chainLink } from '#game/skills/lightningChain/CLightningChainCtrl';
import type { CSLightningChainModel } from '#game/skills/lightningChain/CSLightningChainModel';
import { nextLink } from '#game/skills/lightningChain/nextLink';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import type { SkillUpgradeEffectModel } from '#game/skills/SkillUpgradeEffectModel';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

/** The second chain looks this much farther for a first target of its own. */
const SECOND_CHAIN_REACH = 128;
const FIELD_FORCE_FACTOR = 5;
const debuffCards = [Card.Card142, Card.Card143, Card.Card144];

/** Throws lightning that leaps from enemy to enemy, however far apart they are. */
export class CSLightningChainCtrl extends CSkillCtrl<CSLightningChainModel> {
  override castOnceSkill(): void {
    const type = this.model.hasCard(Card.Card173)
      ? EmBulletType.LightningChainA
      : EmBulletType.LightningChain;
    // With nobody to hit, the cast ends before `beginCast` and before the upgrade effects are
    // reset.
    if (!this.findTarget(type)) return;
    this.beginCast();
    // The effects remember the enemies they have met, and `claim` relies on this reset to let each
    // enemy count again in a new cast.
    for (const effect of this.model.upgradeEffects) effect.reset();
    playEffect('S7');
    // A part of a bounce counts as a whole one, and the first strike comes on top: a catapult of
    // 2.3 gives 3 + 1 = 4 links.
    const links = Math.ceil(this.model.getCatapult(type)) + 1;
    const chains: CEnemyCtrl[][] = this.model.hasCard(Card.Card255) ? [[], []] : [[]];
    const aim = (index: number) => {
      // The chains are thrown one after the other. With 4 links each, indexes 0 to 3 belong to the
      // first and 4 to 7 to the second.
      const chain = chains[Math.floor(index / links)];
      // An empty chain has no enemy to leap from, so it starts at the hero. If `firstLink` finds
      // nobody, the chain stays empty and its next index tries again.
      if (chain.length) return nextLink(this, type, chain, { random: true });
      return this.firstLink(type, chain, chains[0].at(0));
    };
    launch(chainLink, links * chains.length, aim, { done: () => this.endWaiting() });
  }

  override castSkillByTrigger(type: EmBulletType, count: number, enemy?: CEnemyCtrl, jumps = 0): void {
    if (!enemy) return;
    if (type === EmBulletType.LightningChainSkinSkill)
      this.castLightningChainSkinSkill(type, count, enemy, jumps);
    else this.castSkillByTriggerOther(type, count, enemy);
  }

  /** Throws a chain of `bounces` + 1 links from an enemy. */
  castSkillByTriggerOther(type: EmBulletType, bounces: number, enemy: CEnemyCtrl): void {
    // The chain starts with the given enemy in it, so even the first link leaps from there and not
    // from the hero.
    const chain = [enemy];
    launch(chainLink, bounces + 1, () => nextLink(this, type, chain, { random: true }));
  }

  /** Shocks up to `count` enemies around one. Each shock jumps on to others around that same centre. */
  castLightningChainSkinSkill(type: EmBulletType, count: number, enemy: CEnemyCtrl, jumps = 0): void {
    // The copy keeps one centre for all the shocks and searches, even if the enemy moves.
    const centre = { ...enemy.getWeaknessPointPosition() };
    const search = { from: centre, range: this.model.getAttackRange(type) / 2, exclude: [enemy] };
    const shock = (source: CEnemyCtrl, target: CEnemyCtrl) =>
      this.createBullet(type, {
        from: source === enemy ? centre : source.getWeaknessPointPosition(),
        target,
        weakPoint: true,
      });
    const firsts = this.findTargets(type, count, search);
    launch(electricShock, firsts.length, (index) => shock(enemy, firsts[index]));
    for (const first of firsts) {
      // Each first victim gets a path of its own. With 2 jumps the path can hold 3 enemies, which
      // makes 2 more shocks: first to second, second to third.
      const path = [first, ...this.findTargets(type, jumps, search)];
      // Each turn of the loop has its own `i`, so a shock that is launched later still joins the
      // right pair.
      for (let i = 1; i < path.length; i++) launch(electricShock, 1, () => shock(path[i - 1], path[i]));
    }
  }

  override castSkillByEnemyInjured(enemy: CEnemyCtrl): void {
    const card = this.model.getCardById(Card.Card145);
    // The card's first value is the range in which the single shock looks for another enemy.
    if (card) this.castElectricShock(enemy, 1, card.getAttrValue(1));
  }

  castElectricShock(enemy: CEnemyCtrl, count: number, range: number): void {
    const from = enemy.getWeaknessPointPosition();
    this.launchShocks(count, { from, range, exclude: [enemy], random: true }, { weakPoint: true });
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (type !== EmBulletType.LightningChain) return;
    for (const card of debuffCards) this.createCardDebuffs(card, type, bullet.getPosition(), enemy);
    this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType !== EmBulletType.LightningChain) return;
    const expose = this.model.getSkillUpgradeEffect(Effect.Effect14106);
    // `claim` must come last because it marks the enemy as met. If it ran before the `Vertigo`
    // check, an enemy hit without that state would lose its chance for the rest of the cast.
    if (expose && enemy.hasDebuff(EmStateType.Vertigo) && claim(expose, enemy)) {
      enemy.doIncreasedDamage(expose.attr1, expose.attr2);
      Combat.debuffSystem.marks.show(Mark.Exposed, enemy, expose.attr1);
    }
    const field = this.model.getSkillUpgradeEffect(Effect.Effect14107);
    // Each effect keeps its own list, so an enemy claimed by the first effect can still get this
    // one.
    if (!field || !claim(field, enemy)) return;
    const { attr1: range, debuff } = field;
    // One value serves as both range and traction, and the force is multiplied: 20 in the effect
    // becomes 100 here.
    const tractionForce = FIELD_FORCE_FACTOR * debuff.tractionForce;
    this.createExactDebuff(
      { id: Debuff.steadyPull, time: debuff.time, range, traction: range, tractionForce },
      enemy,
      enemy.getPosition(),
    );
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType === EmBulletType.LightningChain) Combat.triggerSystem.skillKillEnemy(this, enemy);
  }

  override debuffHitTarget(debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    // An enemy caught by the chain's fire explosion can receive Card144's debuffs too, though no
    // link touched it.
    if (debuff.model.debuffType === Debuff.fireExplosion && type === EmBulletType.LightningChain)
      this.createCardDebuffs(Card.Card144, type, enemy.getPosition(), enemy);
    super.debuffHitTarget(debuff, type, enemy);
  }

  /** Starts a chain at the hero. It avoids `taken`, the first target of the other chain, if it can. */
  private firstLink(type: EmBulletType, chain: CEnemyCtrl[], taken?: CEnemyCtrl): CBulletModel | undefined {
    const range = this.model.getAttackRange(type) + SECOND_CHAIN_REACH;
    // The wider search runs only when there is a first target to avoid. If it finds nobody else,
    // the normal search follows and may choose that same enemy again.
    const target = (taken && this.findTarget(type, { range, exclude: [taken] })) ?? this.findTarget(type);
    if (!target) return undefined;
    // From now on the chain isn't empty, which sends its following links to `nextLink`.
    chain.push(target);
    return this.createBullet(type, { from: this.shootPosition(), target, weakPoint: true });
  }
}

/** Returns true the first time that an effect meets an enemy in a cast. */
function claim({ enemies }: SkillUpgradeEffectModel, enemy: CEnemyCtrl): boolean {
  // Enemies are compared by identity, so two of the same kind are claimed separately.
  if (enemies.includes(enemy)) return false;
  enemies.push(enemy);
  return true;
}
