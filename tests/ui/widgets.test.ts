/*
 * Checks single widgets and view helpers on a headless stage that is cleared before each test.
 * Nodes come from add, and touches are simulated. Where a picture or prefab is loaded, a spy on
 * PoolSystem takes the request, so the test itself decides when, in which order and with what
 * result the load ends.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { BaseView } from '#main/ui/BaseView';
import { TabButtonsView } from '#main/ui/older/TabButtonsView';
import { type CellCtrl, RES } from '#main/ui/RES';
import { RichTextClick } from '#main/ui/RichTextClick';
import { clearStage, frames, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { stubFeatures } from '#tests/stubFeatures';

const add = (name: string, parent: Node = stage.root): Node => {
  const node = new Node(name);
  parent.addChild(node);
  return node;
};

beforeEach(() => {
  clearStage();
});

it('a button hears taps after one was called off, and while it is switched off', () => {
  const view = add('view').addComponent(BaseView);
  const node = add('button');
  const button = node.addComponent(Button);
  const [first, second] = [vi.fn(), vi.fn()];
  view.setBtnCallBack(view, node, first);
  input.touchStart(1, 0, 0);
  // The second callback is added while a finger is down, and the touch is then called off; neither
  // may leave the button deaf.
  view.setBtnCallBack(view, node, second);
  input.touchCancel(1);
  // Setting the same callback again must not make it run twice per tap.
  view.setBtnCallBack(view, node, second);
  const sound = vi.spyOn(view, '_playerBtnSound');
  tap(node);
  button.interactable = false;
  tap(node);
  // Two taps, one of them while interactable is false, give two calls each: first stays registered
  // beside second, and each tap makes one sound.
  expect([first, second, sound].map((each) => each.mock.calls.length)).toEqual([2, 2, 2]);
});

it('a closed view ignores a second close and the calls of a late reply', () => {
  const node = add('view');
  add('title', node);
  const view = node.addComponent(BaseView);
  expect(view.getNode('title')?.name).toBe('title');
  view.close();
  view.close();
  // After closing, getNode returns null, so the setters get null here and have to bear it.
  view.setLabelStr(view.getNode('title'), 'late');
  view.setNodeActive(view.getNode('title'));
  expect([node.isValid, view.getNode('title')]).toEqual([false, null]);
});

it('a picture that comes late does not replace a newer one', async () => {
  expectError('missing');
  // Keeps the callback of each request by its path, to be answered later in any order.
  const loads = new Map<string, (error: Error | null, frame?: SpriteFrame) => void>();
  vi.spyOn(PoolSystem.Inst, 'getSpriteFrame').mockImplementation((_bundle, path, done) => {
    loads.set(path, done!);
  });
  const sprite = add('cell').addComponent(Sprite);
  const shown = ['old', 'new'].map((path) => RES.loadImgAsyncIcon(path, sprite));
  // The newer request is answered first, so the older picture arrives last and must be dropped.
  for (const path of ['new', 'old']) loads.get(path)!(null, new SpriteFrame('PropIcon', path));
  // The promise of the outdated request has to resolve too, or this would wait until the test
  // times out.
  await Promise.all(shown);
  expect(sprite.frame?.name).toBe('new');
  const missing = RES.loadImgAsync('formalUI/none', sprite);
  // The folder "formalUI" is split off the path before the load, so the request is filed under
  // "none". A failed load resolves and leaves the picture as it was.
  loads.get('none')!(new Error('missing'));
  await missing;
  expect(sprite.frame?.name).toBe('new');
});

it('cells of gems are a little smaller than asked for at full size', () => {
  class Cell extends Component {
    ctrl: CellCtrl = { setModel: vi.fn(), setViewType: vi.fn(), setFun: vi.fn() };
  }
  const restore = stubFeatures({ gemCell: Cell, equipCell: Cell });
  // Answers at once, so the cells are in the list when each call returns and nothing has to be
  // awaited.
  vi.spyOn(PoolSystem.Inst, 'getPrefab').mockImplementation((_bundle, _path, done) =>
    done!(null, { create: () => new Node('cell') } as never),
  );
  const list = add('list');
  const controllers: CellCtrl[] = [];
  // Equipment that is null makes no cell, while a null gem below does: four calls, three cells.
  RES.getEquipPrefab(null, list);
  RES.getEquipPrefab({}, list, 0, undefined, undefined, undefined, 1);
  // The position 0 puts this cell in front of the equipment, so its scale comes first in the
  // result: 1 becomes 0.88 for a gem, while the 0.5 of the next call stays as it is.
  RES.getGemPrefab(null, list, 0, undefined, undefined, undefined, 1, controllers);
  RES.getGemPrefab({}, list, -1, undefined, undefined, undefined, 0.5);
  // Undone before the expectations, so a failing one cannot leave the stubs to later tests.
  restore();
  expect(list.children.map((node) => [node.width, node.scaleX])).toEqual([
    [154, 0.88],
    [154, 1],
    [154, 0.5],
  ]);
  expect(controllers).toHaveLength(1);
});

it('marked words call back with what was set for them', () => {
  const node = add('effect');
  const text = node.addComponent(RichText);
  text.string = '<on click=onClicked1>ice</on>';
  const click = node.addComponent(RichTextClick);
  frames();
  // A tap before any callback is set must do no harm.
  tap(node);
  const [first, second] = [vi.fn(), vi.fn()];
  click.setCallBack(first, 1, 'fire');
  // The mark in the text names onClicked1, which leads to the callback of setCallBack1 and not to
  // that of setCallBack.
  click.setCallBack1(second, 2, 'ice');
  tap(node);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledExactlyOnceWith(expect.anything(), 2, 'ice');
});

it('tabs tell that something changed until they are taken down', () => {
  const node = add('tabs');
  const toggles = ['Toggle1', 'Toggle2', 'Toggle3'].map((name) => add(name, node).addComponent(Toggle));
  node.addComponent(ToggleGroup);
  const tabs = node.addComponent(TabButtonsView);
  const tabChangeCallback = vi.fn();
  tabs.setOptions({ tabChangeCallback });
  expect(toggles.map((toggle) => toggle.node.active)).toEqual([true, false, true]);
  toggles[2].isChecked = true;
  // The third toggle reports 1 and not 2, so the number is not its place among the nodes.
  expect(tabChangeCallback).toHaveBeenCalledExactlyOnceWith(1, '');
  tabs.doDestroy();
  // Changes a toggle after the view was taken down; the count of calls has to stay at one.
  toggles[0].isChecked = true;
  expect(tabChangeCallback).toHaveBeenCalledOnce();
});
