/*
 * Fills a notice from its parameters when it starts. Only a null or undefined title falls back to
 * `tip`; an empty string stays empty.
 */
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

/** A notice with a title and a text. */
export class FcmTipsCmpt extends UICmpt {
  declare _params: { title?: string; info?: string } | null;
  title: Label;
  info: Label;

  override start(): void {
    this.title.string = this._params?.title ?? lang.format('tip');
    this.info.string = this._params?.info ?? '';
  }
}
