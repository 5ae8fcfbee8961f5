/*
 * Fills a notice from its parameters when it starts. Title and text both pass through
 * `lang.format`, and a missing title uses the wording `tip`.
 */
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import type { Wording } from '#main/lang/TextKey';
import { UICmpt } from '#main/ui/UICmpt';

/** A notice with a title and a text. */
export class FcmTipsCmpt extends UICmpt {
  declare _params: { title?: Wording; info?: Wording } | null;
  title: Label;
  info: Label;

  override start(): void {
    this.title.string = lang.format(this._params?.title ?? 'tip');
    this.info.string = lang.format(this._params?.info);
  }
}
