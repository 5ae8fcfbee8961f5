/*
 * Fills the note that introduces a monster with the English ability text of every row in monsters,
 * and fails with the id and text of those that the label has to shrink below size 30.
 */
import { expect, it, vi } from 'vitest';
import { monsterNote } from '#bundles/battle/hud/enemyPanels';
import { monsters } from '#bundles/excel/world/monsters';
import { bare } from '#bundles/kit/Layout';
import { Label } from '#engine/widgets/Label';
import { Core } from '#main/core/Core';
import { startFight } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';

// Vitest runs this ahead of the imports, so a module that reads location while it loads already
// finds the query.
vi.hoisted(() => vi.stubGlobal('location', { search: '?en' }));

const SMALLEST_READABLE = 30;

it("the note that introduces a monster has room for every monster's ability", async () => {
  await startFight({ waves: false });
  const note = bare((ui) => monsterNote(ui)).create();
  note.active = true;
  Core.gui.ui.addChild(note);
  const label = find('Label-001', note).getComponent(Label)!;
  const misfits = monsters.filter(({ skill }) => {
    label.string = skill.en;
    return label.fitted.size < SMALLEST_READABLE;
  });
  expect(misfits.map(({ id, skill }) => `${id}: ${skill.en}`)).toEqual([]);
}, 60_000);
