/*
 * Copies and compares object fields, shortens large numbers for display, and handles nodes, rich
 * text, the clipboard, query strings and arrays. Field copying runs through injectProp, while the
 * comparing and merging methods list fields with fieldsOf. For numbers, the language selects a
 * band table, the first band that fits supplies divisor and unit, and countToFixed builds the
 * text. Node paths start at StageProxy.stage. Several array methods change the list they are
 * given, so callers who need the old order or contents must copy it first.
 */
import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { looseEquals } from '#main/core/util/looseEquals';
import { MathUtils } from '#main/core/util/MathUtils';
import { wholeNumber } from '#main/core/util/NumberUtil';
import { StageProxy } from '#main/core/view/StageProxy';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';

type Fields = Record<string, unknown>;
/**
 * Takes the place of plain assignment in injectProp, and is called only for fields that pass the
 * skip checks.
 */
type Setter = (target: object, name: string, value: unknown) => void;
/** Values greater than `above` are divided by `divisor` and suffixed with `unit`. */
type Band = readonly [above: number, divisor: number, unit: string, decimals: number];

/**
 * Ordered from the largest limit down, because the search takes the first one exceeded. Values up
 * to 9,999 match none and stay in full.
 */
const ENGLISH_BANDS: readonly (readonly [number, number, string])[] = [
  [1e16, 1e15, 'P'],
  [9_999_999_999_999, 1e12, 'T'],
  [9_999_999_999, 1e9, 'B'],
  [9_999_999, 1e6, 'M'],
  [9_999, 1e3, 'K'],
];

/**
 * Also ordered from the largest limit down. The decimals shrink as the number grows, which keeps
 * four digits in view: 123456 shows 12.34, 1234567 shows 123.4 and 12345678 shows 1234, each in
 * units of 1e4.
 */
const CHINESE_BANDS: readonly Band[] = [
  [999_999_999_999_999, 1e12, '万亿', 0],
  [99_999_999_999_999, 1e12, '万亿', 1],
  [9_999_999_999_999, 1e12, '万亿', 2],
  [99_999_999_999, 1e8, '亿', 0],
  [9_999_999_999, 1e8, '亿', 1],
  [999_999_999, 1e8, '亿', 2],
  [9_999_999, 1e4, '万', 0],
  [999_999, 1e4, '万', 1],
  [99_999, 1e4, '万', 2],
];

/** Helpers for copying fields, abbreviating numbers, and working with nodes, strings and URLs. */
export class Utils {
  // Objects

  /** Copies the fields of `source` to `target`. By default, skips functions, null and undefined. */
  static injectProp(
    target: object | null | undefined,
    source: object | null | undefined,
    setter: Setter | null = null,
    skipFunctions = true,
    skipEmpty = true,
  ): boolean {
    if (!target || !source) return false;
    for (const name in source) {
      const value = (source as Fields)[name];
      if (skipFunctions && typeof value === 'function') continue;
      if (skipEmpty && (value === null || value === undefined)) continue;
      if (setter) setter(target, name, value);
      else (target as Fields)[name] = value;
    }
    return true;
  }

  static clone<T extends object>(source: object, type: (new () => T) | null = null, skipFunctions = true): T {
    // The copy is shallow, so nested objects are shared with the source. A given type is
    // constructed without arguments, and its defaults survive where the source holds null or
    // undefined, since injectProp skips those.
    const copy = type ? new type() : ({} as T);
    Utils.injectProp(copy, source, null, skipFunctions);
    return copy;
  }

  // Counts

  /** Abbreviates a number with a localised unit, truncating rather than rounding. */
  static propertyNumberToString(value: number, decimals = 1): string {
    // Only English uses the caller's `decimals`; the other table brings its own. Negative numbers
    // exceed no limit and are printed in full.
    if (lang.currentLanguage === 'en') {
      const band = ENGLISH_BANDS.find(([above]) => value > above);
      return band ? Utils.countToFixed(value, band[1], band[2], decimals) : String(value);
    }
    const band = CHINESE_BANDS.find(([above]) => value > above);
    return band ? Utils.countToFixed(value, band[1], band[2], band[3]) : String(value);
  }

  static countToFixed(value: number, divisor: number, unit: string, decimals = 3): string {
    // Cutting the decimal text is what truncates: 12399 / 1000 is "12.399", which gives 12.3 with
    // one decimal.
    const [whole, fraction = ''] = String(value / divisor).split('.');
    const cut = fraction.slice(0, decimals);
    const shownUnit = BuildConfig.BuildType === EnumBuildType.JP ? unit : lang.format(ready(unit));
    // A fraction of nothing but zeros is dropped, so 10050 in thousands with one decimal shows 10
    // rather than 10.0.
    return (Number(cut) ? `${whole}.${cut}` : whole) + shownUnit;
  }

  // Nodes

  /** Accepts the sprite's node or any component on that node. */
  static setGray(target: Node | Component | null | undefined, gray: boolean): void {
    const sprite = target?.getComponent(Sprite);
    if (sprite) sprite.grayscale = gray;
  }

