/*
 * Drives the layers of the user interface through opening, closing, caching and queueing of
 * screens. Opening is asynchronous while a screen still loads, so settle() separates what must
 * hold at once from what holds after loading; where a test leaves it out, the immediate effect is
 * the point. Pop-ups may stand side by side, while dialogs show one at a time, and each of the two
 * layers has a blocker named black. The screens write to the shared story when they are added or
 * removed.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import { LayerType } from '#main/ui/layers/LayerType';
import { expectError } from '#tests/log';
import { Id, openLayers, settle, story } from '#tests/ui/screens';

let gui: LayerManager;
const names = (layer: { children: readonly { name: string }[] }) => layer.children.map((node) => node.name);

// Each test starts with fresh layers that have already shown and removed a screen. The story is
// emptied in place, because the screens keep writing to this same array.
beforeEach(async () => {
  gui = openLayers();
  gui.open(Id.Main);
  await settle();
  gui.remove(Id.Main);
  story.length = 0;
});

it('a screen opens once, however often it is asked for', async () => {
  gui.open(Id.Main);
  // A screen counts as open from the moment it is asked for, before it has loaded; that is what
  // stops the second request.
  expect(gui.has(Id.Main)).toBe(true);
  gui.open(Id.Main);
  await settle();
  gui.open(Id.Main);
  expect(names(gui.ui)).toEqual(['E']);
});

it('a closed screen comes back at once with its new parameters', async () => {
  gui.open(Id.PopUpA, { tag: 'one' });
  await settle();
  const [node] = gui.popup.get('A');
  // With false the node is only taken off its layer and kept. The next opening therefore returns
  // the same node without a settle(), and the story shows "removed" just for the last, real
  // removal.
  gui.remove(Id.PopUpA, false);
  expect(names(gui.popup)).toEqual([]);
  gui.open(Id.PopUpA, { tag: 'two' });
  expect(gui.popup.get('A')).toEqual([node]);
  gui.remove(Id.PopUpA);
  expect(story).toEqual(['added A one', 'added A two', 'removed A']);
});

it('screens are found by their path; a kept one can be dropped', async () => {
  gui.open(Id.PopUpA);
  gui.open(Id.PopUpB);
  await settle();
  const [node] = gui.popup.get('A');
  // Dropping the cache does nothing to a screen that is still shown. After the removal below, the
  // same call destroys the kept node.
  gui.popup.removeCache('A');
  expect(gui.popup.find(/^[AC]$/)).toEqual([node]);
  gui.remove(Id.PopUpA, false);
  expect(names({ children: gui.popup.find(/./) })).toEqual(['B']);
  gui.popup.removeCache('A');
  expect(node.isValid).toBe(false);
});

it('closing a screen that still loads keeps it away', async () => {
  gui.open(Id.PopUpB);
  gui.remove(Id.PopUpB);
  // The load finishes only here, after the removal, and must not bring the screen or its blocker
  // back.
  await settle();
  expect(names(gui.popup)).toEqual([]);
  expect(gui.popup.black.enabled).toBe(false);
});

it('a closing animation keeps the screen until it ends, or until it is wanted again', async () => {
  let end = () => {};
  const removed = vi.fn();
  gui.open(Id.PopUpA, null, {
    onBeforeRemove: (_node, next) => {
      // The test holds on to the callback, so it decides when the closing animation ends.
      end = next;
    },
    onRemoved: removed,
  });
  await settle();
  gui.remove(Id.PopUpA, false);
  expect(names(gui.popup)).toEqual(['A']);
  gui.open(Id.PopUpA);
  // Opening again completes the pending removal first, so its opener is told once. The old end()
  // then comes too late and must not remove the reopened screen.
  expect(removed).toHaveBeenCalledOnce();
  end();
  expect(names(gui.popup)).toEqual(['A']);
  expect(gui.has(Id.PopUpA)).toBe(true);
});

it.each([true, false])(
  'a screen that its opener opens again as it closes stays (destroyed: %s)',
  async (isDestroy) => {
    // The request to open comes from inside the removal, so the layer must have let go of the old
    // screen before it calls onRemoved.
    gui.open(Id.PopUpA, null, { onRemoved: () => gui.open(Id.PopUpA) });
    await settle();
    gui.remove(Id.PopUpA, isDestroy);
    await settle();
    expect([gui.has(Id.PopUpA), names(gui.popup)]).toEqual([true, ['A']]);
  },
);

it('dialogs wait for one another behind one blocker', async () => {
  gui.open(Id.DialogC);
  gui.open(Id.DialogD);
  await settle();
  expect(names(gui.dialog)).toEqual(['C']);
  gui.remove(Id.DialogC);
  // Checked before settle(): the blocker stays up between two dialogs, so no tap slips through
  // while the next one is on its way.
  expect(gui.dialog.black.enabled).toBe(true);
  await settle();
  expect(names(gui.dialog)).toEqual(['D']);
  gui.remove(Id.DialogD);
  await settle();
  expect(gui.dialog.black.enabled).toBe(false);
});

// Compares the layer's own keys before and after a whole opening and closing; a field that is
// first assigned during use would show up as a new key.
it('a dialog layer gains no fields by its use, which would make every node slower to read', async () => {
  const unused = Object.keys(gui.dialog);
  gui.open(Id.DialogC);
  await settle();
  gui.remove(Id.DialogC);
  await settle();
  expect(Object.keys(gui.dialog)).toEqual(unused);
});

it('a dialog that another one opens as it appears waits for it', async () => {
  gui.open(Id.DialogC);
  await settle();
  gui.remove(Id.DialogC);
  await settle();
  // D is requested while C is just being added, so C must already count as the current dialog by
  // then, or both would show.
  gui.open(Id.DialogC, null, { onAdded: () => gui.open(Id.DialogD) });
  await settle();
  expect(names(gui.dialog)).toEqual(['C']);
  gui.remove(Id.DialogC);
  await settle();
  expect(names(gui.dialog)).toEqual(['D']);
});

it.each([Id.BrokenDialog, Id.MissingDialog])('a dialog that fails to load frees the way (%i)', async (id) => {
  expectError(/this layout is broken|has no Prefab "Nowhere"/);
  gui.open(id);
  gui.open(Id.DialogD);
  await settle();
  expect(names(gui.dialog)).toEqual(['D']);
  // The node is destroyed directly, not through gui.remove, and the layer must still notice, drop
  // its blocker and let the next dialog in.
  gui.dialog.get('D')[0].destroy();
  await settle();
  expect(gui.dialog.black.enabled).toBe(false);
  expect(gui.has(Id.DialogD)).toBe(false);
  gui.open(Id.DialogC);
  await settle();
  expect(names(gui.dialog)).toEqual(['C']);
});

it('a screen that its opener could not fill, or let go of, leaves none waiting', async () => {
  expectError('the opener is broken');
  const fail = () => {
    throw new Error('the opener is broken');
  };
  // The first C throws as it is added and gives way to D. D then throws in both of its closing
  // callbacks, and the second C must appear nevertheless.
  gui.open(Id.DialogC, null, { onAdded: fail });
  gui.open(Id.DialogD, null, { onBeforeRemove: fail, onRemoved: fail });
  gui.open(Id.DialogC);
  await settle();
  expect(names(gui.dialog)).toEqual(['D']);
  gui.remove(Id.DialogD);
  await settle();
  expect(names(gui.dialog)).toEqual(['C']);
});

it('the blocker of the pop-ups goes with a failed load and with any closing', async () => {
  expectError('has no Prefab "Nowhere"');
  gui.open(Id.MissingPopUp);
  await settle();
  expect(gui.popup.black.enabled).toBe(false);
  gui.open(Id.PopUpA);
  gui.open(Id.PopUpB);
  await settle();
  expect(gui.popup.black.enabled).toBe(true);
  gui.remove(Id.PopUpB);
  // Closing B is enough to switch the blocker off, although A was not closed.
  expect(gui.popup.black.enabled).toBe(false);
  gui.open(Id.FreePopUp);
  expect(gui.popup.black.enabled).toBe(false);
});

it('cleared layers wake with the next screen', async () => {
  gui.open(Id.PopUpA);
  gui.open(Id.DialogC);
  gui.open(Id.DialogD);
  await settle();
  const [before] = gui.popup.get('A');
  // Clearing also drops D, which was still waiting behind C: only C shows up after the reopening.
  gui.clear();
  await settle();
  expect([names(gui.popup), names(gui.dialog)]).toEqual([[], []]);
  gui.open(Id.PopUpA);
  gui.open(Id.DialogC);
  await settle();
  expect([gui.popup.active, gui.dialog.active]).toEqual([true, true]);
  expect([names(gui.popup), names(gui.dialog)]).toEqual([['A'], ['C']]);
  // Clearing destroys rather than keeps, so the reopened A is a new node.
  expect(gui.popup.get('A')).not.toEqual([before]);
  gui.clearByLayer(LayerType.PopUp);
  expect([gui.popup.active, names(gui.popup)]).toEqual([true, []]);
});

it('a node that no layer placed is destroyed all the same', async () => {
  const { Node } = await import('#engine/Node');
  const stray = new Node('stray');
  gui.popup.addChild(stray);
  // The layer has no record of this node, so it can only be destroyed as it is. For a placed node,
  // below, the record must go as well.
  gui.removeByNode(stray);
  expect(stray.isValid).toBe(false);
  gui.open(Id.PopUpA);
  await settle();
  const [node] = gui.popup.get('A');
  gui.removeByNode(node);
  expect([node.isValid, gui.has(Id.PopUpA)]).toEqual([true, false]);
});
