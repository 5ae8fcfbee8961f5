/*
 * Puts the battle's objects under the right layer node and handles their teardown. Heroes,
 * enemies, bullets and foot shadows attach on the call, while death, muzzle and collision effects,
 * debuffs, special skills, lines and enemy bullets wait in queues that viewUpdate drains on the
 * view's updates. The area view creates the controller and must then supply the layers and the
 * wall, parapet and marker controllers before the other methods use them. Messages about the wall
 * arrive through subscriptions that last from the constructor to doDestroy.
 */
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { CombatAreaView } from '#game/battle/area/CombatAreaView';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { DeadEffectCtrl } from '#game/battle/effects/DeadEffectCtrl';
import type { DeadEffectView } from '#game/battle/effects/DeadEffectView';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { FootShadowCtrl } from '#game/battle/enemies/shadow/FootShadowCtrl';
import type { FootShadowView } from '#game/battle/enemies/shadow/FootShadowView';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import type { RangeMarkersCtrl } from '#game/battle/hero/RangeMarkersCtrl';
import type { DefensiveWallCtrl } from '#game/battle/wall/DefensiveWallCtrl';
import type { ParapetCtrl } from '#game/battle/wall/ParapetCtrl';
import type { CDebuffCtrl, DebuffLayer } from '#game/rules/debuffs/CDebuffCtrl';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { ISpecialSkill } from '#game/skills/ISpecialSkill';
import { Core } from '#main/core/Core';
import type { Messages } from '#main/core/events/MessageManager';
import { LayerType } from '#main/ui/layers/LayerType';

/** A debuff works only once it is on the field, so a longer queue than this lets in several per frame. */
const DEBUFF_BACKLOG = 30;

/** The parents of the battlefield's objects. All share the area's coordinate space. */
export interface AreaLayers {
  /**
   * The view makes this layer transparent after a run of slow frames.
   */
  footShadows: Node;
  /**
   * The view re-sorts it on every update, farther nodes first.
   */
  debuffField: Node;
  mines: Node;
  /**
   * Inactive until showDrag turns it on, so previews attached here stay unseen until then.
   */
  drag: Node;
  /** Kept sorted by depth. */
  objects: Node;
  heroes: Node;
  skills: Node;
}

/** Attaches objects to the battlefield. Queued kinds attach one per frame, to spread the cost of a burst. */
export class CombatAreaCtrl {
  /** The area's node, for converting positions. */
  readonly rootNode: Node;
  /** The height of the farthest spawn point. No blow throws an enemy back beyond it. */
  spawnLine = Number.POSITIVE_INFINITY;
  private _view: CombatAreaView | undefined;
  /**
   * Unset until the view's onLoad calls setLayers; attaching an object or updating before that
   * would fail.
   */
  private layers: AreaLayers;
  private _defensiveWallCtrl: DefensiveWallCtrl;
  private _parapetCtrl: ParapetCtrl;
  private _rangeMarkersCtrl: RangeMarkersCtrl;

  private readonly _footShadows = new Set<FootShadowCtrl>();
  /**
   * Holds effects that are already attached; those still waiting are in _deadEffectViews.
   */
  private readonly _deadEffects = new Set<DeadEffectCtrl>();

  /**
   * Each queue is first in, first out: the add methods push and viewUpdate shifts.
   */
  private readonly _deadEffectViews: DeadEffectView[] = [];
  private readonly _muzzleEffects: Node[] = [];
  private readonly _collisionEffects: Node[] = [];
  private readonly _disappearEffects: Node[] = [];
  private readonly _debuffs: CDebuffCtrl[] = [];
  private readonly _specialSkills: ISpecialSkill[] = [];
  /**
   * Previews for the drag layer, while _lines2 holds the lines bound for the mines layer.
   */
  private readonly _lines: Node[] = [];
  private readonly _lines2: Node[] = [];
  private readonly _enemyBullets: Node[] = [];

  constructor(view: CombatAreaView) {
    this._view = view;
    this.rootNode = view.node;
    Core.message.on('AttackDefensiveWall', this.onAttackDefensiveWall, this);
    Core.message.on('WallGSet', this.onWallGSet, this);
  }

  setLayers(layers: AreaLayers): void {
    this.layers = layers;
  }

  setDefensiveWallCtrl(ctrl: DefensiveWallCtrl): void {
    this._defensiveWallCtrl = ctrl;
  }

