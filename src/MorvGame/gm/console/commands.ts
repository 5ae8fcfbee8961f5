import { system } from '#engine/system';
import { report } from '#game/gm/report';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { GM } from '#main/core/config/GM';
import type { TextKey } from '#main/lang/TextKey';
import type { DataOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { itemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

const WISH_POINTS = 'xyp';

/** Values typed on a Chinese keyboard may be separated by its own comma. */
const partsOf = (text: string): string[] => text.split(text.includes(',') ? ',' : '，');

const numberOr1 = (text: string): number => Number(text) || 1;

/** The commands by name, with what they do with their argument. */
export const commands = new Map<string, (argument: string) => void>([
  ['w', (skills) => SPlayer.Inst.hWall.gm(...skills.split(','))],
  ['pve', () => GameMgr.Instance.sendPassGM('', report)],
  ['abyss', setAbyss],
  ['e', makePiece],
  ['g', makeGem],
  ['exp', (count) => chargeGuild(numberOr1(count), 0, 0)],
  ['GCoin', (count) => chargeGuild(0, numberOr1(count), 0)],
  ['GActivity', (count) => chargeGuild(0, 0, numberOr1(count))],
  ['addtl1', (count) => setStamina({ amassCount: Number(count) }, 'console_amassFailed')],
  ['addtl2', (count) => setStamina({ recoveryCount: Number(count) }, 'console_recoveryFailed')],
]);

/** Grants an item by its id, or points for the wish bottle of a box: "xypbox1". */
export function grantThing(id: string, count: string): void {
  if (id.startsWith(WISH_POINTS)) {
    const box = id.slice(WISH_POINTS.length);
    NetworkClient.DoGamePostAsync('global_add_wish_score', { type: box, count }, (reply) => {
      report(reply);
      if (reply.r === 0) ShopManager.Instance.setWishCount(box, Number(count));
    });
  } else if (itemConfigs.GetConfig(id)) {
    NetworkClient.DoGamePostAsync('global_add_items', { itemId: id, count }, (reply) => {
      report(reply);
      ItemManager.Instance.UpdateItems(reply.items);
    });
  } else TipsMgr.show('console_noItem');
}

/** Three numbers are the affixes of the next abyss run. Three more are its monsters, and replace only those. */
function setAbyss(argument: string): void {
  const values = argument.split(',').map(Number);
  if (values.length >= 6) GM.AbyssMonsterArr = values.slice(3, 6);
  else if (values.length >= 3) GM.AbyssBuffArr = values.slice(0, 3);
}

/** Takes the id of a piece, alone or with two attributes, either of which may be empty. */
function makePiece(argument: string): void {
  if (argument === 'clear') {
    clear('1');
    return;
  }
  const parts = partsOf(argument);
  if (parts.length !== 1 && parts.length !== 3) return;
  const [equipmentId, att1, att2] = parts;
  NetworkClient.DoGamePostAsync('equipment_create', { equipmentId, att1, att2 }, report);
}

/** Takes the id of a gem, the type of its slot and its quality. */
function makeGem(argument: string): void {
  if (argument === 'clear') {
    clear('2');
    return;
  }
  const [gemId, type, quality] = partsOf(argument);
  if (type === undefined) return;
  NetworkClient.DoGamePostAsync('gem_create', { gemId, type, quality: Number(quality) }, ({ r }) => {
    if (r !== 0) TipsMgr.show('console_noGem');
  });
}

/** Deletes all pieces (1) or gems (2) that aren't in use. */
function clear(type: '1' | '2'): void {
  NetworkClient.DoGamePostAsync('global_clear_data', { type }, (reply) => {
    report(reply);
    if (reply.r === 0) system.restart();
  });
}

function chargeGuild(exp: number, coins: number, activity: number): void {
  GuildMgr.Instance.sendGM(exp, coins, activity, report);
}

function setStamina(supply: DataOf<'global_setStaminaSupply'>, failure: TextKey): void {
  NetworkClient.DoGamePostAsync('global_setStaminaSupply', supply, (reply) => {
    if (reply.r === 0) ShopManager.Instance.StaminaSupply = reply.StaminaSupply;
    else TipsMgr.show(failure);
  });
}
