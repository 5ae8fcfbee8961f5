/*
 * Draws one card of the guide and passes taps on it to the controller. Cards are reused for other
 * monsters, so `init` sets each part anew, whatever the card showed before.
 */
import { widgetOf } from '#engine/layout';
import { OUTLINE } from '#engine/Picture';
import { Label } from '#engine/widgets/Label';
import type { MonsterItemCtrl } from '#game/castle/monsters/MonsterItemCtrl';
import { fightingStyle, showBackground } from '#game/castle/monsters/monsterLook';
import { showFigure } from '#game/castle/monsters/showFigure';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';
import { MBaseView } from '#main/ui/MBaseView';

type NameLook = Pick<Label, 'color' | 'outlineColor'>;

/** On parchment, light colours need a dark line to be legible, and dark ones a light line. */
const NAME_LOOKS: Readonly<Record<number, NameLook>> = {
  [MonsterType.Ordinary]: { color: '#0F65E6', outlineColor: '#ffffff' },
  [MonsterType.Boss]: { color: '#ffa500', outlineColor: OUTLINE },
};
/**
 * Used for types that have no entry in `NAME_LOOKS`.
 */
const OTHER_NAME_LOOK: NameLook = { color: '#DA00DA', outlineColor: '#ffffff' };

export class MonsterItemView extends MBaseView {
  ctrl: MonsterItemCtrl;

  override onLoad(): void {
    // `ctrl` is read at the tap and not here, so it may be assigned after the view has loaded.
    BtnUtil.btnTween(this.node, () => this.ctrl.showMonsterDetail());
  }

  init(monster: MMonsterExcelData): void {
    const name = widgetOf(this.getNode('name')!, Label);
    // Copies the colours and the text onto the label. Both colours are in each look, so a reused
    // card keeps none of its former ones.
    Object.assign(name, NAME_LOOKS[monster.type] ?? OTHER_NAME_LOOK, { string: monster.name });
    showBackground(this.getNode('bg')!, 'card', monster);
    this.setLabelStr(this.getNode('bg/type'), fightingStyle(monster));
    // Set either way, so the crown goes away when a boss's card is reused for another monster.
    this.setNodeActive(this.getNode('crown'), monster.type === MonsterType.Boss);
    showFigure(this.node, monster);
  }
}
