/*
 * Checks how containers place, recycle, page and copy their children on a headless stage. The
 * tests build small node trees and compare sizes and positions with values that can be worked out
 * by hand. Some read a result right after a change, which demands layout on request, while others
 * run frames first. The stage is shared, so it is cleared after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { Component } from '#engine/Component';
import { cloneNode } from '#engine/cloneNode';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Edges } from '#engine/widgets/Edges';
import { Flow } from '#engine/widgets/Flow';
import { Handler } from '#engine/widgets/Handler';
import { Label } from '#engine/widgets/Label';
import { PageView } from '#engine/widgets/PageView';
import { VirtualList } from '#engine/widgets/VirtualList';
import { clearStage, drag, frames, run } from '#tests/engine/headless';

afterEach(clearStage);

function add(parent: Node, name: string, w = 100, h = 100): Node {
  const node = new Node(name);
  node.setSize(w, h);
  parent.addChild(node);
  return node;
}

// The heights 40 + 60 + 20, two gaps of 10 and a padding of 5 at both ends give 150. The anchor is
// on the top edge, so y is negative: the first row's middle lies 5 + 20 below it.
it('lays out a column that grows with its shown children, at once when somebody asks', () => {
  const list = add(stage.root, 'list', 300, 10);
  list.setAnchor(0.5, 1);
  const flow = list.addComponent(Flow);
  flow.gap = 10;
  flow.padding = 5;
  const rows = [add(list, 'a', 100, 40), add(list, 'b', 100, 60), add(list, 'c', 100, 20)];
  expect(list.height).toBe(150);
  expect(rows.map((row) => row.y)).toEqual([-25, -85, -135]);
  // A hidden row loses its gap too, and two text lines of 25 replace the third row's 20: 5 + 40 +
  // 10 + 50 + 5 = 110.
  rows[1].active = false;
  const label = rows[2].addComponent(Label);
  label.fontSize = 20;
  label.string = 'one\ntwo';
  expect(list.height).toBe(110);
  // The new text is still unmeasured when its node goes, and the next layout has to cope with
  // that.
  label.string = 'gone before it is measured';
  rows[2].destroy();
  expect(list.height).toBe(50);
  flow.enabled = false;
  rows[0].height = 400;
  frames();
  expect(list.height).toBe(50);
});

it('lays out on demand before anything is live', () => {
  const list = new Node('list');
  const flow = list.addComponent(Flow);
  for (const name of ['a', 'b']) add(list, name, 100, 40);
  // The list is on no stage. Its anchor is in the middle, so the top is at 40 and the second row's
  // middle at 40 - 40 - 20 = -20.
  flow.updateLayout();
  expect([list.height, list.children[1].y]).toEqual([80, -20]);
});

it('fills the rows of a grid', () => {
  const grid = add(stage.root, 'grid', 340, 10);
  grid.setAnchor(0, 1);
  const flow = grid.addComponent(Flow);
  flow.direction = 'grid';
  flow.gap = 20;
  const cells = Array.from({ length: 4 }, (_, i) => add(grid, `${i}`));
  frames();
  expect(grid.height).toBe(220);
  expect(cells.map((cell) => [cell.x, cell.y])).toEqual([
    [50, -50],
    [170, -50],
    [290, -50],
    [50, -170],
  ]);
});

it('keeps a node at its distances when the parent changes its size', () => {
  const parent = add(stage.root, 'parent', 1000, 2000);
  const bar = add(parent, 'bar', 100, 80);
  const edges = bar.addComponent(Edges);
  // Left and right together stretch the width to 1000 - 20 - 30 = 950 and shift the middle by (20
  // - 30) / 2 = -5. Top alone moves the bar and keeps its height.
  Object.assign(edges, { left: 20, right: 30, top: 10 });
  frames();
  expect([bar.width, bar.x, bar.y]).toEqual([950, -5, 950]);
  parent.setSize(600, 1000);
  frames();
  expect([bar.width, bar.height, bar.y]).toEqual([550, 80, 450]);
});

class Rows extends Component {
  readonly turned: number[] = [];
  onRender(node: Node, index: number): void {
    node.name = `row ${index}`;
  }
  onTurn(page: number): void {
    this.turned.push(page);
  }
}

/**
 * Sets the options while the node is still off the stage. The count comes last, once the content,
 * the template and the handlers are in place.
 */
