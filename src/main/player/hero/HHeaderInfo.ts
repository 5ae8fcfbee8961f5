/*
 * Builds the maps of owned avatars and frames from a player record and adds granted frames to
 * them. An update replaces both maps, so a grant that the new record lacks is lost. Each map
 * starts with its default entry, which therefore exists even if the record omits the list.
 */
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { NumberUtil } from '#main/core/util/NumberUtil';
import type { HeadInfo, HeadRecord, Keyed } from '#main/player/records';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';

export const DEFAULT_AVATAR = '1000';
export const DEFAULT_FRAME = '2000';
const WITHOUT_END = -1;

export interface HHeaderData {
  readonly id: number;
  /** Seconds; 0 or -1 means no expiry. */
  endTime: number;
}

/** The avatars and frames that the player owns, by id. */
export class HHeaderInfo {
  avatarList: Map<string, HHeaderData>;
  frameList: Map<string, HHeaderData>;

  constructor(info?: Partial<HeadInfo>) {
    this.updateData(info);
  }

  updateData(info?: Partial<HeadInfo>): void {
    this.avatarList = owned(DEFAULT_AVATAR, info?.avatarList);
    this.frameList = owned(DEFAULT_FRAME, info?.frameList);
  }

  /** Grants frames. Granting a timed frame that is still active extends its duration. */
  addFrameList(ids: readonly (string | number)[]): void {
    for (const id of ids) {
      const key = String(id);
      const duration = (ExcelMPlayerHead.Inst.getDataById(key)?.parameter1 ?? 0) * DAY;
      const frame = this.frameList.get(key) ?? { id: NumberUtil.stringToInt(id), endTime: 0 };
      // The map holds the same object that is changed below, so the new end time needs no second
      // write.
      this.frameList.set(key, frame);
      // For 7 days, a frame with 2 days left then ends in 9, while a new or expired one ends 7
      // days from now.
      if (frame.endTime > GameTime.Now) frame.endTime += duration;
      else frame.endTime = duration ? GameTime.Now + duration : WITHOUT_END;
    }
  }
}

function owned(alwaysOwned: string, list: Keyed<HeadRecord> = {}): Map<string, HHeaderData> {
  const heads = new Map<string, HHeaderData>([[alwaysOwned, { id: Number(alwaysOwned), endTime: 0 }]]);
  for (const [key, { id, endTime }] of Object.entries(list)) {
    heads.set(key, { id: NumberUtil.stringToInt(id), endTime: NumberUtil.stringToInt(endTime) });
  }
  return heads;
}
