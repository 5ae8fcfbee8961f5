import type { RichText } from '#engine/widgets/RichText';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { UICmpt } from '#main/ui/UICmpt';

/** A row of the Morv challenge's buffs, or of the phantom's. */
interface BuffRow {
  name?: string;
  desc?: string;
  buffGrade1?: readonly object[];
}

/** `place` is 0 for the first badge. */
export type BuffTipParams = [row: BuffRow | undefined, place: number, isRanked: number, extra: number];

/** Says what a boss's buff does. */
export class PhantomTipsCmpt extends UICmpt {
  declare _params: BuffTipParams;
  skillLabel: RichText;
  skillNameLabel: RichText;
  activationLabel: RichText;

  override start(): void {
    const [row, place, isRanked] = this._params;
    const { name = '', desc = '', buffGrade1 } = row ?? {};
    const outlined = (text: string) => text && Utils.getOutLineText(text);
    show(this.activationLabel, place === 0 ? outlined(`(${lang.format('jrjc')})`) : '');
    show(this.skillNameLabel, isRanked ? '' : outlined(name));
    show(this.skillLabel, isRanked ? desc : outlined(lang.format(ready(desc), buffGrade1?.[0], true)));
  }
}

/** An empty line leaves no gap. */
function show(label: RichText, text: string): void {
  label.string = text;
  label.node.active = text !== '';
}
