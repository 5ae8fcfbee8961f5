/*
 * Builds small layouts with the kit and runs the fault finders on them, to prove that each reports
 * the planted faults and stays silent on sound layouts. The tables pair a maker with parts of the
 * expected sentences, where `undefined` or an empty list stands for no fault. Apart from the tree
 * for the unfilled fields, the layouts are put on the stage before the check, and `clearStage`
 * runs after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { bare, panel } from '#bundles/kit/Layout';
import type { Common } from '#bundles/kit/options';
import { square, WHOLE, withCaption } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import type { Ui } from '#bundles/kit/Ui';
import type { Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import { ready } from '#main/lang/TextKey';
import { GUI } from '#main/ui/layers/GUI';
import { clearStage } from '#tests/engine/headless';
import { buttonFaults } from '#tests/ui/checks/buttonFaults';
import { DeclaredFields } from '#tests/ui/checks/declaredFields';
import { edgeFaults } from '#tests/ui/checks/edgeFaults';
import { layoutFaults } from '#tests/ui/checks/layoutFaults';
import { hiddenTextFaults, textFaults } from '#tests/ui/checks/textFaults';
import { typeFaults } from '#tests/ui/checks/typeFaults';

const LONG = 'A sentence that is far too long for one line of any panel of the game';

afterEach(clearStage);

it.each<[string, (ui: Ui<Component>) => Piece, string | undefined]>([
  ['a text at its own width', (ui) => ui.text(LONG, { overflow: 'none' }), 'leaves "bg"'],
  ['a rich text', (ui) => ui.rich(LONG, { maxWidth: 0 }), 'leaves "bg"'],
  ['ink beside the panel', (ui) => ui.text('Hint', { y: -500 }), 'leaves "bg"'],
  ['an outlined caption beside the panel', (ui) => ui.text('Hint', { y: -500, look: 'light' }), undefined],
  ['a caption off the screen', (ui) => ui.text('Hint', { y: -1100, look: 'light' }), 'cut off by the screen'],
  ['a clamped text', (ui) => ui.text(LONG, { w: 300, h: 50, overflow: 'clamp' }), 'is cut off'],
  ['a tiny caption', (ui) => ui.button(ready(LONG), { w: 400 }), 'shrinks from 46'],
  [
    'the caption of a hidden button',
    (ui) => ui.button(ready(LONG), { w: 400, active: false }),
    'shrinks from 46',
  ],
  ['a column that overflows', (ui) => ui.column({}, ui.text(LONG.repeat(12))), 'leaves "bg"'],
  ['a long text that scrolls', (ui) => ui.scroll({ h: 300 }, ui.text(LONG.repeat(12))), undefined],
  [
    'a wide text in a list',
    (ui) => ui.scroll({ h: 300 }, ui.text(LONG, { overflow: 'none' })),
    'cut off by "view"',
  ],
])('texts: %s', (_case, make, fault) => {
  // The panel is 600 high and so reaches 300 from its centre: a hint at y -500 stands beside it,
  // and one at -1100 is off the screen.
  const root = bare((ui) => popup(ui, { w: 700, h: 600 }, make(ui))).create();
  stage.root.addChild(root);
  // The results of both finders are joined, so a case with a fault must bring exactly one sentence
  // in all; a second report fails it too.
  expect([...textFaults(root), ...hiddenTextFaults(root)]).toEqual(
    fault ? [expect.stringContaining(fault)] : [],
  );
});

// Sizes count as shown, after scaling: the node at half scale reports 18.0 for a text of 36. The
// limit lies above the failing 24 and no higher than the passing 28.
it.each<[string, (ui: Ui<Component>) => Piece, string | undefined]>([
  ['a text that can be read', (ui) => ui.text('Hint', { fontSize: 28 }), undefined],
  ['a small text', (ui) => ui.text('Hint', { fontSize: 24 }), 'is 24.0 points high'],
  ['one on a shrunk node', (ui) => ui.node({ scale: 0.5 }, ui.text('Hint')), 'is 18.0 points high'],
  ['a small part of a rich text', (ui) => ui.rich('Hint <size=20>now</size>'), 'is 20.0 points high'],
  ['a pale text', (ui) => ui.text('Hint', { color: '#a08060' }), 'has a contrast of'],
  ['white on parchment', (ui) => ui.text('Hint', { color: '#ffffff' }), 'has a contrast of 1.'],
  ['the same with an outline', (ui) => ui.text('Hint', { look: 'light' }), undefined],
  [
    'white on a dark plate',
    (ui) => ui.text('Hint', { color: '#ffffff', picture: 'kit/panel/dark' }),
    undefined,
  ],
  ['a heading in brown', (ui) => ui.text('Hint', { color: '#806444', fontSize: 60 }), undefined],
  ['a pale heading', (ui) => ui.text('Hint', { color: '#a08060', fontSize: 60 }), 'has a contrast of 2.'],
])('type: %s', (_case, make, fault) => {
  const root = bare((ui) => popup(ui, { w: 700, h: 600 }, make(ui))).create();
  stage.root.addChild(root);
  expect(typeFaults(root)).toEqual(fault ? [expect.stringContaining(fault)] : []);
});

it.each<[string, (ui: Ui<Component>) => Piece, string[]]>([
  ['a page that follows the window', (ui) => page(ui, WHOLE, { edges: { bottom: 40 } }), []],
  [
    "a page of the design's height",
    (ui) => page(ui, { w: 1080, h: 2160 }, { edges: { bottom: 40 } }),
    ['strip at the upper edge', 'strip at the lower edge', 'Close" comes off the lower edge'],
  ],
  ['a button at a fixed place', (ui) => page(ui, WHOLE, { y: -990 }), ['Close" comes off the lower edge']],
  ['a pop-up', (ui) => popup(ui, { h: 2000, close: true }), []],
])('tall phones: %s', (_case, make, faults) => {
  const gui = new Node('gui');
  stage.root.addChild(gui);
  gui.addComponent(Edges).stretch();
  const fitting = gui.addComponent(GUI);
  // Lets the layer refit when the canvas changes its size. `fitting` is also the owner by which
  // the listener is removed below.
  screen.events.on('canvas-resize', fitting.resize, fitting);
  const root = bare(make).create();
  gui.addChild(root);
  const found = edgeFaults(root);
  // Comes before the comparison, because a failing `expect` throws and would leave the listener to
  // the tests that follow.
  screen.events.offOwner(fitting);
  expect(found).toEqual(faults.map((fault) => expect.stringContaining(fault)));
});

/**
 * The table above can name this constant before its definition, as its makers run inside the
 * tests, after the whole module has been evaluated. The options of `button` are spread last and so
 * override the default name and size.
 */
