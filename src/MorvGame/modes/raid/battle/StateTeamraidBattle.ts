/*
 * Carries one raid battle from entry to exit. A new raid is built straight from a level, while
 * `resume` takes the level from storage and waits for the room's confirmation if it is still open.
 * `createModel` then fills a combat model with the player's own setup and, in a team, the
 * partner's gems and skills. `start` writes the storage keys that a later `resume` depends on, so
 * both must agree on their names. Monsters and bosses come from the room in `TeamRaidMgr`, and the
 * map from the level's table row.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { withOffspring } from '#game/battle/enemies/withOffspring';
import { BattleState } from '#game/battle/states/BattleState';
import { CombatType } from '#game/battle/states/battleModes';
import { TeamraidCombatModel } from '#game/modes/raid/battle/TeamraidCombatModel';
import { TeamraidCombatView } from '#game/modes/raid/battle/TeamraidCombatView';
import { StoredRoom, TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { teamRaidLevelsConfigs } from '#main/tables/initConfig';
import { EUIName } from '#main/ui/UIConst';

/** One player's side of a team raid. The room was paid for before it begins. */
export class StateTeamraidBattle extends BattleState<TeamraidCombatModel> {
  protected readonly music = 'BGM8';
  protected readonly view = TeamraidCombatView;
  protected override readonly page = EUIName.Challenge;

  /** A stored raid goes on once the server has confirmed its room, which may happen before or after this. */
  static resume(machine: GameStateCtrl, enter: (state: BattleState) => void): boolean {
    // True means that the raid is being taken care of, not that it has been entered: with an
    // unconfirmed room, `enter` runs later through `battleFunc`, or not at all if the answer is
    // no.
    const raid = TeamRaidMgr.Instance;
    const level = Core.storage.getNumber('CombatLevel');
    if (!level || raid.getState === StoredRoom.Refused) return false;
    const reopen = () => enter(new StateTeamraidBattle(machine, level));
    if (raid.getState === StoredRoom.Confirmed) raid.restart(reopen);
    else raid.battleFunc = (isConfirmed) => isConfirmed && reopen();
    return true;
  }

  constructor(
    machine: GameStateCtrl,
    private readonly level: number,
  ) {
    super(machine);
  }

  /** A raid that was interrupted while it loaded starts from the beginning. */
  protected createModel(attack: number): TeamraidCombatModel {
    const { hGemstonesOther, hEquipmentsOther, hSkillsOther } = SPlayer.Inst;
    const model = new TeamraidCombatModel(this.level, attack);
    model.init();
    // `start` sets this flag and the combat system removes it once its own setup is done, so a
    // flag left over from an earlier run turns the resume into a fresh start.
    model.setReopen(this.reopen && !Core.storage.getBoolean('CombatStarting'));
    model.setNewSkill(Morv.newLevel);
    this.equip(model);
    if (TeamRaidMgr.Instance.isTeam) {
      model.setGemstonesOther(hGemstonesOther.getInlayGems(hEquipmentsOther.planId));
      model.setSkillsOther(hSkillsOther.getAllUnlockedSkill());
    }
    return model;
  }

  protected start(): void {
    Core.storage.set('CombatStarting', true);
    Core.storage.set('CombatLevel', this.level);
    Core.storage.set('CombatType', CombatType.TeamRaid);
    this.started();
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showPhantomBackground(`0${this.map}`);
  }

  protected monsters() {
    const { monster1, monster2, monster3, boss1, boss2, boss3 } = TeamRaidMgr.Instance;
    return withOffspring([monster1, monster2, monster3, boss1, boss2, boss3], this.map);
  }

  protected override leave(): void {
    LoadingCtrl.Inst.showBar();
    super.leave();
  }

  private get map(): number {
    // A level without a row falls back to map 1, which gives the background "01".
    return teamRaidLevelsConfigs.GetConfig(this.level)?.map ?? 1;
  }
}
