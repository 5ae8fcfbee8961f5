import { type Color, parseColor } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { GlobalData } from '#main/core/config/GlobalData';
import { ArrayUtil } from '#main/core/util/ArrayUtil';
import { MathUtils } from '#main/core/util/MathUtils';
import { player } from '#main/player/player';

const PLAIN_COLOR = '#0A3D6A';

export interface Rect extends Point {
  width: number;
  height: number;
}

/** A piece of a text with its place: from `start` up to `end`. */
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

/** The file's name without its endings. */
export function splitPath(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1).split('.')[0];
}

/** Fills "a_{0}_b_{1}" in the order of the numbers. */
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

/** Runs of one colour each; text outside of tags is dark blue. */
export function parseColorText(text: string): { text: string; color: string }[] {
  return text.split(/(<color=.*?<\/color>)/s).flatMap((piece, i) => {
    if (i % 2 === 0) return piece ? [{ text: piece, color: PLAIN_COLOR }] : [];
    const [color, inside] = piece.slice('<color='.length, -'</color>'.length).split('>');
    return [{ text: inside ?? '', color }];
  });
}

/** Tells where a tag such as "<name:...</name>" opens and closes. */
export function getHtmlTagString(text: string, tag: string): void {
  console.log(text.indexOf(`<${tag}:`), text.indexOf(`</${tag}>`));
}

/** Sets one bit of a number written in binary. */
export function setBitmapByIndex(bits: string | number, index: number): string {
  return ((Number.parseInt(String(bits), 2) | (1 << index)) >>> 0).toString(2);
}

// Colours, points, rectangles

export { rgb as rgbToHex } from '#engine/color';

/** An opaque colour; red when the text is none. Lists go through unchanged. */
export function colorToccc3Type<T>(color: string | readonly T[]): Color | readonly T[] {
  return typeof color === 'string' ? (parseColor(color)?.slice(0, 7) ?? '#ff0000') : color;
}

/** Reads "1,2" or "{1,2}". */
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

// Lists and chance

export function reverseArray<T>(list: T[]): T[] {
  return list.reverse();
}

/** Both bounds can come up. */
export function getRandomNumber(min: number, max: number): number {
  return randomInt(min, max + 1);
}

export function readRandomValueInTable<T>(list: readonly T[]): T | undefined {
  return ArrayUtil.getRandomValueInArray(list);
}

/** So many numbers from -1 on, in any order. */
export function getBuildRandomSerial(count: number): number[] {
  return ArrayUtil.fisherYatesShuffle(Array.from({ length: count }, (_, i) => i - 1));
}

// Numbers

/** The negated power, and the power added to the id of the player. */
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
