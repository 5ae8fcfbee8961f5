import type { Drawing } from '#bundles/art/shapes';
import { cityButtons, tabs } from '#bundles/icons/buttons';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { items } from '#bundles/icons/items';
import type { Picture } from '#engine/Picture';
import { Item } from '#main/player/items/Item';

/** Sized to the touch area, which is larger than the icon. */
const tab = (drawing: Drawing): Picture => withIcon({ width: 216, height: 230, layers: [] }, drawing, 120);

/** Covers the plain tab, and lights its cell of the bar. */
const chosenTab = (drawing: Drawing): Picture => {
  const layers = [
    { radius: 0, fill: ['#5f7cf0', '#4c58c8', '#38348c'], inset: [-33, 29, -33, -90] },
    { radius: 42, fill: ['#fff1a0', '#f59a26'], outline: 6, inset: [-14, -16, -14, -14], drop: 6 },
    { radius: 30, fill: ['#8db4ff', '#4262d6'], outline: 3, inset: [-1, -3, -1, -1], shine: 0.4 },
  ] as const;
  return withIcon({ width: 150, height: 150, bleed: 92, layers }, drawing, 132);
};

const goods: Readonly<Record<string, Drawing>> = {
  stamina: items[Item.stamina],
  diamond: items[Item.diamonds],
  coin: items[Item.coins],
  scroll: items[Item.secretScrolls],
  credit: items[Item.vouchers],
  box1: items.Gbox1,
  box2: items.Gbox2,
};

const paths = (
  table: Readonly<Record<string, Drawing>>,
  pattern: string,
  draw: (drawing: Drawing) => Picture,
) =>
  Object.entries(table).map(([name, drawing]) => [pattern.replace('*', name), () => draw(drawing)] as const);

/** The main screen's tabs, counters and buttons by path. Each is created on demand. */
export const marks: ReadonlyMap<string, () => Picture> = new Map([
  ...paths(tabs, 'Sprite/Tab/*', tab),
  ...paths(tabs, 'Sprite/Tab/*_on', chosenTab),
  ...paths(goods, 'Sprite/Goods/*', (drawing) => iconOf(drawing, 64, 1.4)),
  ...paths(cityButtons, 'Sprite/Button/*', iconOf),
]);
