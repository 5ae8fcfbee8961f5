import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import type { CombatModel } from '#game/battle/CombatModel';
import { CardSystem } from '#game/battle/cards/CardSystem';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { type Damage, debuffDamage, skillDamage } from '#game/battle/damage';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { EnemySystem } from '#game/battle/enemies/EnemySystem';
import { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import { CPlayerView } from '#game/battle/hero/CPlayerView';
import { isLongFrame } from '#game/battle/longFrame';
import { resumeTally } from '#game/battle/tally';
import { isTeam } from '#game/battle/teamRaid';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { DebuffSystem } from '#game/rules/debuffs/DebuffSystem';
import { TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillSystem } from '#game/skills/CSkillSystem';
import { type EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { SPlayer } from '#main/player/SPlayer';
import { clearCombatKeys } from '#main/ui/combatKeys';

/** Per mille of the wall's maximum health. */
const HEAL_CARD_SHARE = 300;
const TEAM_SYNC_SECONDS = 3;
/** How long a battle that a reload interrupted holds still, so that the player can find their place. */
const BREATH_SECONDS = 2;

/**
 * Runs one battle: builds its systems and heroes, steps them in a fixed order, and applies picked cards.
 * A mode adds its enemy system, the steps before the fight and the settlement.
 */
export abstract class CombatSystem<Model extends CombatModel = CombatModel> {
  readonly level: number;
  enemySystem: EnemySystem;
  cardSystem: CardSystem;
  debuffSystem: DebuffSystem;
  skillSystem: CSkillSystem;
  skillSystemOther: CSkillSystem | undefined;
  player: CPlayerCtrl;
  playerOther: CPlayerCtrl | undefined;

  protected _state = CombatState.Normal;
  private _triggerSystem: TriggerSystem;
  /** Unlike the state, this doesn't change again after the battlefield is cleared. */
  private isOver = false;
  private isSetUp = false;
  private breath = BREATH_SECONDS;
  private isEnemiesTurn = false;
  private teamraidSkillcd = 3;
  private updateTeamraidcd = TEAM_SYNC_SECONDS;

  constructor(
    protected readonly _combatCtrl: CombatCtrl,
    protected readonly _model: Model,
  ) {
    this.level = _model.level;
    Combat.combatSystem = this;
  }

  get state(): CombatState {
    return this._state;
  }

  /** True between the set-up and the result, paused or not. Only then can the battle pause and resume. */
  get isUnderway(): boolean {
    return this.isSetUp && !this.isOver;
  }

  /** True while a resumed fight takes its breath. A raid runs on at once, as the partner's side does. */
  get isHoldingStill(): boolean {
    const { reopen, isTeamraid } = this._model;
    return this._state === CombatState.InBattle && reopen && !isTeamraid && this.breath > 0;
  }

  playPause(): void {
    if (!this.isUnderway) return;
    this._state = CombatState.Pause;
    for (const part of this.pausables) part?.combatPause();
  }

  playResume(): void {
    if (!this.isUnderway) return;
    this._state = CombatState.InBattle;
    for (const part of this.pausables) part?.combatResume();
  }

  getPlayPause(): boolean {
    return this._state === CombatState.Pause;
  }

  /** True from the moment the battle is won or lost. */
  isGameEnd(): boolean {
    return this.isOver;
  }

  combatStart(): void {
    const model = this._model;
    const stored = model.reopen ? Core.storage.getNumber('CombatDuration') : 0;
    if (stored > 0) model.updateBattleDuration(stored);
    else model.resetBattleDuration();
    this._state = CombatState.PrepareBattleScenes;
  }

  doUpdate(dt: number): void {
    switch (this._state) {
      case CombatState.PrepareBattleScenes:
        this.doPrepareBattleScenes();
        break;
      case CombatState.InitBattleScenes:
        this.doInitBattleScenes(dt);
        break;
      case CombatState.PlayerCreated:
        this.doPlayerCreated();
        break;
      case CombatState.InitObject:
        this.doInitObject(dt);
        break;
      case CombatState.OtherThings:
        this.doOtherThings(dt);
        break;
      case CombatState.AbyssChallengeAffixSelect:
        this.doAbyssChallengeAffixSelect(dt);
        break;
      case CombatState.AbyssChallengeEnemyShow:
        this.doAbyssChallengeEnemyShow(dt);
        break;
      case CombatState.AbyssChallengeAffixShow:
        this.doAbyssChallengeAffixShow(dt);
        break;
      case CombatState.AbyssChallengeSkillShow:
        this.doAbyssChallengeSkillShow(dt);
        break;
      case CombatState.AbyssChallengeCardSelect:
        this.doAbyssChallengeCardSelect(dt);
        break;
      case CombatState.PhantomFiveCardSelect:
        this.doPhantomFiveCardSelect(dt);
        break;
      case CombatState.GuildTenCardSelect:
        this.doGuildTenCardSelect(dt);
        break;
      case CombatState.MorvSelect:
        this.doMorvSelect(dt);
        break;
      case CombatState.InBattle:
        if (this.isHoldingStill) {
          this.breath -= dt;
          break;
        }
        this._model.updateBattleDuration(dt);
        // A clock that counts down may have ended the battle.
        if (this.isOver) break;
        this.doCombatInBattle(dt);
        SPlayer.Inst.hSkin.update(dt);
        break;
      case CombatState.Pause:
        SPlayer.Inst.hSkin.pause(dt);
        break;
      case CombatState.GameSuccess:
      case CombatState.GameFailed:
        this.clearBattlefield();
        break;
    }
  }

  // Cards

  addOneSelectedCard(card: CCardModel): void {
    if (card.isSkill()) this.addSkill(card.id);
    else this.addUpgrade(card);
    this.cardSystem.createCardPool();
  }

  addAbyssSelectedCard(card: CCardModel): void {
    const skill = card.isSkill() && this.skillSystem.createAbyssSkill(card.id);
    if (skill) Core.message.dispatchEvent('abyssCreateNewSkill', skill);
  }

  abyssRemoveNewSkill(card: CCardModel): void {
    if (card.isSkill()) Core.message.dispatchEvent('abyssRemoveNewSkill', card.id);
  }

  abyssChallengeCardSelectCompleted(): void {}

  abyssChallengeGotoNextLayer(): void {}

  // Damage

  calcSkillDamage(bullet: CBulletCtrl, target: CEnemyCtrl): Damage {
    return skillDamage(bullet, target);
  }

  calcDebuffDamage(debuff: CDebuffCtrl, bulletType: EmBulletType, target: CEnemyCtrl): Damage {
    return debuffDamage(debuff, bulletType, target);
  }

  // The end

  gameFailed(_isRetreat = false): void {
    this.finish(CombatState.GameFailed);
  }

  gameSuccess(): void {
    this.finish(CombatState.GameSuccess);
  }

  /**
   * Call before opening an end screen. The first frame after the end clears the field and closes all pop-ups,
   * and in a hidden page the server's reply comes before that frame.
   */
  prepareForEndScreen(): void {
    if (this._state === CombatState.GameSuccess || this._state === CombatState.GameFailed)
      this.clearBattlefield();
  }

  /** Called when the player leaves the battle. */
  gameEnd(): void {
    const isCleared = this.isOver && this._state === CombatState.Normal;
    if (!isCleared && this.cardSystem) this.clearBattlefield();
    this.player?.gameEnd();
    this.playerOther?.gameEnd();
    this.finish(CombatState.GameEnd);
  }

  /** Forgets the battle's resume state. Every mode calls this when its battle is settled. */
  clearStorage(): void {
    clearCombatKeys();
  }

  // Steps before the fight, one per frame

  /** A mode creates `enemySystem` first. */
  protected doPrepareBattleScenes(): void {
    this.cardSystem = new CardSystem(this._model);
    this.skillSystem = new CSkillSystem();
    if (isTeam()) this.skillSystemOther = new CSkillSystem(true);
    this.debuffSystem = new DebuffSystem();
    this._triggerSystem = new TriggerSystem();
    this.skillSystem.setCombatSystem(this);
    this.skillSystemOther?.setCombatSystem(this);
    this.cardSystem.setUnlockedSkill([...this._model.skills.keys()]);
    this._state = CombatState.InitBattleScenes;
  }

  protected doInitBattleScenes(_dt: number): void {
    this._state = CombatState.Normal;
    if (this.skillSystemOther) this.createPlayer(true);
    this.createPlayer();
  }

  private createPlayer(other = false): void {
    PoolSystem.Inst.getNode(BundleID.Creature, 'prefab/CombatPlayer', (error, node) => {
      if (!node) {
        console.error(error);
        return;
      }
      if (this.isOver) {
        node.destroy();
        return;
      }
      this[other ? 'playerOther' : 'player'] = new CPlayerCtrl(node.addComponent(CPlayerView), other);
      const isComplete = this.player && (this.playerOther || !this.skillSystemOther);
      if (isComplete) this._state = CombatState.PlayerCreated;
    });
  }

  private doPlayerCreated(): void {
    const { areaCtrl } = this._combatCtrl;
    // First, because a skill takes the hero's attack additions when it is created.
    this._triggerSystem.doBeforeGameStarts();
    this._triggerSystem.doBeforeGameStarts(true);
    this.skillSystem.setPlayerCtrl(this.player);
    areaCtrl.addPlayer(this.player);
    if (this.playerOther) {
      this.skillSystemOther?.setPlayerCtrl(this.playerOther);
      areaCtrl.addPlayer(this.playerOther);
    }
    this.cardSystem.createCardPool();
    this.enemySystem.startSendingTroops();
    if (this._model.reopen) resumeTally();
    this._state = CombatState.InitObject;
  }

  protected doInitObject(_dt: number): void {
    this.isSetUp = true;
    this._state = CombatState.OtherThings;
  }

  /** Moves on to the mode's own steps, or to the fight. */
  protected abstract doOtherThings(dt: number): void;

  protected doAbyssChallengeAffixSelect(_dt: number): void {}
  protected doAbyssChallengeEnemyShow(_dt: number): void {}
  protected doAbyssChallengeAffixShow(_dt: number): void {}
  protected doAbyssChallengeSkillShow(_dt: number): void {}
  protected doAbyssChallengeCardSelect(_dt: number): void {}
  protected doPhantomFiveCardSelect(_dt: number): void {}
  protected doGuildTenCardSelect(_dt: number): void {}
  protected doMorvSelect(_dt: number): void {}

  // The fight

  /** Enemies and skills take turns, which halves the work of a frame. In a long frame both have theirs. */
  protected doCombatInBattle(dt: number): void {
    this._model.doUpdate(dt);
    const isLong = isLongFrame(dt);
    const passed = isLong ? dt : 2 * dt;
    if (isLong || !this.isEnemiesTurn) {
      this.skillSystem.doUpdate(passed);
      this.skillSystemOther?.doUpdate(passed);
    }
    if (isLong || this.isEnemiesTurn) this.enemySystem.doUpdate(passed);
    this.isEnemiesTurn = !this.isEnemiesTurn;
    // The battle may have been settled just now, and the wall must not store its state after that.
    if (this.isOver) return;
    Combat.combatWall.update(dt);
    this.cardSystem.doUpdate(dt);
    this.debuffSystem.doUpdate(dt);
    this._triggerSystem.doUpdate(dt);
    PoolSystem.Inst.doUpdate(dt);
    if (this._model.isTeamraid) this.doTeamraid(dt);
  }

  private doTeamraid(dt: number): void {
    if (this.updateTeamraidcd > 0) this.updateTeamraidcd -= dt;
    else {
      this.updateTeamraidcd = TEAM_SYNC_SECONDS;
      this.updateTeamraid();
    }
    const { teamRaid } = features;
    if (this.teamraidSkillcd > 0) this.teamraidSkillcd -= dt;
    else {
      teamRaid.useSkill();
      this.teamraidSkillcd = teamRaid.teamraidSkillcd;
    }
  }

  /** Sends this side's state to the partner. */
  updateTeamraid(): void {
    const { teamRaid } = features;
    teamRaid.sendData(
      JSON.stringify({
        hp: teamRaid.getEliteMonsterHp(),
        card: this.cardSystem.getActivatedCards().map(({ id }) => ({ _id: id })),
        card0: this.cardSystem.activatedSkills.map((id) => ({ _id: id })),
        wall: this._model.defensiveWallRemainingHP,
        dmg: teamRaid.eliteDmg,
        GMPass: teamRaid.gmPass || undefined,
      }),
    );
  }

  private get pausables() {
    return [Combat.combatWall, this.enemySystem, this.player, this.playerOther];
  }

  private addSkill(id: number): void {
    const skill = this.skillSystem.createSkill(id);
    appendId('CombatSkills', id);
    for (const card of this.cardSystem.getActivatedCards()) {
      if (card.cardInfo?.effectiveSkills.includes(id)) skill?.addCard(card);
    }
  }

  private addUpgrade(card: CCardModel): void {
    this.cardSystem.addActivatedCard(card);
    if (card.id === EmSkillCard.Card169) this._model.defensiveWallRestoreHP(HEAL_CARD_SHARE);
    else this.skillSystem.addCard(card);
    appendId('CombatCards', card.id);
  }

  private finish(state: CombatState): void {
    this.isOver = true;
    this._state = state;
  }

  private clearBattlefield(): void {
    this._state = CombatState.Normal;
    Combat.areaCtrl.clearBattlefield();
    Combat.areaCtrl.removeQueue();
    this.enemySystem.removeAllWithGameEnd();
    this.skillSystem.removeAllSkills();
    this.skillSystemOther?.removeAllSkills();
    this.cardSystem.removeAllCards();
    this.debuffSystem.removeAllDebuffs();
  }
}

function appendId(key: 'CombatSkills' | 'CombatCards', id: number): void {
  const stored = Core.storage.get(key);
  Core.storage.set(key, stored ? `${stored},${id}` : id);
}
