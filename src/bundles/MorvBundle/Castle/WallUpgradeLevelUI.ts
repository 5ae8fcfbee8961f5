/*
 * Popup for raising the wall by one level: old and new level side by side, then the step's
 * contents and its price in wall stones. Its labels carry names rather than field bindings.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { Ui } from '#bundles/kit/Ui';
import { nextArrow, stepContents, stepPrice } from '#bundles/screens/wall/pieces';
import type { Component } from '#engine/Component';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { WallUpgradeLevelUI } from '#game/castle/wall/older/WallUpgradeLevelUI';
import { Item } from '#main/player/items/Item';

/**
 * Two labels of 320 at -228 and 228 leave 136 between them for the arrow.
 */
const LEVEL = { fontSize: 54, w: 320, h: 80 };

export default panel(WallUpgradeLevelUI, () => {
  const ui = new Ui<Component>();
  const levels = ui.node(
    { name: 'levelNode', w: 880, h: 100 },
    ui.text('', { name: 'oldLabel', ...LEVEL, x: -228 }),
    nextArrow(76),
    ui.text('', { name: 'curLabel', look: 'good', ...LEVEL, x: 228 }),
  );
  // stepPrice returns several pieces, so it is spread into the body, while stepContents is a
  // single one.
  const body = [levels, stepContents(ui), ...stepPrice(ui, Item.wallStones, 'wall_upgrade')];
  return popup(ui, { title: 'wall_upgrade', close: true, body });
});
