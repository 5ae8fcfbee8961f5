import { query } from '#main/legacy/template/platform/query';

/** One measurement: a start-up step, a screen, a button, a fight or the like. */
export class RecordData {
  RecordDataType = '';
  AndroidID: string | number = '';
  UID = 0;
  Network = 0;
  Chapter = 0;
  Protocol = '';
  UIName = '';
  BtnName = '';
  Guide = '';
  FPSAverage = 0;
  FPSMin = 0;
  /** Of the textures, in KiB. */
  Memory = 0;
  /** In milliseconds. */
  UseTime = 0;
  PostTime = 0;
  Platform = '';

  get Param(): string {
    return query({
      type: this.RecordDataType,
      android_id: this.AndroidID,
      platform: this.Platform,
      uid: this.UID,
      net_type: this.Network,
      level_id: this.Chapter,
      net_protocol: this.Protocol,
      ui_name: this.UIName,
      ui_button: this.BtnName,
      guide: this.Guide,
      fps_avg: this.FPSAverage,
      fps_min: this.FPSMin,
      memory: this.Memory,
      execution_time: this.UseTime,
      report_time: this.PostTime,
    });
  }
}
