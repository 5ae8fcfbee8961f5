/*
 * Keeps the avatar and frame lookups callable without data: a lookup by id gives undefined, a full
 * listing gives an empty map. Callers must check a single record before use, but can loop over a
 * listing as it is.
 */
import { Singleton } from '#main/core/Singleton';

export const AvatarType = { HeadIcon: 'Head', HeadBorder: 'HeadFrame' } as const;

export interface AvatarExcelData {
  avatar_icon_id: number;
  avatar_type: string;
  unlock_value: number;
  is_activity: number;
  avatar_icon: string;
}

export interface BorderExcelData {
  border_id: number;
  border_type: string;
  border_desc: string;
  color: number;
  unlock_value: number;
  is_activity: number;
  border_img: string;
  desc: string;
}

/** Legacy avatars and frames. The game has no data file for them, so every lookup is empty. */
export class ExcelAvatars extends Singleton<ExcelAvatars>() {
  getAvatarById(_id: number): AvatarExcelData | undefined {
    return undefined;
  }

  getAllAvatar(): ReadonlyMap<number, AvatarExcelData> {
    // A new map for each call, so callers share no state through it.
    return new Map();
  }

  getBorderById(_id: number): BorderExcelData | undefined {
    return undefined;
  }

  getAllBorder(): ReadonlyMap<number, BorderExcelData> {
    return new Map();
  }
}
