import { expect } from 'vitest';
import { cardFace } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { CCardView } from '#game/battle/cards/CCardView';
import { Core } from '#main/core/Core';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { startFight } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';

const SMALLEST_READABLE = 28;

/** Checks that every card's name and description fit its face at a readable size, in the current language. */
export async function expectEveryCardToFit(): Promise<void> {
  await startFight({ waves: false });
  const node = bare((ui) => cardFace(ui, {})).create();
  Core.gui.ui.addChild(node);
  const name = find('Title/Label', node).getComponent(Label)!;
  const text = find('Desc/Label', node).getComponent(RichText)!;
  const cards = ExcelMSkillStrengthen.Inst.getAllCards();
  const misfits = cards.filter(({ id }) => {
    const card = new CCardCtrl(new CCardModel(id));
    CCardView.show(node, card, false);
    card.refreshView();
    const fits = name.string && text.string && Math.min(name.fitted.size, text.fontSize) >= SMALLEST_READABLE;
    card.removeView();
    return !fits;
  });
  expect(cards.length).toBeGreaterThan(100);
  expect(misfits.map(({ skillName }) => skillName)).toEqual([]);
}