  // Rich texts

  static getOutLineText(text: string | number, colour = '#000000', width = 2): string {
    return `<outline color=${colour} width=${width}>${text}</outline>`;
  }

  // Clipboard

  /** Copies text to the clipboard, also on a page without https. Returns false if the browser refuses. */
  static copy(text: string): boolean {
    // Outside a browser, or before the page has a body, there is nowhere to put the text field.
    if (typeof document === 'undefined' || !document.body) return false;
    const selection = document.getSelection();
    // Selecting the temporary field replaces what the user had selected, so that range is kept and
    // put back at the end.
    const before = selection?.rangeCount ? selection.getRangeAt(0) : null;
    const area = document.createElement('textarea');
    area.value = text;
    // A read-only field can still be selected, but doesn't bring up the on-screen keyboard.
    area.readOnly = true;
    // Moved off the screen rather than hidden, because text in a field with display:none can't be
    // selected for copying.
    area.style.cssText = 'position:absolute;left:-9999px';
    document.body.append(area);
    area.select();
    area.setSelectionRange(0, text.length);
    let copied = false;
    try {
      copied = document.execCommand('copy');
    } catch {
      // The browser refused, so report that nothing was copied.
    }
    // Reached after a refusal too, since the catch above swallows the error; the field never stays
    // in the page.
    area.remove();
    if (before) {
      selection?.removeAllRanges();
      selection?.addRange(before);
    }
    return copied;
  }

  // Nothing calls the members below

  /** Returns the changed fields, or null if there are none. */
  static getDirtyData(old: object, now: object): Fields | null {
    // Only the fields of `now` are compared, so one that exists just in `old` isn't reported.
    const changed = fieldsOf(now).filter(([name, value]) => !looseEquals((old as Fields)[name], value));
    return changed.length ? Object.fromEntries(changed) : null;
  }

  /** Later objects override earlier ones; null, undefined and "" are skipped. */
  static combineProp(...objects: object[]): Fields {
    const isSet = (value: unknown) => value !== null && value !== undefined && value !== '';
    // Empty values are filtered out before the merge, so a later "" can't erase an earlier value.
    // 0 and false are kept.
    return Object.fromEntries(objects.flatMap(fieldsOf).filter(([, value]) => isSet(value)));
  }

  static objectValues(object: object): unknown[] {
    return fieldsOf(object).map(([, value]) => value);
  }

  static propertyNumberToMString(value: number): string {
    return value > 999_999 ? Utils.countToFixed(value, 1e6, 'M', 2) : String(value);
  }

  /** Visits the children in order until the visitor returns true. */
  static enumChildren(node: Node, visitor: (child: Node, index: number) => unknown): void {
    // Only a strict true stops the walk; other truthy results don't.
    node.children.some((child, index) => visitor(child, index) === true);
  }

  static removeChildren(node: Node, visitor?: (child: Node, index: number) => void): void {
    // Walks over a copy, so taking children out of the node neither skips any nor shifts the
    // indices. The visitor gets the index from before the removal, and a child that is already
    // detached.
    for (const [index, child] of [...node.children].entries()) {
      child.removeFromParent();
      visitor?.(child, index);
    }
  }

  /** Returns the child indices from the root down to the node. */
  static getDisplayPath(node: Node): number[] {
    // The root contributes no index, so its own path is empty. getTargetByPath walks such a path
    // back down from the stage.
    return node.parent ? [...Utils.getDisplayPath(node.parent), node.siblingIndex] : [];
  }

  static getTargetByPath(path: readonly number[]): Node | null {
    // Once a child is missing, null is carried through the remaining steps. An empty path returns
    // the stage itself.
    return path.reduce<Node | null>((node, index) => node?.children[index] ?? null, StageProxy.stage ?? null);
  }

  /**
   * Sets an object's anchor offsets as a fraction of its size. `keepPosition` moves the object to compensate.
   */
  static anchorRate(
    object: Anchored,
    rateX: number,
    rateY: number,
    width = 0,
    height = 0,
    keepPosition = false,
  ): void {
    // Has to run before the offsets are overwritten, as it takes the old one back out of the
    // position. An object 100 wide at x 10 without offset goes to offset 50 and x 60 at rate 0.5;
    // rate 0 then returns it to x 10.
    if (keepPosition && rateX === 0) object.x -= object.anchorOffsetX;
    if (keepPosition && rateY === 0) object.y -= object.anchorOffsetY;
    // A width or height of 0 means the object's own size.
    object.anchorOffsetX = (width || object.width) * rateX;
    object.anchorOffsetY = (height || object.height) * rateY;
    if (keepPosition && rateX > 0) object.x += object.anchorOffsetX;
    if (keepPosition && rateY > 0) object.y += object.anchorOffsetY;
  }

  static anchorCenter(object: Anchored, width = 0, height = 0, keepPosition = false): void {
    Utils.anchorRate(object, 0.5, 0.5, width, height, keepPosition);
  }

  static scrollTo(index: number, size: number, gap = 0): number {
    // Start of the item at `index` in a row of equal items: index 3 with size 100 and gap 10 gives
    // 330.
    return (size + gap) * index;
  }

