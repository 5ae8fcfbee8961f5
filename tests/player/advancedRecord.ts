/*
 * Builds a player with the server's own code and puts the record into the client's singletons
 * without any request. The tables are kept between calls in a variable of the module, and the
 * player is built anew each time. The order matters: the change is made to the server's record
 * first, the client's holders are filled from it next, and the models for the screens are built
 * last.
 */
import { staticData } from '#bundles/excel/staticData';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import '#game/hero/circle/feature';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import '#game/hero/glyphs/feature';
import { Morv } from '#main/player/Morv';
import { PlayerSystem } from '#main/player/PlayerSystem';
import { SPlayer } from '#main/player/SPlayer';
import { initConfig } from '#main/tables/initConfig';
import { findFamilies } from '#server/findFamilies';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { characterOf, type PlayerState } from '#server/player/PlayerState';
import { ServerClock } from '#server/ServerClock';
import { StaticTables } from '#server/StaticTables';
import { load } from '#tests/tables/load';

/**
 * Found once, when the module loads, and shared by all players made here.
 */
const families = await findFamilies();
let tables: StaticTables | undefined;

function loadTables(): StaticTables {
  const data = staticData();
  load(data);
  initConfig();
  return new StaticTables(data);
}

/** Loads the advanced sample player into the client, as after a login. */
export function playAdvanced(): void {
  // Clearing the variable makes the `??=` in `playAdvancedWith` load the tables again.
  tables = undefined;
  playAdvancedWith(() => {});
}

/** Like `playAdvanced`, after changing the server's record of the player. Reuses the loaded tables. */
export function playAdvancedWith(change: (player: PlayerState) => void): void {
  tables ??= loadTables();
  const player = advancedPlayer(
    { id: 1, account: 'advanced', platform: '' },
    {
      server: 1,
      clock: new ServerClock(8),
      tables,
      // Every random choice gives 0, so the player doesn't vary by chance between runs.
      chance: () => 0,
      integrityKey: '',
      families,
    },
  );
  // Must come before `characterOf`, or the client would get the record without the change.
  change(player);
  Morv.playerSystem = new PlayerSystem();
  const character = characterOf(player);
  SPlayer.Inst.playerInfo = character;
  SPlayer.Inst.parsingJsonData({ r: 0, character });
  LineupMgr.Instance.Init();
  CircleMgr.Instance.Init();
  // These lists come from the player itself, and must be in place before the systems below build
  // their models from them.
  SPlayer.Inst.hEquipments.initEquipmentList({ equipmentList: player.equipments });
  SPlayer.Inst.hGemstones.initGemList({ gemList: player.gems });
  Morv.hEquipSystem.initAllEquipData();
  Morv.hEquipSystem.initInGameStart();
  Morv.gemSystem.init();
}
