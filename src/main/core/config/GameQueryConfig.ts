/*
 * Reads the launch URL into a map of strings on construction and serves values from it through
 * getters. The field initializer parses before the constructor body runs, so a user name from the
 * URL is kept and a generated one only fills a gap. Where there is no document, the map starts
 * empty.
 */
import { Core } from '#main/core/Core';
import { StringUtil } from '#main/core/util/StringUtil';

export type QueryParams = Record<string, string>;

/** Query parameters of the launch URL. */
export class GameQueryConfig {
  readonly data: QueryParams = GameQueryConfig.parseUrlParams();

  constructor() {
    this.data.username ||= StringUtil.guid();
    Core.log.logConfig(this.data, '查询参数');
  }

  /** Parameters after a "?" in the hash override those in the query string. */
  static parseUrlParams(): QueryParams {
    const params: QueryParams = {};
    if (typeof window === 'undefined' || !window.document) return params;
    const { search, hash } = window.location;
    if (search.length > 1) GameQueryConfig._parseQueryString(params, search.slice(1));
    const at = hash.indexOf('?');
    if (at >= 0) GameQueryConfig._parseQueryString(params, hash.slice(at + 1));
    return params;
  }

  static _parseQueryString(params: QueryParams, text: string): void {
    for (const piece of text.split('&')) {
      // Splits at the first "=" only, so "a=b=c" gives `a` the value "b=c". A piece without "=" is
      // skipped, and a repeated name keeps its last value.
      const at = piece.indexOf('=');
      if (at >= 0) params[decode(piece.slice(0, at))] = decode(piece.slice(at + 1));
    }
  }

  get debug(): string | undefined {
    return this.data.debug;
  }
  get lang(): string {
    // An empty "lang=" also falls back to "zh".
    return this.data.lang || 'zh';
  }
  get safeAreaTop(): number | undefined {
    return margin(this.data.safeAreaTop);
  }
  get safeAreaBottom(): number | undefined {
    return margin(this.data.safeAreaBottom);
  }
  get safeAreaLeft(): number | undefined {
    return margin(this.data.safeAreaLeft);
  }
  get safeAreaRight(): number | undefined {
    return margin(this.data.safeAreaRight);
  }

  // Nothing calls the members below

  get username(): string {
    return this.data.username;
  }
}

/** The URL is untrusted input, so a malformed escape is left undecoded. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function margin(text: string | undefined): number | undefined {
  // `Number('')` is 0, so empty text is caught first and means no margin. "12" gives 12; "-5" and
  // "abc" give undefined.
  const value = text ? Number(text) : Number.NaN;
  return Number.isFinite(value) && value >= 0 ? value : undefined;
}