  /** Parses "plain[text|ff0000]plain" into runs. */
  static parseColorTextFlow(text: string): TextRun[] {
    // The capture group makes split keep the bracketed pieces, which always land on odd indices.
    // Plain text sits on the even ones and may be empty, for example between two adjacent
    // brackets.
    return text.split(/(\[.*?\])/).flatMap((piece, i): TextRun[] => {
      if (i % 2 === 0) return piece ? [{ text: piece }] : [];
      const parts = piece.slice(1, -1).split('|');
      const style = { textColor: Number.parseInt(parts.at(-1)!, 16) };
      // A bracket without a bar, such as "[ff0000]", holds just a colour and yields a run without
      // text.
      return [parts.length > 1 ? { text: parts[0], style } : { style }];
    });
  }

  /** Converts coloured HTML spans to rich text, and drops tags without a six-digit colour. */
  static parsingHTMLRichText(html: unknown, colour = '#FFFFFF'): string | undefined {
    if (!html || typeof html !== 'string') return undefined;
    const normal = `<color=${colour || '#FFFFFF'}>`;
    const body = html.replace(/<([^>]*)>/g, (_, tag: string) => {
      if (tag === '/span') return normal;
      const code = /#[\da-f]{6}/i.exec(tag);
      return code ? `</c><color=${code[0]}>` : '';
    });
    return `${normal}${body}</c>`;
  }

  static parseHtmlText(html: unknown): string | undefined {
    return Utils.parsingHTMLRichText(html);
  }

  static getByteLen(text: string): number {
    // Characters above code 255 count as two. Lengths are in UTF-16 units, so an emoji stored as a
    // surrogate pair counts as four.
    return text.length + (text.match(/[^\0-\xff]/g)?.length ?? 0);
  }

  static getUrlParams(): Record<string, string | undefined> {
    const at = address().indexOf('?');
    return at < 0 ? {} : Utils.parseQuery(address().slice(at + 1));
  }

  static parseQuery(text: string): Record<string, string | undefined> {
    // A name without "=" gets undefined, and a repeated name keeps its last value.
    // Percent-encoding is left as it stands.
    return Object.fromEntries(text.split('&').map((pair) => pair.split('=')));
  }

  static getUrlBase(): string {
    return address().split('?')[0];
  }

  static obj2query(object: object | null | undefined): string {
    // Lists own fields only, unlike fieldsOf. Null and undefined give an empty string.
    return Object.entries(object ?? {})
      .map(([name, value]) => `${name}=${value}`)
      .join('&');
  }

  static arrToIntArr(list: unknown[]): number[] {
    // Writes into the caller's array and returns that same array. Text without a leading number
    // becomes NaN.
    for (const [i, item] of list.entries()) list[i] = wholeNumber(String(item));
    return list as number[];
  }

  static findArr<T>(list: readonly T[], predicate: (item: T) => boolean): T | null {
    return list.find(predicate) ?? null;
  }

  static getFileName(text: string): string {
    // Cuts at the first dot, so "a.b.png" gives "a". Without a dot, indexOf returns -1, and the
    // lower bound of 0 makes the result empty instead of dropping the last character.
    return text.slice(0, Math.max(0, text.indexOf('.')));
  }

  static RandomSort<T>(list: T[]): T[] {
    const n = list.length;
    // With fewer than two items, both draws would always be equal and the loop below would never
    // end.
    if (n < 2) return list;
    for (let swaps = 0; swaps < n; ) {
      // Drawing from a far larger range before the modulo makes the half-likely ends of
      // makeRandomInt hardly matter.
      const [r, s] = [MathUtils.makeRandomInt(n ** 5) % n, MathUtils.makeRandomInt(n ** 3) % n];
      // Equal draws are repeated without being counted, so exactly n real swaps take place.
      if (r === s) continue;
      [list[r], list[s]] = [list[s], list[r]];
      swaps++;
    }
    return list;
  }

  static DelArr<T>(list: T[] | null | undefined, value: T): T[] {
    const at = list?.indexOf(value) ?? -1;
    // Removes only the first match from the caller's list and returns it in an array, which is
    // empty if nothing matched.
    return at < 0 ? [] : list!.splice(at, 1);
  }
}

/**
 * Plain text has no `style`, and a bracket with only a colour has no `text`.
 */
export interface TextRun {
  text?: string;
  style?: { textColor: number };
}

/**
 * anchorRate reads the size but writes only the position and the offsets.
 */
export interface Anchored {
  x: number;
  y: number;
  width: number;
  height: number;
  anchorOffsetX: number;
  anchorOffsetY: number;
}

/** Inherited fields are included, as in `injectProp`. */
function fieldsOf(object: object): [name: string, value: unknown][] {
  const fields: [string, unknown][] = [];
  for (const name in object) fields.push([name, (object as Fields)[name]]);
  return fields;
}

function address(): string {
  // Outside a browser there is no address, so the URL methods return an empty object or string.
  return typeof location === 'undefined' ? '' : location.href;
}
