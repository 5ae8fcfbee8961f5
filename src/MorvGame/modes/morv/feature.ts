/*
 * Plugs the mode into the game when imported: it registers the start functions of both managers
 * and the battle state to create for `PrepareToMorvBattle`.
 */
import { addBattleMode } from '#game/battle/states/battleModes';
import { StateMorvBattle } from '#game/modes/morv/battle/StateMorvBattle';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['MorvMgr.Init'] = () => MorvMgr.Instance.Init();
managerStarts['SkillSelectMgr.Init'] = () => SkillSelectMgr.Instance.Init();

addBattleMode({ request: 'PrepareToMorvBattle', create: (machine) => new StateMorvBattle(machine) });
