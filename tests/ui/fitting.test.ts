/*
 * Checks how the game's points are fitted to a window and how nodes keep clear of its unsafe
 * edges. A test sets the window first and then calls resize on a fresh GUI, which brings the new
 * size to the nodes. The screen and the build flags are shared by all tests here, so what a test
 * changes there has to be put back.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { buildFlags } from '#engine/system';
import { Edges } from '#engine/widgets/Edges';
import { GUI } from '#main/ui/layers/GUI';
import { SafeAreaMgr } from '#main/ui/layers/SafeAreaMgr';
import { ensureSafeArea, isMainUIPrefab } from '#main/ui/older/SafeAreaHelper';

function openGui(): GUI {
  const node = new Node('gui');
  stage.root.addChild(node);
  return node.addComponent(GUI);
}

afterEach(() => {
  Object.assign(buildFlags, { WECHAT: false });
  vi.unstubAllGlobals();
});

// At 1080 points of width the height follows the window, but not below 2160: 1200 x 1600 would
// give only 1440, so the whole 1080 x 2160 is shown instead. A window wider than high has a width
// of 2400.
it.each([
  [1080, 2400, 1080, 2400, 'fixed-width'],
  [540, 1080, 1080, 2160, 'fixed-width'],
  [1200, 1600, 1080, 2160, 'show-all'],
  [2400, 1080, 2400, 1080, 'fixed-width'],
])('a window of %i x %i shows %i x %i points', (w, h, width, height, policy) => {
  const gui = openGui();
  screen.setWindow(w, h);
  gui.resize();
  expect([screen.width, screen.height, screen.policy]).toEqual([width, height, policy]);
  expect([gui.node.width, gui.node.height]).toEqual([width, height]);
  // A window without a size keeps the last fitting.
  screen.setWindow(0, 0);
  gui.resize();
  expect(screen.width).toBe(width);
});

it('in the mini-game runtime chosen screens keep clear of the notch and of the menu button', () => {
  vi.stubGlobal('wx', {
    getWindowInfo: () => ({
      windowWidth: 375,
      windowHeight: 812,
      safeArea: { top: 44, bottom: 778, left: 0, right: 375 },
    }),
    getMenuButtonBoundingClientRect: () => ({ bottom: 80 }),
  });
  const gui = openGui();
  const screens = [new Node('kept clear'), new Node('closed')];
  for (const node of screens) gui.node.addChild(node);
  SafeAreaMgr.bindNode(screens[0]);
  // Outside the mini-game runtime, binding adds no Edges.
  expect(screens[0].getComponent(Edges)).toBeNull();

  Object.assign(buildFlags, { WECHAT: true });
  for (const node of screens) SafeAreaMgr.bindNode(node);
  // Unbinding leaves the Edges in place, with a top inset of zero.
  SafeAreaMgr.unbindNode(screens[1]);
  screen.setWindow(375, 812);
  gui.resize();
  const [clear, closed] = screens.map((node) => node.getComponent(Edges)!);
  // One pixel is 1080 / 375 = 2.88 points. The top clears the menu button, which reaches lower
  // than the notch: 80 * 2.88 = 230.40. The bottom is (812 - 778) * 2.88 = 97.92.
  expect([clear.top, clear.bottom, clear.left].map((inset) => inset!.toFixed(2))).toEqual([
    '230.40',
    '97.92',
    '0.00',
  ]);
  expect(closed.top).toBe(0);
});

// At 540 pixels a pixel is 2 points, so 44 and 34 become 88 and 68; symmetric takes the larger for
// both ends.
it.each([
  { symmetric: true, expected: { left: 0, top: 88, right: 0, bottom: 88 } },
  { symmetric: false, expected: { left: 0, top: 88, right: 0, bottom: 68 } },
])('a node of its own keeps clear of the notch (symmetric: $symmetric)', ({ symmetric, expected }) => {
  const gui = openGui();
  const node = new Node('panel');
  gui.node.addChild(node);
  expect(ensureSafeArea(node, symmetric)).not.toBeNull();
  // A node that already has its safe area gets no second one.
  expect(ensureSafeArea(node)).toBeNull();
  const before = screen.safeInsets;
  screen.setWindow(540, 1200, { top: 44, bottom: 34, left: 0, right: 0 });
  gui.resize();
  expect(node.getComponent(Edges)).toMatchObject(expected);
  screen.safeInsets = before;
});

it('screens are told from their pieces by their path', () => {
  // "Items/Shelf" passes although its folder contains "Item"; the same word in the last part rules
  // a path out, in either case.
  const paths = ['MainUI', 'Bag/BagUI', 'Items/Shelf', '', 'Widget/Toast', 'Bag/BagItem', 'Shop/wishitembuy'];
  expect(paths.filter(isMainUIPrefab)).toEqual(['MainUI', 'Bag/BagUI', 'Items/Shelf']);
});