  setParapetCtrl(ctrl: ParapetCtrl): void {
    this._parapetCtrl = ctrl;
  }

  setRangeMarkersCtrl(ctrl: RangeMarkersCtrl): void {
    this._rangeMarkersCtrl = ctrl;
  }

  initUIData(model: CombatModel): void {
    this._defensiveWallCtrl.setCombatModel(model);
  }

  getDefensiveWallPosition(): Readonly<Point> {
    return this._defensiveWallCtrl.getPosition();
  }

  // Attached immediately

  addPlayer(player: CPlayerCtrl | undefined): void {
    if (!player) return;
    this.layers.heroes.addChild(player.view.node);
    this._defensiveWallCtrl.onHeroArrived();
  }

  addEnemy(enemy: CEnemyCtrl): void {
    if (this._view) this._view.addEnemy(enemy);
    else console.error('An enemy was added after the battlefield was destroyed');
  }

  /** Layer 1 is above the enemies, 2 among them and 3 on the ground. */
  addBullet(bullet: CBulletCtrl, layer = 1): void {
    const { skills, objects, debuffField } = this.layers;
    // Any number other than 2 or 3 falls back to the skills layer.
    const parent = layer === 2 ? objects : layer === 3 ? debuffField : skills;
    bullet.view.setParent(parent);
  }

  addFootShadow({ ctrl, node }: FootShadowView): void {
    ctrl.setAreaCtrl(this);
    this._footShadows.add(ctrl);
    show(node, this.layers.footShadows);
  }

  removeFootShadow(ctrl: FootShadowCtrl): void {
    this._footShadows.delete(ctrl);
  }

  // Queued

  addEnemyBullet(node: Node | undefined): void {
    if (node) this._enemyBullets.push(node);
  }

  addDebuff(debuff: CDebuffCtrl | undefined): void {
    if (debuff) this._debuffs.push(debuff);
  }

  /**
   * Its numbers differ from addBullet's: here 2 means the debuff field, which is 3 there, and
   * anything else goes to the skills layer.
   */
  debuffLayer(layer: DebuffLayer): Node {
    return layer === 2 ? this.layers.debuffField : this.layers.skills;
  }

  addDeadEffect(view: DeadEffectView | undefined): void {
    if (view) this._deadEffectViews.push(view);
  }

  /**
   * Works for an effect in either state: one on the field is in the set, and one still waiting is
   * cut out of the queue so that viewUpdate won't attach it.
   */
  removeDeadEffect(ctrl: DeadEffectCtrl): void {
    this._deadEffects.delete(ctrl);
    const at = this._deadEffectViews.findIndex((view) => view.ctrl === ctrl);
    if (at >= 0) this._deadEffectViews.splice(at, 1);
  }

  addMuzzleEffect(node: Node | undefined): void {
    if (node) this._muzzleEffects.push(node);
  }

  addCollisionEffect(node: Node): void {
    this._collisionEffects.push(node);
  }

  addDisappearEffect(node: Node): void {
    this._disappearEffects.push(node);
  }

  addGroundEffect(node: Node): void {
    show(node, this.layers.debuffField);
  }

  addSpecialSkill(skill: ISpecialSkill | undefined): void {
    if (skill) this._specialSkills.push(skill);
  }

  /** Kind 2 lies on the ground; any other is a preview in the drag zone. */
  addLineGoblin(node: Node | undefined, kind = 1): void {
    if (node) (kind === 2 ? this._lines2 : this._lines).push(node);
  }

  /**
   * An empty queue yields undefined, which the attach helpers ignore. A queued node that was
   * destroyed meanwhile still uses up its queue's turn for this update.
   */
  viewUpdate(): void {
    const { skills, drag, mines } = this.layers;
    this.attachDeadEffect(this._deadEffectViews.shift());
    show(this._muzzleEffects.shift(), skills);
    show(this._collisionEffects.shift(), skills);
    show(this._disappearEffects.shift(), skills);
    // The number grows with the backlog: 0 waiting gives 0, 1 to 30 give 1, 31 give 2 and 90 give
    // 3. It doesn't exceed the queue's length, so the shifts below have a debuff to return.
    const dueDebuffs = Math.ceil(this._debuffs.length / DEBUFF_BACKLOG);
    for (let i = 0; i < dueDebuffs; i++) this._debuffs.shift()!.enterField();
    this.attachSpecialSkill(this._specialSkills.shift());
    show(this._lines.shift(), drag);
    show(this._lines2.shift(), mines);
    show(this._enemyBullets.shift(), skills);
  }