const page = (
  ui: Ui<Component>,
  place: Common<Component, Component>,
  button: Common<Component, Component>,
): Piece =>
  ui.node({ ...place, picture: 'kit/shade' }, ui.tappable({ name: 'Close', w: 100, h: 100, ...button }));

class Base extends Component {
  inherited: Node;
}

/**
 * Four fields must not be reported: `filled`, which the layout sets through `as`, the optional
 * one, the number, and the one that `start` assigns.
 */
class Forgetful extends Base {
  filled: Label;
  forgotten: Label;
  stars: Node[];
  itemPrefab: Prefab;
  optional?: Label;
  setByCode: Node;
  count: number;

  override start(): void {
    this.setByCode = this.node;
  }
}

it('finds the fields that a layout leaves empty, and buttons without a name', async () => {
  const layout = panel(Forgetful, (ui) =>
    ui.node({ name: 'root' }, ui.text('', { as: 'filled' }), ui.tappable()),
  );
  // Type declarations are gone at run time, so the check is given source folders, among them the
  // one that holds the classes above.
  const faults = await layoutFaults(layout.create(), new DeclaredFields('src/engine', 'tests/ui/checks'));
  // Cuts each sentence before its common ending; the one about the button lacks that ending and
  // stays whole. An inherited field goes by the class that declares it.
  expect(faults.map((fault) => fault.split(' is never filled')[0])).toEqual([
    'Forgetful.forgotten',
    'Forgetful.stars',
    'Forgetful.itemPrefab',
    'Base.inherited',
    'A button in "root" has no name',
  ]);
});

it('finds the captions that stand below the touch area of their button', () => {
  // A square of 100 reaches 50 below its centre, so a caption at -70 lies outside it. The button
  // made with `withCaption` has the same caption within its touch area.
  const caption = (ui: Ui<Component>) => ui.text('Odds', { y: -70 });
  const root = bare((ui) =>
    ui.node(
      { name: 'root' },
      ui.tappable({ name: 'deaf', ...square(100) }, caption(ui)),
      ui.tappable({ name: 'whole', ...withCaption(100, 90) }, caption(ui)),
    ),
  ).create();
  stage.root.addChild(root);
  // Both buttons need an action, or `buttonFaults` would also report that they do nothing.
  for (const name of ['deaf', 'whole']) root.find(name)!.on('click', () => {});
  expect(buttonFaults(root)).toEqual(['The caption of the button "root/deaf" ignores touches']);
});

it('finds the buttons that do nothing, but leaves those inside an answered one alone', () => {
  const root = bare((ui) =>
    ui.node(
      { name: 'root' },
      ui.tappable({ name: 'dead', w: 9, h: 9 }, ui.tappable({ name: 'deadToo', w: 9, h: 9 })),
      ui.tappable({ name: 'heard', w: 9, h: 9 }, ui.tappable({ name: 'inside', w: 9, h: 9 })),
    ),
  ).create();
  stage.root.addChild(root);
  // One touch listener is enough for an answer, and `inside` shares it, because a button without
  // an action defers to the one around it. `deadToo` finds no action on `dead` either, so both are
  // reported.
  root.find('heard')!.on('touch-end', () => {});
  expect(buttonFaults(root)).toEqual([
    'The button "root/dead" does nothing',
    'The button "dead/deadToo" does nothing',
  ]);
});
