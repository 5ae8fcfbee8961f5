import { staticData } from '#bundles/excel/staticData';
import { Morv } from '#main/player/Morv';
import { PlayerSystem } from '#main/player/PlayerSystem';
import { SPlayer } from '#main/player/SPlayer';
import { initConfig } from '#main/tables/initConfig';
import { findFamilies } from '#server/findFamilies';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { characterOf } from '#server/player/PlayerState';
import { ServerClock } from '#server/ServerClock';
import { StaticTables } from '#server/StaticTables';
import { load } from '#tests/tables/load';

const families = await findFamilies();

/** Loads the advanced sample player into the client, as after a login. */
export function playAdvanced(): void {
  const data = staticData();
  load(data);
  initConfig();
  const player = advancedPlayer(
    { id: 1, account: 'advanced', platform: '' },
    {
      server: 1,
      clock: new ServerClock(8),
      tables: new StaticTables(data),
      chance: () => 0,
      integrityKey: '',
      families,
    },
  );
  Morv.playerSystem = new PlayerSystem();
  SPlayer.Inst.parsingJsonData({ r: 0, character: characterOf(player) });
  SPlayer.Inst.hEquipments.initEquipmentList({ equipmentList: player.equipments });
  SPlayer.Inst.hGemstones.initGemList({ gemList: player.gems });
  Morv.hEquipSystem.initAllEquipData();
  Morv.hEquipSystem.initInGameStart();
  Morv.gemSystem.init();
}
