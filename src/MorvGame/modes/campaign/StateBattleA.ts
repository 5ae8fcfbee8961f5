import { LoadingCtrl } from '#boot/LoadingCtrl';
import { Combat } from '#game/battle/Combat';
import { refetchPlayer } from '#game/battle/refetchPlayer';
import { BattleState } from '#game/battle/states/BattleState';
import { CombatType } from '#game/battle/states/battleModes';
import { isTeam } from '#game/battle/teamRaid';
import { announceUnseenVictory } from '#game/modes/campaign/CampaignSettlement';
import { monstersOfLevel } from '#game/modes/campaign/monstersOfLevel';
import { PVECombatModel } from '#game/modes/campaign/PVECombatModel';
import { PVECombatView } from '#game/modes/campaign/PVECombatView';
import { UNANSWERED_START } from '#game/modes/campaign/unansweredStart';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';
import { Core } from '#main/core/Core';
import { MathUtils } from '#main/core/util/MathUtils';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { NetworkClient } from '#main/net/NetworkClient';
import { HttpCombatStart } from '#main/net/requests/HttpCombatStart';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { clearCombatKeys } from '#main/ui/combatKeys';

const BEGINNER_CHEST_WAVE = 4;
const EARLIEST_CHEST_WAVE = 6;
/** The value of `fightLevel` while the client can't tell whether the server has started a battle. */
const UNKNOWN = -1;

/** A battle of the campaign. */
export class StateBattleA extends BattleState<PVECombatModel> {
  protected readonly music = 'BGM8';
  protected readonly view = PVECombatView;

  /**
   * Returns the level to resume, or 0. The server decides: a stored battle that it doesn't hold open was either
   * never started or is settled already, and is dropped.
   */
  static interruptedLevel(): number {
    const level = Core.storage.getNumber('CombatLevel');
    const { fightLevel } = SPlayer.Inst.hGlobal;
    if (level === fightLevel) return level;
    if (fightLevel !== UNKNOWN) {
      announceUnseenVictory(level);
      clearCombatKeys();
    }
    return 0;
  }

  constructor(
    machine: GameStateCtrl,
    private readonly level: number,
  ) {
    super(machine);
  }

  /** A battle that was interrupted while it loaded starts from the beginning, without being paid again. */
  protected createModel(attack: number): PVECombatModel {
    const { hGemstonesOther, hEquipmentsOther } = SPlayer.Inst;
    const model = new PVECombatModel(this.level, attack);
    model.init();
    model.setReopen(this.reopen && !Core.storage.getBoolean('CombatStarting'));
    model.setNewSkill(Morv.newLevel);
    this.equip(model);
    if (isTeam()) model.setGemstonesOther(hGemstonesOther.getInlayGems(hEquipmentsOther.planId));
    return model;
  }

  /** The battle is stored before the server charges for it, so that closing the page can't lose it. */
  protected start(): void {
    Core.storage.set('CombatStarting', true);
    Core.storage.set('CombatLevel', this.level);
    Core.storage.set('CombatType', CombatType.Campaign);
    const unanswered = Core.storage.getNumber(UNANSWERED_START);
    if (unanswered) this.askAbout(unanswered, () => this.post());
    else this.post();
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showFightBackground(this.level);
  }

  protected monsters() {
    return monstersOfLevel(this.level);
  }

  protected override leave(): void {
    LoadingCtrl.Inst.showBar();
    Core.guide.inCombat(false, -1);
    super.leave();
  }

  private chestWave(isOffered = false): number {
    if (!hasPassed(2) || this.level <= 2) return BEGINNER_CHEST_WAVE;
    if (!isOffered) return 0;
    // None comes with the last boss or the last ambush.
    const latest = ExcelMLevelWave.Inst.getTotalWavesInLevel(this.level) - 2;
    return MathUtils.makeRandom100(latest, EARLIEST_CHEST_WAVE);
  }

  private onStarted(isChestOffered?: boolean): void {
    SPlayer.Inst.hGlobal.fightLevel = this.level;
    Core.storage.set('CombatChestWave', this.chestWave(isChestOffered));
    this.started();
  }

  /** A resumed battle still expects its chest. */
  protected override started(): void {
    Core.storage.remove(UNANSWERED_START);
    Combat.boxNum = Core.storage.getNumber('CombatChestWave', this.chestWave());
    super.started();
  }

  private post(): void {
    Core.storage.set(UNANSWERED_START, this.level);
    const request = HttpCombatStart.f(
      this.level,
      ({ jsonData }) => this.onStarted(jsonData.isBox),
      (code) => (code === NO_REPLY ? this.askAbout(this.level, () => this.giveUp()) : this.onRefused()),
    );
    C2S.c2h(request);
  }

  /** The request layer has told the player why. */
  private onRefused(): void {
    Core.storage.remove(UNANSWERED_START);
    clearCombatKeys();
    this.abandon();
  }

  /** Finds out what became of an unanswered start. If the server can't be asked, the next start or login does it. */
  private askAbout(level: number, onNone: () => void): void {
    SPlayer.Inst.hGlobal.fightLevel = UNKNOWN;
    const onRecord = () => {
      const isOpen = SPlayer.Inst.hGlobal.fightLevel === level;
      if (isOpen && level === this.level) this.onStarted();
      else if (isOpen) this.exchange(level);
      else {
        Core.storage.remove(UNANSWERED_START);
        onNone();
      }
    };
    refetchPlayer(onRecord, () => this.giveUp());
  }

  /** Gets the stamina of an unheard start back, and starts this battle instead. */
  private exchange(levelId: number): void {
    NetworkClient.DoGamePostAsync('pve_game_void', { levelId }, ({ r }) =>
      r === NO_REPLY ? this.giveUp() : this.post(),
    );
  }

  private giveUp(): void {
    Core.gui.toast(textByKey('challenge_abyss_server_error'));
    this.abandon();
  }
}
