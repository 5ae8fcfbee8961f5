/*
 * Builds small layouts with the kit, puts them on the headless stage and measures where their
 * nodes end up. Positions are compared in world coordinates, where y grows upwards, so a bottom
 * greater than another top means that the first box lies wholly above the second. Sizes are
 * settled only after frames have run, which is why a changed text or a hidden node is followed by
 * frames() before anything is measured. The last two tests are about types and rely on the type
 * checker as much as on the run.
 */
import { afterEach, expect, it } from 'vitest';
import { eventPage } from '#bundles/kit/eventPage';
import { bare, type Layout, panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { listHead, listRow } from '#bundles/kit/listRow';
import { popup } from '#bundles/kit/popup';
import type { Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';
import { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { VirtualList } from '#engine/widgets/VirtualList';
import { ready } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { clearStage, find, frames, tap } from '#tests/engine/headless';
import { textFaults } from '#tests/ui/checks/textFaults';

/**
 * About 200 characters, enough to wrap in any of the panels below.
 */
const LONG = 'A sentence that is far too long for one line of any panel of the game. '.repeat(3);

function show(layout: Layout): Node {
  const node = layout.create();
  stage.root.addChild(node);
  frames();
  return node;
}

const box = (name: string) => find(name).worldBox;

// One test makes the stage taller, so the usual size is restored for the next.
afterEach(() => {
  stage.root.setSize(1080, 2160);
  clearStage();
});

it('a pop-up is as high as its slots, and follows their texts', () => {
  const root = show(
    bare((ui) =>
      popup(ui, {
        title: ready('Title'),
        close: true,
        body: [ui.text('Short', { name: 'text' }), ui.rich(LONG, { name: 'rich' })],
        footer: ui.button(ready('Yes')),
      }),
    ),
  );
  const before = find('bg').height;
  // The text grows after the pop-up was laid out, so the background has to follow a later change
  // and not just the first texts.
  find('text').getComponent(Label)!.string = LONG;
  frames();
  expect(find('bg').height).toBeGreaterThan(before + 100);
  expect(box('text').bottom).toBeGreaterThan(box('rich').top);
  expect(box('rich').bottom).toBeGreaterThan(box('Yes').top);
  expect(find('title').worldPosition.y).toBeCloseTo(box('bg').top - 4);
  expect(textFaults(root)).toEqual([]);
});

it('a list takes what header and footer leave, in even columns', () => {
  show(
    bare((ui) =>
      listPopup(ui, {
        header: ui.node({ name: 'head', h: 200 }),
        footer: ui.button(ready('Yes')),
        columns: 3,
        rows: [1, 2, 3, 4].map((i) => ui.node({ name: `cell${i}`, w: 200, h: 200 })),
      }),
    ),
  );
  // The view starts 24 points below the header and ends 24 above the footer. The first cell then
  // sits 8 points inside the view.
  expect(box('view').top).toBe(box('head').bottom - 24);
  expect(box('view').bottom).toBe(box('footer').top + 24);
  expect(box('cell1').top).toBe(box('view').top - 8);
  // With three columns the second is centred on the stage, at 1080 / 2 = 540, and the fourth cell
  // wraps to the first column.
  expect(find('cell2').worldPosition.x).toBeCloseTo(540);
  expect(box('cell4').left).toBe(box('cell1').left);

  // A hidden header gives up its room: the view moves up to 56 points below the edge of the
  // background, and the cell keeps its 8.
  find('head').active = false;
  frames();
  expect(box('cell1').top).toBe(box('bg').top - 56 - 8);
});

it('the rows of a table line up with its heads, and long texts shrink on one line', () => {
  const shares = [1, 3];
  const root = show(
    bare((ui) =>
      popup(ui, {
        body: [
          listHead(ui, { shares }, ready('#'), ready('Name')),
          listRow(ui, { name: 'row', shares }, ui.text('1'), ui.text(LONG.slice(0, 50), { name: 'long' })),
        ],
      }),
    ),
  );
  // Heads and rows are separate nodes that line up only because both divide their width by the
  // same shares.
  expect(box('long').left).toBe(box('heads/column2').left);
  const { lines, size } = find('long').getComponent(Label)!.fitted;
  expect([lines.length, size < 36]).toEqual([1, true]);
  expect(textFaults(root)).toEqual([]);
});

it('an event page shows the page of the checked tab, and its long list fills a tall screen', () => {
  stage.root.setSize(1080, 2400);
  show(
    bare((ui) =>
      eventPage(ui, {
        title: ready('Event'),
        tabs: [
          { text: ready('One'), page: ui.text('One') },
          { text: ready('Two'), page: ui.list({ name: 'long' }, ui.node({ w: 880, h: 100 })) },
        ],
      }),
    ),
  );
  const list = find('long').getComponent(VirtualList)!;
  // The count is set while the second page is still hidden, so the list has to work out its items
  // when the tab shows it.
  list.count = 1000;
  expect([find('page1').active, find('page2').active]).toEqual([true, false]);
  tap('tab2');
  frames();
  expect([find('page1').active, find('page2').active]).toEqual([false, true]);
  expect(box('long').bottom).toBe(box('bg').bottom + 48);
  // Only as many items exist as the height can show, a partly visible one included: a list 1250
  // points high would have 13 items of 100, not 1000.
  expect(list.items.size).toBe(Math.ceil(find('long').height / 100));
  expect(list.itemAt(0)!.worldBox.top).toBe(box('long').top);
});

// The y of -300 is what takes the template out of the flow. The copy carries the same y, but once
// inside the content the list decides its place.
it('a freely placed template stays put, and its copies flow in a list', () => {
  show(bare((ui) => listPopup(ui, {}, ui.node({ name: 'template', y: -300 }))));
  const copy = cloneNode(find('template'));
  find('content').addChild(copy);
  frames();
  expect(find('bg/template').y).toBe(-300);
  expect(copy.worldBox.top).toBe(box('view').top - 8);
});

it('says so when a list has no height to take', () => {
  // The error comes from create(); describing the layout alone does not lay anything out.
  expect(() => bare((ui) => ui.column({}, ui.scroll({ name: 'list' }))).create()).toThrow(
    '"list" shares the height of a column that has none',
  );
});

/**
 * Its fields and handler signatures are what the layout below is checked against. The optional
 * count of buy would accept a call without arguments, but not a touch.
 */
class Shop extends Component {
  price: TranslateLabel;
  itemPrefab: Prefab;
  buyNode: Node;
  onTap(_touch: Touch, _data: string): void {}
  onTab(_toggle: Toggle): void {}
  buy(_count = 1): void {}
}

it('the compiler takes layouts as prefabs and any text for a label, but no handler of the wrong signature', () => {
  const item = bare((ui) => ui.node({ name: 'item' }));
  const layout = panel(
    Shop,
    (ui) =>
      ui.node(
        {},
        ui.text('', { as: 'price' }),
        ui.button(ready('Buy'), { node: 'buyNode' }),
        ui.button(ready('Pick'), { tap: 'onTap', data: '2' }),
        ui.toggle(ready('Tab'), { tap: 'onTab' }),
        // @ts-expect-error: it would get the touch as its count
        ui.button('Wrong', { tap: 'buy' }),
        // @ts-expect-error: a button has no toggle to pass
        ui.button('Wrong', { tap: 'onTab' }),
      ),
    () => ({ itemPrefab: item }),
  );
  const node = layout.create();
  expect(node.getComponent(Shop)!.itemPrefab.create().name).toBe('item');
  // The label comes first and is skipped. A button takes its name from its node field, or else
  // from its handler followed by its data, as in "onTap2".
  expect(node.children.slice(1, 4).map(({ name }) => name)).toEqual(['buyNode', 'onTap2', 'onTab']);
});

it('a text key that no table has does not compile', () => {
  // These layouts are never created; the wrong keys matter to the type checker alone.
  bare((ui) =>
    // @ts-expect-error: the key is "main_shop"
    popup(ui, { title: 'main_shpo' }),
  );
  // @ts-expect-error: the key is "main_shop"
  bare((ui) => ui.button('main_shpo'));
});
