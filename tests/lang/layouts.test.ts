import { expect, it } from 'vitest';
import bundle from '#bundles/MorvBundle/index';
import { lang } from '#bundles/resources/lang/index';
import type { Node } from '#engine/Node';
import { fixedTexts } from '#main/lang/fixedTexts';
import { TranslateLabel } from '#main/lang/TranslateLabel';

function keysOn(node: Node): string[] {
  const own = node.getComponent(TranslateLabel);
  return [...(own ? [String(own.string)] : []), ...node.children.flatMap(keysOn)];
}

const isKnown = (text: string) => Object.hasOwn(lang, text) || Object.hasOwn(fixedTexts, text);

it('every layout names texts that exist in both languages', () => {
  const keys = Object.entries(bundle.prefabs!).flatMap(([path, layout]) =>
    keysOn(layout.create()).map((key) => [path, key]),
  );
  expect(keys.length).toBeGreaterThan(0);
  // Numbers and signs read the same everywhere.
  expect(keys.filter(([, key]) => /\p{L}/u.test(key) && !isKnown(key))).toEqual([]);
});
