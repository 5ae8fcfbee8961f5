import { expect } from 'vitest';
import { cardFace } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { CCardView } from '#game/battle/cards/CCardView';
import { Core } from '#main/core/Core';
import { coinedWords } from '#main/lang/coinedWords';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { startFight } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';

const SMALLEST_READABLE = 28;

/** What stays on one line: the game's own words, a value with its change, and a number with what it counts. */
const unbroken = new RegExp(
  [...coinedWords, '伤害[-+]\\d+%', '\\d+%概率', '\\d+[\u00a0\\p{Script=Han}]'].join('|'),
  'gu',
);

function isTorn({ fragments, plainText }: RichText): boolean {
  const lines = fragments
    .map(({ text, y }, i) => (i && y !== fragments[i - 1].y ? `\n${text}` : text))
    .join('');
  return (plainText.match(unbroken) ?? []).some((word) => !lines.includes(word));
}

/**
 * Checks that every card's name and description fit its face at a readable size, in the current language, and that
 * no line break tears apart a name or a number.
 */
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
    const isReadable = Math.min(name.fitted.size, text.fontSize) >= SMALLEST_READABLE;
    const fits = name.string && text.string && isReadable && !isTorn(text);
    card.removeView();
    return !fits;
  });
  expect(cards.length).toBeGreaterThan(100);
  expect(misfits.map(({ skillName }) => skillName)).toEqual([]);
}
