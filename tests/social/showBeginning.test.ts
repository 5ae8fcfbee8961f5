/*
 * Checks how `showBeginning` shortens a text to the width of its label, and what that costs in
 * measurements.
 */
import { expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { textMetrics } from '#engine/widgets/textMetrics';
import { showBeginning } from '#game/social/players/playerViews';

/** Returns what a line with room for five square letters shows. */
function shown(text: string): string {
  // At size 20, a width of 100 holds five square letters. A sixth forces a cut to four and the
  // ellipsis.
  const label = new Node('line').addComponent(Label);
  label.overflow = 'clamp';
  label.fontSize = 20;
  label.node.setSize(100, 25);
  showBeginning(label, text);
  return label.string;
}

// The emoji takes two UTF-16 units but one place, and must not be split.
it.each([
  ['一二三四五', '一二三四五'],
  ['一二三四五六', '一二三四…'],
  ['一\n\n二', '一 二'],
  ['一二三😀五六', '一二三😀…'],
])('shows %j as %j', (text, line) => {
  expect(shown(text)).toBe(line);
});

it('measures a long text no more often than a short one', () => {
  const width = vi.spyOn(textMetrics, 'width');
  const measurements = (letters: number) => {
    width.mockClear();
    shown('字'.repeat(letters));
    return width.mock.calls.length;
  };
  // Both texts overflow, so equal counts show that the work does not grow with the length.
  expect(measurements(1000)).toBe(measurements(10));
});
