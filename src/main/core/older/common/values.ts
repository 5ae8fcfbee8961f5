import { type Color, parseColor } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { GlobalData } from '#main/core/config/GlobalData';
import { ArrayUtil } from '#main/core/older/ArrayUtil';
import { MathUtils } from '#main/core/util/MathUtils';
import { player } from '#main/player/player';

const PLAIN_COLOR = '#0A3D6A';

export interface Rect extends Point {
  width: number;
  height: number;
}

/** A substring and its range, from `start` up to `end`. */
export interface TextPart {
  text: string;
  start: number;
  end: number;
}

// Types

export function isObject(value: unknown): boolean {
  return Object.prototype.toString.call(value) === '[object Object]';
}

export function isArray(value: unknown): value is unknown[] {
  return Array.isArray(value);
}

export function isTwoDimensionalArray(value: unknown): value is unknown[][] {
  return Array.isArray(value) && value.every(Array.isArray);
}

export function GetObjetCount(object: object): number {
  return Object.keys(object).length;
}

// Texts

export function padStartNum(value: number | string, width = 2, fill = '0'): string {
  return String(value).padStart(width, fill);
}

export function fixStringToChar64(value: number | string): string {
  return padStartNum(value, 64);
}

export function splitString(text: string, separator = '.'): string[] {
  return text.split(separator);
}

export function delNewLine(text: string): string {
  return text.replace(/\r\n|\r|\n/g, ' ');
}

export function reverseStr(text: string): string {
  return [...text].reverse().join('');
}

/** Returns the file name without extensions. */
export function splitPath(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1).split('.')[0];
}

/** Fills indexed placeholders, as in "a_{0}_b_{1}". */
export function formatString(template: string, ...values: unknown[]): string {
  let next = 0;
  return template
    .split('_')
    .map((piece, i) => (i > 0 && piece === `{${next}}` ? values[next++] : piece))
    .join('_');
}

/** The first colour tag, without its brackets. */
export function getColorString(text: string): TextPart | null {
  const match = /<color=(.*?)<\/color>/s.exec(text);
  return match && { text: match[1], start: match.index, end: match.index + match[0].length };
}

/** Splits the text into single-colour runs. Untagged text is dark blue. */
export function parseColorText(text: string): { text: string; color: string }[] {
  return text.split(/(<color=.*?<\/color>)/s).flatMap((piece, i) => {
    if (i % 2 === 0) return piece ? [{ text: piece, color: PLAIN_COLOR }] : [];
    const [color, inside] = piece.slice('<color='.length, -'</color>'.length).split('>');
    return [{ text: inside ?? '', color }];
  });
}

/** Logs the positions where a tag such as "<name:...</name>" opens and closes. */
export function getHtmlTagString(text: string, tag: string): void {
  console.log(text.indexOf(`<${tag}:`), text.indexOf(`</${tag}>`));
}

/** Sets one bit of a number written in binary. */
export function setBitmapByIndex(bits: string | number, index: number): string {
  return ((Number.parseInt(String(bits), 2) | (1 << index)) >>> 0).toString(2);
}

// Colours, points, rectangles

export { rgb as rgbToHex } from '#engine/color';

/** Parses an opaque colour, falling back to red for invalid text. Arrays are returned unchanged. */
export function colorToccc3Type<T>(color: string | readonly T[]): Color | readonly T[] {
  return typeof color === 'string' ? (parseColor(color)?.slice(0, 7) ?? '#ff0000') : color;
}

/** Parses "1,2" or "{1,2}". */
export function stringToPoint(text: string): Point {
  const [x, y] = numbersOf(text);
  return { x, y };
}

export function RectFromString(text: string): Rect {
  const [x, y, width, height] = numbersOf(text);
  return { x, y, width, height };
}

export function calculationDis(p: Point, q: Point): number {
  return MathUtils.distancePoint(p, q);
}

// Lists and random numbers

export function reverseArray<T>(list: T[]): T[] {
  return list.reverse();
}

/** Both bounds are inclusive. */
export function getRandomNumber(min: number, max: number): number {
  return randomInt(min, max + 1);
}

export function readRandomValueInTable<T>(list: readonly T[]): T | undefined {
  return ArrayUtil.getRandomValueInArray(list);
}

/** Returns `count` consecutive integers starting at -1, shuffled. */
export function getBuildRandomSerial(count: number): number[] {
  return ArrayUtil.fisherYatesShuffle(Array.from({ length: count }, (_, i) => i - 1));
}

// Numbers

/** Returns the negated power, and the power plus the player id. */
export function parseFightPowwer(power: number): [number, number] {
  return [-power, player().id + power];
}

/** "UTC+8" */
export function getUTC(): string {
  const hours = GlobalData.g_server_time_zone / 3600;
  return `UTC${hours < 0 ? '' : '+'}${hours}`;
}

function numbersOf(text: string): number[] {
  return text.replace(/[{}]/g, '').split(',').map(Number.parseFloat);
}
