/*
 * Times steps of the game and sends each result as a query string to the platform's report
 * address. `recordStart` and `recordEnd` share `postMap` for clock-based timings, while
 * `recordGuide` uses `guideMap` to pair times that its caller supplies. Both paths end in
 * `sendRecordData`, which posts at once if the Android ID is known and otherwise queues the
 * record. `init` supplies the device, after which repeated calls of `update` empty the queue.
 */
import { drawing } from '#engine/drawing';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { PhoneData } from '#main/legacy/template/platform/records/PhoneData';
import { PostType } from '#main/legacy/template/platform/records/PostType';
import { RecordData } from '#main/legacy/template/platform/records/RecordData';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Only longer times than these are reported, in milliseconds. */
const SLOW: Partial<Record<PostType, number>> = { MessageTime: 150, OpenUI: 100, ClickBtn: 100 };

const WRONG_METHOD = '인터페이스 사용 오류';

const UNTIMED: readonly PostType[] = [PostType.FPS, PostType.Memory];
const WITHOUT_MEMORY: readonly PostType[] = [PostType.FPS, PostType.MessageTime, PostType.StayGuide];

const chapter = (text: string) => ({ Chapter: Number(text) });

/** The fields that a kind of record reads from its text. */
const readers: Partial<Record<PostType, (text: string) => Partial<RecordData>>> = {
  // Expects the average and the minimum with a bar between them: "58|41" gives 58 and 41.
  FPS(text) {
    const [FPSAverage, FPSMin] = text.split('|').map(Number);
    return { FPSAverage, FPSMin };
  },
  MessageTime: (Protocol) => ({ Protocol }),
  // Needs the computed key because the value of `StayGuide` is 'ClickGuide'.
  [PostType.StayGuide]: (Guide) => ({ Guide }),
  EnterFight: chapter,
  FightEnd: chapter,
  OpenUI: (UIName) => ({ UIName }),
  ClickBtn: (BtnName) => ({ BtnName }),
};

/** Reports measurements to the platform. They wait until the device is known. */
export class PostManager {
  private static instance: PostManager | undefined;

  phoneData = new PhoneData();
  readonly postMap = new Map<string, number>();
  readonly guideMap = new Map<string, number>();
  canRecordUin = false;
  inited = false;
  readonly waitQuene: RecordData[] = [];

  static getInstance(): PostManager {
    PostManager.instance ??= new PostManager();
    return PostManager.instance;
  }

  init(phoneData: PhoneData): void {
    this.phoneData = phoneData;
    this.sendPhoneData();
    this.inited = true;
  }

  setCanRecordUin(): void {
    this.canRecordUin = true;
  }

  /** For guide steps, use `recordGuide`. */
  recordStart(type: PostType, suffix = ''): void {
    if (type === PostType.StayGuide) console.warn(WRONG_METHOD);
    else this.postMap.set(type + suffix, Date.now());
  }

  recordEnd(type: PostType, suffix = ''): void {
    if (type === PostType.StayGuide) {
      console.warn(WRONG_METHOD);
      return;
    }
    // The suffix must match the one given to `recordStart`, as it is part of the key; an end
    // without a start is ignored.
    const start = this.postMap.get(type + suffix);
    if (start === undefined) return;
    this.postMap.delete(type + suffix);
    const elapsed = Date.now() - start;
    // Types without a limit get -1, so even 0 ms is reported; `OpenUI` at 100 ms is not, at 101 ms
    // it is.
    if (elapsed > (SLOW[type] ?? -1)) this.sendRecordData(type, suffix, elapsed);
  }

  /** The second call for a guide reports how long after the first it was. */
  recordGuide(key = '', time = 0): void {
    const start = this.guideMap.get(key);
    // Compares with undefined because 0 is a valid start time. With times 1000 and 4500 the second
    // call reports 3500, and a third would start anew.
    if (start === undefined) {
      this.guideMap.set(key, time);
      return;
    }
    this.guideMap.delete(key);
    this.sendRecordData(PostType.StayGuide, key, time - start);
  }

  sendRecordData(type: PostType, text = '', elapsed = 0): void {
    const textureBytes = drawing.textureBytes?.() ?? 0;
    // Later sources win, so the shared fields override what the reader returned.
    const record = Object.assign(new RecordData(), readers[type]?.(text), {
      Platform: SDKMgr.Inst.getPlatformConf()?.platform.platform ?? '',
      RecordDataType: type,
      AndroidID: this.phoneData.AndroidID || 0,
      Network: system.networkType,
      UseTime: UNTIMED.includes(type) ? 0 : elapsed,
      Memory: WITHOUT_MEMORY.includes(type) ? 0 : Math.ceil(textureBytes / 1024),
    });
    if (this.phoneData.AndroidID) this.post(record);
    else this.waitQuene.push(record);
  }

  /** Sends at most one waiting record a frame. */
  update(_dt: number): void {
    const record = this.inited && this.waitQuene.shift();
    if (!record) return;
    // The record was queued with ID 0, so the current one is filled in here.
    record.AndroidID = this.phoneData.AndroidID ?? 0;
    this.post(record);
  }

  sendPhoneData(): void {
    this.post(this.phoneData);
  }

  /** Without a login service, nothing is sent. */
  private post({ Param }: PhoneData | RecordData): void {
    const conf = SDKMgr.Inst.getPlatformConf();
    const address = conf?.platform.login_ip;
    if (address) Core.http.get(`${address}/${conf.app_report_step_url}${Param}`, () => {});
  }
}
