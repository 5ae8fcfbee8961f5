import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { numberIn } from '#game/gm/numberIn';
import type { TypedDebuff } from '#game/gm/testDebuffs';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { UICmpt } from '#main/ui/UICmpt';

type Figures = Omit<TypedDebuff, 'id'>;

const PRESETS: Readonly<Record<number, { name: TextKey } & Figures>> = {
  401: { name: 'gm_ignite', interval: 0.8, damagePercentage: 0.4 },
  402: { name: 'gm_knockBack', time: 1, distance: 20 },
  403: { name: 'gm_deathBlast' },
  404: { name: 'gm_frostbite' },
  405: { name: 'gm_paralysis' },
  406: { name: 'gm_slow', percentage: 500 },
  407: { name: 'gm_stun' },
};

const UNSET: Figures = { time: 10, probability: 1000 };

/** The figures of one debuff. The callback gets them when the row is applied, which ends it. */
export class GmDebuffItemCmpt extends UICmpt {
  debuffName: Label;
  /** Named after their figures. */
  boxes: EditBox[] = [];

  /** Fills the row for a debuff that has a preset. */
  onIdTyped(box: EditBox): void {
    const preset = PRESETS[numberIn(box)];
    this.debuffName.string = lang.format(preset?.name ?? 'gm_unknownDebuff');
    if (!preset) return;
    const figures: Partial<Record<string, unknown>> = { id: numberIn(box), ...UNSET, ...preset };
    for (const each of this.boxes) each.string = String(figures[each.node.name] ?? 0);
  }

  onTapAdd(): void {
    const figures = Object.fromEntries(this.boxes.map((box) => [box.node.name, numberIn(box)]));
    this.fun?.call(this.target, figures);
    this.node.destroy();
  }
}
