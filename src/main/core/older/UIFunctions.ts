import { Tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Handler } from '#engine/widgets/Handler';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { Core } from '#main/core/Core';
import { GlobalData } from '#main/core/config/GlobalData';
import { always } from '#main/core/older/always';
import { serverSeconds } from '#main/core/older/common/templateClock';
import { NamedMethod } from '#main/core/older/NamedMethod';
import { GameTime } from '#main/core/time/GameTime';
import { StringUtil } from '#main/core/util/StringUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';

const DAY = 86_400_000;
const LEVELS_A_CHAPTER = 20;
const LEVELS_A_MODE = 10_000;
const CHAPTERS_A_MODE = 1000;
const ATTRIBUTES: Readonly<Record<number, CodeTextKey>> = { 1: 'baseAtk', 2: 'baseDef', 3: 'baseHp' };

/** Type, id and count of an item. */
export type ItemTriple = readonly [type: number, id: number | string, count: number];

const nothing = always<void>(undefined);
const zero = always<number>(0);
const no = always<boolean>(false);

/** Mail date formatting and helpers for legacy code. */
export class UIFunctions {
  private static instance?: UIFunctions;

  static getInstance(): UIFunctions {
    UIFunctions.instance ??= new UIFunctions();
    return UIFunctions.instance;
  }

  // Stubs for features this game doesn't have. Each returns a constant.
  readonly AddCommonChangeNumber = nothing;
  readonly AddPropData = nothing;
  readonly addPropNumber = nothing;
  readonly openAdToServer = nothing;
  readonly getLocalTimeZoneSec = zero;
  readonly getMyTotalFightPower = zero;
  readonly getPropNumber = zero;
  readonly getPropNumberByType = zero;
  readonly isHeroCanRelation = no;
  readonly isScoreLevel = no;
  readonly createHeroSpine = (): null => null;
  readonly checkTopicActivity = (): [number, null] => [0, null];
  readonly getSkillPointCd = (): number => 999;

  // Dates

  /**
   * Replaces the first occurrence of each token: YYYY or YY, MM or M, DD or D, HH or H, mm or m, ss or s,
   * SSS.
   */
  dateFormat(moment: Date | number, pattern = 'YYYY-MM-DD HH:mm:ss'): string {
    const date = new Date(moment);
    const year = String(date.getFullYear());
    const fields: [string, number][] = [
      ['M', date.getMonth() + 1],
      ['D', date.getDate()],
      ['H', date.getHours()],
      ['m', date.getMinutes()],
      ['s', date.getSeconds()],
    ];
    const start = pattern
      .replace('SSS', String(date.getMilliseconds()).padStart(3, '0'))
      .replace(/YYYY|YY/, (run) => year.slice(-run.length));
    return fields.reduce((text, [letter, value]) => {
      const two = letter + letter;
      return text.includes(two)
        ? text.replace(two, String(value).padStart(2, '0'))
        : text.replace(letter, String(value));
    }, start);
  }

  /**
   * Returns a date whose local fields show the server time at a timestamp (default: now). `zone` is in
   * seconds east of UTC.
   */
  timestampToServerDateTime(milliseconds = 0, _unused?: unknown, zone = 0): Date {
    const moment = milliseconds || this.getServerTime() * 1000;
    const date = new Date(moment + (zone || GameTime.timeZone * 3600) * 1000);
    return new Date(date.getTime() + date.getTimezoneOffset() * 60_000);
  }

  /** Inverse of `timestampToServerDateTime`. */
  timeStampFromTimeTable(date: Date): number {
    return date.getTime() - date.getTimezoneOffset() * 60_000 - GameTime.timeZone * 3_600_000;
  }

  getServerTime(): number {
    return serverSeconds();
  }

  getNowDate(): string {
    return StringUtil.format(new Date(), 'yyyy-MM-dd hh:mm:ss');
  }

  calculateDaysDifference(a: number, b: number): number {
    return Math.ceil(Math.abs(a + 5000 - b) / DAY);
  }

  /** Uses the server's time zone. */
  checkToday(milliseconds: number): boolean {
    return (
      this.timestampToServerDateTime(milliseconds).toDateString() ===
      this.timestampToServerDateTime().toDateString()
    );
  }

