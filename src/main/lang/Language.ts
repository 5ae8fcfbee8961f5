import { assets, JsonAsset } from '#engine/assets';
import { keepWhole } from '#engine/widgets/phrases';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { GlobalData } from '#main/core/config/GlobalData';
import { coinedWords } from '#main/lang/coinedWords';
import { deviceDescription, needsDefaultFont } from '#main/lang/device';
import { fillPlaces } from '#main/lang/fillPlaces';
import { fixedTexts } from '#main/lang/fixedTexts';
import { Language_ch } from '#main/lang/language_ch';
import { Language_en } from '#main/lang/language_en';
import { type LanguageCode, languageCode } from '#main/lang/languageCode';
import { patchWidgets } from '#main/lang/patchWidgets';
import { type ReadyText, ready, type TextKey, type Wording } from '#main/lang/TextKey';
import type { TextEntries, TextEntry, TextPack } from '#main/lang/TextPairs';
import type { TranslateLabel } from '#main/lang/TranslateLabel';

/** Values for "{name}" placeholders; a single string or number fills "{val}". */
export type FormatValues = string | number | object;

/** The label and rich text properties that the font fallback changes. */
interface FontHolder {
  font: unknown;
  useSystemFont: boolean;
  fontFamily: string;
}

/** UI text lookup by key, in the session's language. */
export class Language {
  /** Set once from the launch URL. Screens compare against it and use it as an image name suffix. */
  readonly currentLanguage: LanguageCode;
  translate?: TextEntries;
  isInit = false;
  /** Labels that requested their text before the texts were loaded. */
  before: TranslateLabel[] = [];
  /** English translations of the Chinese texts hard-coded in layouts. */
  readonly h: Readonly<Record<string, string>> = fixedTexts;
  private _forceDefaultFont?: boolean;

  constructor() {
    this.currentLanguage = languageCode;
    GlobalData.g_currentLanguage = this.currentLanguage === 'en' ? Language_en : Language_ch;
    patchWidgets(this);
    keepWhole(coinedWords);
  }

  /** Loads the texts, then translates the labels that are waiting for them. */
  async initData(): Promise<void> {
    const asset = await Core.res.loadAsync<JsonAsset>('lang');
    this.translate = { ...this.translate, ...(asset?.json as TextEntries | undefined) };
    this.addLateTexts();
    this.isInit = true;
    const waiting = this.before;
    this.before = [];
    for (const label of waiting) label.text = ready(label.string);
  }

  /** Merges the texts excluded from the initial load, if they have arrived. */
  addLateTexts(): void {
    const pack = assets.take('resources', 'lateTexts', JsonAsset)?.json as TextPack | undefined;
    if (pack) this.addTexts(pack);
  }

  /** Adds texts, before or after `initData`. Labels already on screen are not updated. */
  addTexts({ texts, codeTexts }: TextPack): void {
    this.translate = { ...this.translate, ...texts };
    for (const [key, { cn = '', en }] of Object.entries(codeTexts)) {
      Language_ch[key] = cn;
      Language_en[key] = en || cn;
    }
  }

  /** Returns the key itself if there is no such text. */
  getValue(key: Wording): ReadyText {
    const entry = this.entry(key);
    return ready(entry ? entry[this.currentLanguage] || entry.cn : key);
  }

  /** Fills the placeholders of a text key or a ready text, as `fillPlaces` does. */
  format(key: Wording | null | undefined, values?: FormatValues | null, percent = false): ReadyText {
    if (!key) return ready('');
    const text = this.getValue(key);
    if (values === undefined || values === null) return text;
    return ready(fillPlaces(text, typeof values === 'object' ? values : { val: values }, percent));
  }

  hasKey(key: string): key is TextKey {
    return this.entry(key) !== undefined;
  }

  get separator(): string {
    return { en: ', ', kr: ', ', cn: '、', tw: '、' }[this.currentLanguage];
  }

  get space(): string {
    return this.currentLanguage === 'kr' ? ' ' : '';
  }

  /** Stands between a caption and its value. */
  get colon(): string {
    return this.currentLanguage === 'en' ? ': ' : '：';
  }

  /** The tables' English price texts are in dollars in every build, and other prices must match them. */
  get showsYuan(): boolean {
    return BuildConfig.BuildType === EnumBuildType.CN && this.currentLanguage !== 'en';
  }

  getMoney(): string {
    return this.format(this.showsYuan ? '￥' : '$');
  }

  /** Falls back to a system font on devices that render the game's fonts incorrectly. */
  applyDefaultFontIfNeeded(text: FontHolder): void {
    if (!this.shouldForceDefaultFont()) return;
    text.font = null;
    text.useSystemFont = true;
    text.fontFamily = BuildConfig.BuildType === EnumBuildType.CN ? 'sans-serif' : 'Arial';
  }

  shouldForceDefaultFont(): boolean {
    this._forceDefaultFont ??= this._isHuaweiP30Device();
    return this._forceDefaultFont;
  }

  _isHuaweiP30Device(): boolean {
    return needsDefaultFont(this._collectDeviceInfo());
  }

  _collectDeviceInfo(): string {
    return deviceDescription();
  }

  private entry(key: string): TextEntry | undefined {
    return this.translate && Object.hasOwn(this.translate, key) ? this.translate[key] : undefined;
  }

  // Nothing calls the members below

  /** Returns true if the launch URL's query string is exactly `option`. */
  hasOption(option: string): boolean {
    const query = globalThis.location?.search?.slice(1);
    return !!query && query === option;
  }

  get endSign(): string {
    return this.currentLanguage === 'kr' ? '.' : '。';
  }

  formatConditionColor(text: string, token: string, met: boolean): string {
    return text.replace(token, met ? '0x00FF00' : '0xFF0000');
  }

  /** Returns the content of the first tag. */
  getmatchId(text: string): string {
    return text.match(/<[^>]*>/)?.[0].replace(/[<>]/g, '') ?? '';
  }

  /** Turns "[color=red]...[/color]" into font tags. */
  formatContext(text: string, enabled = true): string {
    return enabled ? this.formatContext1(text) : text;
  }

  formatContext1(text: string, recolor = true): string {
    return text.replace(/\[([^\]]*)\]/g, (_, inside: string) => {
      if (inside.includes('/')) return '</font>';
      return `<font ${recolor ? inside.replace('red', '0xFF0000') : inside}>`;
    });
  }

  formatWithId(text: string, replace?: (place: string) => string): string {
    return replace ? text.replace(/\{[^>]*>/g, (place) => replace(place)) : text;
  }
}

export const lang = new Language();
