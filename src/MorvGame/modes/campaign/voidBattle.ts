import { lang } from '#main/lang/Language';
import { NetworkClient } from '#main/net/NetworkClient';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Asks for the stamina of a battle whose result the server refused, and tells the player what has happened. */
export function voidBattle(levelId: number): void {
  NetworkClient.DoGamePostAsync('pve_game_void', { levelId }, ({ r, items }) => {
    const isRepaid = r === 0;
    if (isRepaid) {
      ItemManager.Instance.UpdateItems(items);
      SPlayer.Inst.hGlobal.fightLevel = 0;
    }
    TipsMgr.show5(lang.format('hint'), lang.format(isRepaid ? 'battleVoided' : 'battleRefused'));
  });
}
