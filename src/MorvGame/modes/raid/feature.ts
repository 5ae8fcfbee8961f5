/*
 * Registers raids with the shared registries as soon as it is imported: the manager's two start
 * hooks, the `teamRaid` feature, and a battle mode whose `create` and `resume` both lead to
 * `StateTeamraidBattle`.
 */
import { addBattleMode, CombatType } from '#game/battle/states/battleModes';
import { StateTeamraidBattle } from '#game/modes/raid/battle/StateTeamraidBattle';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { provide } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['TeamRaidMgr.start'] = () => TeamRaidMgr.Instance.start();
managerStarts['TeamRaidMgr.Init'] = () => TeamRaidMgr.Instance.Init();

provide('teamRaid', TeamRaidMgr.Instance);

addBattleMode({
  request: 'PrepareToTeamraidBattle',
  create: (machine, { level }) => new StateTeamraidBattle(machine, level),
  combatType: CombatType.TeamRaid,
  resume: StateTeamraidBattle.resume,
});