function listOf(count: number, set: (list: VirtualList) => void): VirtualList {
  const node = new Node('list');
  node.setPosition(500, 500);
  node.setSize(400, 500);
  const rows = node.addComponent(Rows);
  const list = node.addComponent(VirtualList);
  list.content = add(node, 'content', 400, 100);
  list.content.setAnchor(0.5, 1);
  list.item = new Node('row');
  list.renders = [Handler.of(rows, 'onRender')];
  list.turns = [Handler.of(rows, 'onTurn')];
  set(list);
  stage.root.addChild(node);
  list.count = count;
  return list;
}

it('keeps nodes only for the items in view and uses them again', () => {
  const list = listOf(500, (l) => {
    l.columns = 3;
    l.gapY = 10;
  });
  const names = () => [...list.items.values()].map((node) => node.name);
  expect(names()).toHaveLength(15);
  list.scrollToItem(300);
  expect(names()).toContain('row 300');
  expect(names()).not.toContain('row 0');
  expect(list.itemAt(300)!.worldPosition.y).toBeCloseTo(700);
  // The 58 jumps must reuse nodes instead of piling them up. The last one goes to item 399, which
  // the next steps rely on.
  for (let i = 0; i < 400; i += 7) list.scrollToItem(i);
  expect(list.content!.children.length).toBeLessThanOrEqual(19);
  const kept = list.itemAt(399)!;
  list.count = 450;
  expect(list.itemAt(399)).toBe(kept);
  expect(kept.name).toBe('row 399');
  list.count = 2;
  expect(names()).toEqual(['row 0', 'row 1']);
  expect(list.getScrollOffset().y).toBe(0);
});

it('turns the pages of a list one by one', () => {
  const list = listOf(10, (l) => {
    l.paged = true;
    l.horizontal = true;
    l.vertical = false;
    l.content!.setAnchor(0, 0.5);
  });
  list.scrollToItem(4, 0.5);
  run(0.6);
  expect([list.currentPage, list.getScrollOffset().x]).toEqual([4, 1600]);
  expect([...list.items.keys()]).toEqual([4]);
  // A drag of 60 turns the page when the last argument is 3, while one of 100 falls back when it
  // is 60, so distance alone does not decide. Falling back to page 5 is not reported as another
  // turn.
  drag(list.node, -60, 0, 3);
  run(0.5);
  expect(list.currentPage).toBe(5);
  drag(list.node, 100, 0, 60);
  run(0.5);
  expect(list.currentPage).toBe(5);
  expect(list.getComponent(Rows)!.turned).toEqual([4, 5]);
});

it('holds its page while pages come and go', () => {
  const node = new Node('pages');
  const view = node.addComponent(PageView);
  view.content = add(node, 'content');
  stage.root.addChild(node);
  for (const name of ['a', 'b', 'c']) view.addPage(new Node(name));
  view.scrollToPage(2, 0);
  expect(view.pages[2].worldPosition).toEqual(node.worldPosition);
  // The page on show moves from index 2 to 1 and must stay in place without a frame in between.
  view.removePage(0);
  expect(view.currentPage).toBe(1);
  expect(view.pages[1].worldPosition).toEqual(node.worldPosition);
});

it('copies what the layout gave, with references into the copy', () => {
  class Cell extends Component {
    label: Label;
    count = 0;
    onTap(): void {
      this.count++;
    }
  }
  const cell = new Node('cell');
  const text = add(cell, 'text').addComponent(Label);
  text.string = 'hello';
  const owner = cell.addComponent(Cell);
  owner.label = text;
  // Only the field named here is carried over from this class, so count starts at 0 again instead
  // of 7. The label has to point into the copy, not at the source.
  owner.layoutFields = ['label'];
  owner.count = 7;
  const copy = cloneNode(cell);
  const twin = copy.getComponent(Cell)!;
  expect(twin.label).toBe(copy.children[0].getComponent(Label));
  expect(twin.label.string).toBe('hello');
  expect(twin.count).toBe(0);
});
