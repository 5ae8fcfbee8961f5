import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { effectOf, type Rune, starOf } from '#game/hero/circle/circleRules';
import { playLook } from '#game/hero/circle/playLook';
import { showItemIcon } from '#game/hero/growthViews';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { lang } from '#main/lang/Language';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

interface Fashion {
  name?: string;
  desc?: string;
  image?: string;
}

interface Glyph {
  _id: string | number;
  skillName?: string;
  skillDescription?: string;
}

/** What was gained, and how: 1 a fashion, 2 a rune's star, 3 a lineup skill, 4 a rune. */
export type Activation = [data: Fashion, type: 1] | [data: Rune, type: 2 | 4] | [data: Glyph, type: 3];

/** Announces a new fashion, rune or lineup skill, with the combat power that it brought. */
export class EquipActivateSucceedCmpt extends UICmpt {
  declare _params: Activation;
  titleLabel: Label;
  skillNameLabel: Label;
  icon: Sprite;
  /** The circle behind a rune's icon. Its parent is shown for runes only. */
  iconAnim: FrameAnimation;
  desc: RichText;
  baseLabel: Label;
  addLabel: Label;

  get data(): Activation[0] {
    return this._params[0];
  }

  get type(): Activation[1] {
    return this._params[1];
  }

  override start(): void {
    playEffect('S24');
    this.show();
  }

  show(): void {
    const [data, type] = this._params;
    this.iconAnim.node.parent!.active = type === 2 || type === 4;
    if (type === 1) this.showThing(data.name, data.desc, `skin/${data.image}`, 560);
    else if (type === 3) this.showThing(data.skillName, data.skillDescription, `skillIcon/${data._id}`, 300);
    else this.showRune(data);
    if (type === 2) this.titleLabel.string = lang.format('sxcg');
    this.showPower();
  }

  private showThing(name = '', about = '', icon: string, size: number): void {
    this.skillNameLabel.string = name;
    this.desc.string = about;
    this.icon.node.setSize(size, size);
    RES.loadImgAsyncIcon(icon, this.icon);
  }

  private showRune(rune: Rune): void {
    const effect = effectOf(rune, Math.max(1, starOf(rune)));
    this.skillNameLabel.string = rune.Cname;
    this.desc.string = `<outline color=black width=2><color=88CBFF>[${rune.name}]</> ${effect}</>`;
    this.icon.node.setSize(250, 250);
    showItemIcon(this.icon, rune.id);
    playLook(this.iconAnim, rune._id);
  }

  private showPower(): void {
    const latest = LogicFormula.lastCE;
    const power = LogicFormula.calculateTotalCE();
    // The fashion screen has computed the new power by now, so the latest one isn't the old one there.
    const before = (this.type === 1 ? LogicFormula.lastValidCE : latest) ?? power;
    this.baseLabel.string = String(before);
    this.addLabel.string = `+${power - before}`;
    this.addLabel.node.active = power > before;
  }
}
