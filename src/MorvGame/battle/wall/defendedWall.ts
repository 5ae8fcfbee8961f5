import { isHost } from '#game/battle/teamRaid';
import type { HWall } from '#main/player/progress/HWall';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';

const PARTS = ['crown1', 'crown2', 'crown3', 'crown4', 'crown5', 'face'];

/** The wall that this battle is about: the host's in a team raid. */
export const defendedWall = (): HWall => (isHost() ? SPlayer.Inst.hWall : SPlayer.Inst.hWallOther);

/** Returns the pictures of its skin in "MorvBundle": the battlements at each damage stage, then the inner side. */
export function defendedWallPictures(): string[] {
  const skins = ExcelWallSkin.Inst;
  const { wallItem } =
    skins.getExcelWallSkinDataByKey(defendedWall().getWallUseSkinId()) ?? skins.getAllWallSkinList()[0];
  return PARTS.map((part) => `Battle/wall/${wallItem}/${part}`);
}