  getSecondsUntilMidnight(): number {
    const now = new Date(this.getServerTime() * 1000);
    const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
    return Math.floor((midnight.getTime() - now.getTime()) / 1000);
  }

  // Level and chapter numbers, which are consecutive within a mode

  levelIDByCounting(mode: number, count: number): number {
    const before = CHAPTERS_A_MODE * (mode - 1);
    return LEVELS_A_MODE * (mode - 1) + LEVELS_A_CHAPTER * (count - before - 1);
  }

  chapterIDByMode(mode: number): number {
    return CHAPTERS_A_MODE * (mode - 1);
  }

  modeByChapter(chapter: number): number {
    return Math.floor(chapter / CHAPTERS_A_MODE) + 1;
  }

  modeIDByCounting(level: number): number {
    return Math.ceil(level / LEVELS_A_MODE);
  }

  chapterIDByCounting(level: number): number {
    const before = this.modeIDByCounting(level) - 1;
    return CHAPTERS_A_MODE * before + Math.ceil((level - LEVELS_A_MODE * before) / LEVELS_A_CHAPTER);
  }

  chapterIndex(chapter: number): number {
    return chapter - CHAPTERS_A_MODE * Math.floor(chapter / CHAPTERS_A_MODE);
  }

  // Items and bits

  /** Returns the digit at `index`, counted from the right. */
  getBitMapStatusByIndex(bits: string | number, index: number): number {
    return Number([...String(bits)].reverse()[index] ?? 0);
  }

  getBitMapStatusByIndexOld(bits: string | number, index: number): number {
    return this.getBitMapStatusByIndex(bits, index);
  }

  /** Converts an index to a grid column and row, all 1-based. */
  getRowofIndex(index: number, perRow: number): [column: number, row: number] {
    return [((index - 1) % perRow) + 1, Math.floor((index - 1) / perRow) + 1];
  }

  /** Merges duplicate items by summing their counts. */
  RemoveItemRepeat(items: readonly ItemTriple[]): ItemTriple[] {
    const merged = new Map<string, ItemTriple>();
    for (const [type, id, count] of items) {
      const key = `${type}_${id}`;
      merged.set(key, [type, id, (merged.get(key)?.[2] ?? 0) + count]);
    }
    return [...merged.values()];
  }

  showRewardBox(rewards: readonly unknown[] | null | undefined): void {
    if (!rewards?.length) return;
    Core.gui.open(UIID.AwardDialog, rewards.every(Array.isArray) ? rewards : [rewards], {
      onAdded: (_node, params) => console.log('params', params),
    });
  }

  // Nodes

  /** Sets a method of a component on `target` as the only handler of a button or toggle group. */
  AddEventHandler(target: Node, node: Node, componentName: string, method: string, data = ''): Handler {
    const handler = Handler.of(new NamedMethod(target, componentName, method), 'call', data);
    const button = node.getComponent(Button);
    if (button) button.clicks = [handler];
    const group = node.getComponent(ToggleGroup);
    if (group) group.checks = [handler];
    return handler;
  }

  redPointAction(node: Node): void {
    node.active = true;
  }

  clearButtonAction(node: Node): void {
    Tween.stopAll(node);
  }

  /** Removes the child named after the effect's file. */
  removeNodeEffect(path: string, node: Node): void {
    node.getChildByName(path.slice(path.lastIndexOf('/') + 1))?.destroy();
  }

  createGreenPoint(): Node {
    return new Node();
  }

  createPetStar(): Node {
    return new Node();
  }

  // Texts

  ProTxtDesc(kind: number): string {
    return textByKey(ATTRIBUTES[kind] ?? 'baseCrit');
  }

  getMilkLevelName(): string {
    return textByKey('pvp_text_1');
  }

  set_pid(value: unknown): void {
    GlobalData.g_pid = value;
  }
}

export { isObject } from '#main/core/older/common/values';

export function closeFeature(): void {}

/** Whether a value is of a built-in kind such as "Array". */
export function is(value: unknown, kind: string): boolean {
  return Object.prototype.toString.call(value) === `[object ${kind}]`;
}
