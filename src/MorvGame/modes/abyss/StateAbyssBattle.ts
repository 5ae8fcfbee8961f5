import { withOffspring } from '#game/battle/enemies/withOffspring';
import { BattleState } from '#game/battle/states/BattleState';
import { CombatType } from '#game/battle/states/battleModes';
import { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { ACCombatView } from '#game/modes/abyss/ACCombatView';
import { superBossId } from '#game/modes/abyss/ACEnemySystem';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { HttpCombatAbysmStart } from '#main/net/requests/HttpCombatAbysmStart';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMAbyssBuffGrade } from '#main/tables/abyss/ExcelMAbyssBuffGrade';
import { ExcelMAbyssLevels } from '#main/tables/abyss/ExcelMAbyssLevels';
import { clearCombatKeys } from '#main/ui/combatKeys';
import { EUIName } from '#main/ui/UIConst';

/** A run through the abyss. */
export class StateAbyssBattle extends BattleState<ACCombatModel> {
  protected readonly music = 'BGM8';
  protected readonly view = ACCombatView;
  protected override readonly page = EUIName.Challenge;

  /** The server decides: a stored run that it doesn't hold open was never started or is settled, and is dropped. */
  static isInterrupted(): boolean {
    const isOpen = SPlayer.Inst.hGlobal.abysmRunStart > 0;
    if (!isOpen) clearCombatKeys();
    return isOpen;
  }

  /** A run that was interrupted while it loaded starts from the beginning, without another attempt. */
  protected createModel(attack: number): ACCombatModel {
    const model = new ACCombatModel(attack);
    model.setReopen(this.reopen && !Core.storage.getBoolean('CombatStarting'));
    model.init();
    this.equip(model);
    model.setBuffs(
      this.ids('CombatACBuffs', () => GM.AbyssBuffArr ?? ExcelMAbyssBuffGrade.Inst.getThreeBuffGrade()),
    );
    model.setEnemies(
      this.ids('CombatACEnemies', () => GM.AbyssMonsterArr ?? ExcelMAbyssLevels.Inst.getThreeEnemies()),
    );
    return model;
  }

  /** The run is stored before the server charges for it, so that closing the page can't lose it. */
  protected start(): void {
    Core.storage.set('CombatStarting', true);
    Core.storage.set('CombatType', CombatType.Abyss);
    this.post((code) => (code === NO_REPLY ? this.post(() => this.giveUp()) : this.giveUp()));
  }

  /** The server's first layer holds: the day's starting layer is reset at midnight, also during a run. */
  protected override started(): void {
    this.model.setRealLayer(SPlayer.Inst.hGlobal.abysmRunStart);
    super.started();
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showPhantomBackground(`Abyss${this.model.map}`);
  }

  /** Any common monster may come on a later layer. The other bosses are too many to prepare. */
  protected monsters() {
    const { buffsData, map } = this.model;
    const spawned = buffsData.map(({ monster }) => monster);
    return withOffspring([...ExcelMAbyssLevels.Inst.ids, ...spawned, superBossId()], map);
  }

  /** Returns the stored ids of a resumed run, or draws and stores those of a new one. */
  private ids(key: string, draw: () => readonly number[]): readonly number[] {
    const stored = this.reopen && Core.storage.get(key);
    const ids = stored ? stored.split(',').map(Number) : draw();
    Core.storage.set(key, ids.join(','));
    return ids;
  }

  /** Safe to repeat: the server charges for a run once. */
  private post(onFailure: (code: number) => void): void {
    C2S.c2h(HttpCombatAbysmStart.f(() => this.started(), onFailure));
  }

  private giveUp(): void {
    clearCombatKeys();
    Core.gui.toast(textByKey('challenge_abyss_server_error'));
    this.abandon();
  }
}
