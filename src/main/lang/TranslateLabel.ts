import { setting } from '#engine/setting';
import { Label } from '#engine/widgets/Label';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { type FormatValues, lang } from '#main/lang/Language';
import { ready, type Wording } from '#main/lang/TextKey';

/** A label whose layout string is a text key. In code, assign keys to `text` and ready texts to `string`. */
export class TranslateLabel extends Label {
  /** Value for the text's placeholder. */
  @setting param = '';
  /** Name of the placeholder; "" is "{val}". */
  @setting param1 = '';
  /** Off: the string that it loads with is shown as it is, even if it happens to be a key. */
  @setting isKey = true;
  created = false;

  /** Shows the text for a key, deferring until the texts are loaded if necessary. */
  set text(key: Wording | null | undefined) {
    if (key === undefined || key === null) return;
    if (lang.isInit) this.string = lang.format(key, this.values) || key;
    else lang.before.push(this);
    if (this.created) this.resizeText();
  }

  onLoad(): void {
    super.onLoad();
    this.created = true;
    if (!this.isKey) return;
    this.text = ready(this.string);
    this.resizeText();
  }

  /** Applies the font and line height of the Chinese build. */
  resizeText(): void {
    if (BuildConfig.BuildType !== EnumBuildType.CN) return;
    if (!this.font) this.fontFamily = '黑体';
    if (this.overflow === 'resize-height') this.lineHeight = this.fontSize + 6;
  }

  private get values(): FormatValues | undefined {
    return this.param ? { [this.param1 || 'val']: this.param } : undefined;
  }

  // Nothing calls the members below

  setFormatText(key: Wording, values?: FormatValues): void {
    this.string = lang.format(key, values);
  }

  setText_fixbug(text?: string | null): void {
    this.string = text || '';
  }
}
