import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';

const LOCKED = 1;

/** Without its row, sweeping is open from the start; `systemConfigs` has a default instead. */
const getUnlockLevel = (): number => ExcelMConfig.Inst.getInteger(MConfigKeys.SweepingUp_Unlock);

const isSweepLevelUnlocked = (): boolean => hasPassed(getUnlockLevel());

const showSweepUnlockTip = (): void => Core.gui.toast(textByKey('morv_common_tips_25', getUnlockLevel()));

/**
 * Sweeps a level (clears it without a battle); "" selects the best level. Multiple rounds count as one sweep.
 */
export const HttpCombatSweep = {
  ...gameRequest(
    ProtoCmd.CmdPVESweep,
    (levelId: Id, count: number) => ({ levelId, sweepTicket: false, count }),
    {
      read: () => {
        player().hGlobal.sweepCount++;
      },
      refuse: (code) => {
        if (code === LOCKED) showSweepUnlockTip();
        return code === LOCKED;
      },
    },
  ),
  getUnlockLevel,
  isSweepLevelUnlocked,
  showSweepUnlockTip,
  /** Notifies the player if sweeping is still locked. */
  checkSweepUnlock(): boolean {
    const isUnlocked = isSweepLevelUnlocked();
    if (!isUnlocked) showSweepUnlockTip();
    return isUnlocked;
  },
};