  // Aiming

  showSkillAttackRange(skillId: number): void {
    this._rangeMarkersCtrl.showSkillAttackRange(skillId);
  }

  addDrag(shape: { readonly node: Node }): void {
    this.layers.drag.addChild(shape.node);
  }

  /** `height` is how far up the field a wall skill may be dropped. */
  showDrag(visible: boolean, height?: number): void {
    const { drag } = this.layers;
    drag.active = visible;
    // Without a height, or with 0, the area keeps the height it had.
    if (height) drag.getChildByName('Area')!.height = height;
    Combat.isDrag = visible;
    Combat.combatCtrl.uiCtrl.setDrag(visible);
  }

  // The end

  /** Drops everything that is not attached yet, except goblin lines. */
  removeQueue(): void {
    // splice(0) empties the queue before the loop begins, so a removeDeadEffect call made while a
    // controller is destroyed can't shift the entries being walked.
    for (const { ctrl } of this._deadEffectViews.splice(0)) ctrl.doDestroy();
    for (const skill of this._specialSkills.splice(0)) skill.doDestroy();
    for (const queue of [this._muzzleEffects, this._collisionEffects, this._disappearEffects]) {
      for (const node of queue.splice(0)) node.destroy();
    }
    for (const node of this._enemyBullets.splice(0)) node.destroy();
    this._debuffs.length = 0;
  }

  /**
   * Hides five of the seven layers, leaving heroes and drag as they are, and disables the view, so
   * its update no longer drains the queues. The layers' objects are kept until doDestroy.
   */
  clearBattlefield(): void {
    const { skills, debuffField, footShadows, objects, mines } = this.layers;
    for (const layer of [skills, debuffField, footShadows, objects, mines]) layer.active = false;
    this._view?.stopUpdating();
    Core.gui.clearByLayer(LayerType.PopUp, false);
  }

  gameEnd(): void {
    this.doDestroy();
  }

  /**
   * Unsubscribes first, so that a wall message can't reach the wall's controller after its
   * destruction. Needs the wall, parapet and marker controllers to be set.
   */
  doDestroy(): void {
    Core.message.off('AttackDefensiveWall', this.onAttackDefensiveWall, this);
    Core.message.off('WallGSet', this.onWallGSet, this);
    this.removeQueue();
    // Iterates over a copy, so that a controller may take itself out of its set through
    // removeDeadEffect or removeFootShadow as it goes.
    for (const ctrl of [...this._deadEffects, ...this._footShadows]) ctrl.doDestroy();
    this._deadEffects.clear();
    this._footShadows.clear();
    this._defensiveWallCtrl.doDestroy();
    this._parapetCtrl.doDestroy();
    this._rangeMarkersCtrl.doDestroy();
    this._view?.doDestroy();
    // From here on addEnemy logs an error instead of attaching.
    this._view = undefined;
  }

  private attachDeadEffect(view: DeadEffectView | undefined): void {
    if (!view?.isValid) return;
    view.ctrl.setAreaCtrl(this);
    this._deadEffects.add(view.ctrl);
    show(view.node, this.layers.objects);
  }

  private attachSpecialSkill(skill: ISpecialSkill | undefined): void {
    if (!skill) return;
    const { mines, objects, skills } = this.layers;
    // Type 2 lies with the mines, 3 is depth-sorted among the enemies, and any other goes to the
    // skills layer.
    show(skill.node, skill.type === 2 ? mines : skill.type === 3 ? objects : skills);
  }

  /** Blows on a timer can land after the fight is over. */
  private onAttackDefensiveWall(_event: string, hit: Messages['AttackDefensiveWall'][0]): void {
    if (!Combat.combatSystem.isGameEnd())
      this._defensiveWallCtrl.beAttacked(hit.damage, hit.enemy ?? null, hit.closeCombat);
  }

  private onWallGSet(_event: string, { hp, shield }: Messages['WallGSet'][0]): void {
    this._defensiveWallCtrl.gSet(hp, shield);
  }
}

/** A queued node may have been destroyed while it waited. */
function show(node: Node | undefined, parent: Node): void {
  if (!node?.isValid) return;
  parent.addChild(node);
  node.active = true;
}
