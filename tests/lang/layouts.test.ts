/*
 * Creates the layouts of all bundles and collects the texts in them that neither table knows.
 * foreign gathers them from a node and its descendants, and the test expects none to be left.
 */
import { expect, it } from 'vitest';
import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { fixedTexts } from '#main/lang/fixedTexts';
import { TranslateLabel } from '#main/lang/TranslateLabel';
import { allTexts } from '#tests/lang/allTexts';

/**
 * Only own properties count, so an inherited name such as 'constructor' is not taken for a known
 * text.
 */
const isKnown = (text: string) => Object.hasOwn(allTexts, text) || Object.hasOwn(fixedTexts, text);

/** Texts under a node that would stay untranslated. Numbers and symbols need no translation. */
function foreign(node: Node): string[] {
  // A key without any letter, such as '12/30', is passed over.
  const keys = node
    .getComponents(TranslateLabel)
    .filter(({ isKey, string }) => isKey && /\p{L}/u.test(string));
  const fixed = [...node.getComponents(Label), ...node.getComponents(RichText)];
  // Chinese characters in a label mean a fixed text, which then needs an entry of its own.
  const chinese = fixed.filter(({ string }) => /\p{Script=Han}/u.test(string));
  const own = [...keys, ...chinese].map(({ string }) => String(string));
  return [...own.filter((text) => !isKnown(text)), ...node.children.flatMap(foreign)];
}

// Loaded once here, so no test waits for it.
assets.install(bundles);
for (const name of Object.keys(bundles)) await new Promise((done) => assets.loadBundle(name, done));
const contents = await Promise.all(Object.values(bundles).map((load) => load()));

it('every layout names texts that exist in both languages', () => {
  const layouts = contents.flatMap((content) => Object.entries(content.default.prefabs ?? {}));
  // Keeps the test from passing when hardly any layout was found.
  expect(layouts.length).toBeGreaterThan(10);
  const strangers = layouts.map(([path, layout]) => ({ path, texts: foreign(layout.create()) }));
  expect(strangers.filter(({ texts }) => texts.length)).toEqual([]);
});
