import { assets, JsonAsset } from '#engine/assets';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { GlobalData } from '#main/core/config/GlobalData';
import { deviceDescription, needsDefaultFont } from '#main/lang/device';
import { fixedTexts } from '#main/lang/fixedTexts';
import { Language_ch } from '#main/lang/language_ch';
import { Language_en } from '#main/lang/language_en';
import { type LanguageCode, languageCode } from '#main/lang/languageCode';
import { patchWidgets } from '#main/lang/patchWidgets';
import { type ReadyText, ready, type TextKey, type Wording } from '#main/lang/TextKey';
import type { TextEntries, TextEntry, TextPack } from '#main/lang/TextPairs';
import type { TranslateLabel } from '#main/lang/TranslateLabel';

/** Values for "{name}" places; a single text or number fills "{val}". */
export type FormatValues = string | number | object;

/** What the font rule changes on a label or a rich text. */
interface FontHolder {
  font: unknown;
  useSystemFont: boolean;
  fontFamily: string;
}

/** The texts of the user interface by key, in the one language of the run. */
export class Language {
  /** Chosen once, by the launch address. Screens compare it and end picture names with it. */
  readonly currentLanguage: LanguageCode;
  translate?: TextEntries;
  isInit = false;
  /** Labels that asked for their text before the texts were there. */
  before: TranslateLabel[] = [];
  /** English for the fixed Chinese texts of layouts. */
  readonly h: Readonly<Record<string, string>> = fixedTexts;
  private _forceDefaultFont?: boolean;

  constructor() {
    this.currentLanguage = languageCode;
    GlobalData.g_currentLanguage = this.currentLanguage === 'en' ? Language_en : Language_ch;
    patchWidgets(this);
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

  /** Takes in the texts that the first load leaves out, if they have arrived. */
  addLateTexts(): void {
    const pack = assets.take('resources', 'lateTexts', JsonAsset)?.json as TextPack | undefined;
    if (pack) this.addTexts(pack);
  }

  /** Takes in more texts, before or after `initData`. Labels that are already shown don't change. */
  addTexts({ texts, codeTexts }: TextPack): void {
    this.translate = { ...this.translate, ...texts };
    for (const [key, { cn = '', en }] of Object.entries(codeTexts)) {
      Language_ch[key] = cn;
      Language_en[key] = en || cn;
    }
  }

  /** The key itself when there is no such text. */
  getValue(key: Wording): ReadyText {
    const entry = this.entry(key);
    return ready(entry ? entry[this.currentLanguage] || entry.cn : key);
  }

  /** Fills the text of a key, or a ready text, with values. `percent` multiplies each by 100. */
  format(key: Wording | null | undefined, values?: FormatValues | null, percent = false): ReadyText {
    if (!key) return ready('');
    const text = this.getValue(key);
    if (values === undefined || values === null) return text;
    const named = (typeof values === 'object' ? values : { val: values }) as Record<string, unknown>;
    const filled = text.replace(/\{([^}]*)\}/g, (place, name: string) => {
      const value = named[name] ?? place;
      return String(percent ? Number(value) * 100 : value);
    });
    return ready(filled);
  }

  hasKey(key: string): key is TextKey {
    return this.entry(key) !== undefined;
  }

  /** Whether the launch address asks for exactly this and nothing else. */
  hasOption(option: string): boolean {
    const query = globalThis.location?.search?.slice(1);
    return !!query && query === option;
  }

  get separator(): string {
    return { en: ',', kr: ', ', cn: '、', tw: '、' }[this.currentLanguage];
  }

  get space(): string {
    return this.currentLanguage === 'kr' ? ' ' : '';
  }

  get endSign(): string {
    return this.currentLanguage === 'kr' ? '.' : '。';
  }

  getMoney(): string {
    return this.format(BuildConfig.BuildType === EnumBuildType.CN ? '￥' : '$');
  }

  formatConditionColor(text: string, token: string, met: boolean): string {
    return text.replace(token, met ? '0x00FF00' : '0xFF0000');
  }

  /** The inside of the first tag. */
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

  /** Some devices draw the game's fonts wrongly; they get a font of the system. */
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
}

export const lang = new Language();
