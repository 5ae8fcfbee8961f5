/*
 * Checks what the player sees of enemies: the numbers that float up from them, their red flash,
 * their frame animations and their icons. The number tests call FloatingDigitalSystem directly and
 * then read the nodes it has put into Core.gui.popup, with fight.run moving time on so that
 * numbers can fade. The animation tests build an enemy view by hand around clips of known length
 * and time its strike. Most tests need an open arena first, because the views and numbers attach
 * themselves to the running game's layers.
 */
import { describe, expect, it, vi } from 'vitest';
import { AnimationClip } from '#engine/assets';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Skeleton } from '#engine/motion/Skeleton';
import { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { FloatColor, FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { CEnemyModel } from '#game/battle/enemies/CEnemyModel';
import type { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import { CEnemySpineView } from '#game/battle/enemies/views/CEnemySpineView';
import { CEnemySFView } from '#game/battle/enemies/views/older/CEnemySFView';
import { Dialog } from '#game/city/dialogs/Dialog';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { AnimationCtrl } from '#main/core/view/AnimationCtrl';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { floatingTexts, openArena } from '#tests/battle/enemies/arena';
import { tap } from '#tests/engine/headless';

const ANCHOR = { x: 500, y: 900 };

describe('floating numbers', () => {
  // Rounding comes before the choice of unit, and the result isn't carried into the next one:
  // 999.5 becomes 1000 without a K, and 999999 becomes 1000K. A zero decimal is dropped, as in
  // 1049, which gives 1.0 and then 1K. T is the largest unit here, so bigger values just grow
  // longer. A minus sign disappears, a plus stays, and text that isn't a plain number passes
  // through.
  it.each([
    ['999.4', '999'],
    ['999.5', '1000'],
    ['1049', '1K'],
    ['1250', '1.3K'],
    ['999999', '1000K'],
    ['1234567', '1.2M'],
    ['10000000000000000', '10000T'],
    ['+1500', '+1.5K'],
    ['-42', '42'],
    ['+-5', '+5'],
    ['1.5e3', '1.5e3'],
    ['Dodge', 'Dodge'],
  ])('show %s as %s', (text, shown) => {
    expect(FloatingDigitalSystem.formatDigitalValue(text)).toBe(shown);
  });

  it('alternate sides, stop at 33 except for critical hits, and reuse their nodes', async () => {
    const { fight } = await openArena();
    const flood = () => {
      for (let i = 0; i < 50; i++) {
        // Two columns 200 apart with rows 60 apart leave room for every number, so none is dropped
        // for lack of space and the limit of 33 is what stops the flood.
        const anchor = { x: ANCHOR.x + 200 * Math.floor(i / 25), y: ANCHOR.y - 60 * (i % 25) };
        FloatingDigitalSystem.Inst.floatingDigital(anchor, String(i), false);
      }
    };
    flood();
    // The first two anchors share their x, so a negative product means that one number went left
    // and the other right.
    const [first, second] = Core.gui.popup.children.map((node) => node.worldPosition.x - ANCHOR.x);
    expect(first * second).toBeLessThan(0);
    expect(floatingTexts()).toHaveLength(33);
    FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, '777', true, FloatColor.yellow);
    expect(floatingTexts()).toContain('777');
    fight.run(1);
    expect(floatingTexts()).toEqual([]);
    flood();
    // The first round made 33 plain nodes and one critical. A second flood that built new nodes
    // would exceed 34.
    expect(Core.gui.popup.children.length).toBeLessThanOrEqual(34);
  });

  it('never cover each other: a full spot drops plain numbers, until they have been read or are outranked', async () => {
    const { fight } = await openArena();
    const hit = (text: string) => FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, text, false);
    for (let i = 0; i < 20; i++) hit('111');
    const boxes = Core.gui.popup.children.map((node) => node.worldPosition);
    expect(boxes.length).toBeGreaterThan(1);
    for (const [i, a] of boxes.entries()) {
      for (const b of boxes.slice(0, i))
        expect(Math.abs(a.x - b.x) > 75 || Math.abs(a.y - b.y) > 44).toBe(true);
    }
    // After 0.4 s the first numbers have been up long enough to give way to a plain one.
    fight.run(0.4);
    hit('222');
    expect(floatingTexts()).toContain('222');
    for (let i = 0; i < 20; i++) hit('333');
    // The spot is full of fresh numbers again, but a critical hit still gets in, and the plain
    // hits after it can't push it out.
    FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, '444', true, FloatColor.yellow);
    for (let i = 0; i < 20; i++) hit('555');
    expect(floatingTexts()).toContain('444');
    expect(floatingTexts().length).toBeLessThanOrEqual(4);
  });

  it('stay under a screen that is open while the battle goes on', async () => {
    await openArena();
    const pick = new Node('CardSelect');
    Core.gui.popup.addChild(pick);
    FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, '1', false);
    // The number is added after the screen but has to come before it among the children, since
    // later siblings are drawn on top.
    expect(Core.gui.popup.children.map(({ name }) => name)).toEqual(['FloatingDigital', pick.name]);
  });

  it('are switched off for enemies, but not for the wall', async () => {
    await openArena();
    const numbers = FloatingDigitalSystem.Inst;
    numbers.showWord = false;
    numbers.floatingDigital(ANCHOR, '1', false);
    numbers.floatingCue(ANCHOR, 'Weak', FloatColor.white);
    numbers.floatingDigitalForDefensiveWall(ANCHOR, '-2', true);
    numbers.showWord = true;
    // The wall's number is the one left, and it has lost its minus sign on the way.
    expect(floatingTexts()).toEqual(['2']);
  });

  it('make a critical hit larger, and name it', async () => {
    const { fight } = await openArena();
    fight.run(1);
    FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, '1', false);
    FloatingDigitalSystem.Inst.floatingDigital(ANCHOR, '2', true, FloatColor.yellow);
    fight.run(0.3);
    const [plain, critical] = Core.gui.popup.children.map((node) => node.find('Animation')!);
    expect(critical.scaleX).toBeGreaterThan(1.4 * plain.scaleX);
    expect([plain, critical].map((node) => node.find('Crit')!.active)).toEqual([false, true]);
  });
});

it('an enemy is red until 0.3 s after the last hit that it survives', async () => {
  const { fight, spawn } = await openArena();
  const enemy = spawn();
  const isRed = () => enemy.view!.spineNode!.getComponent(Skeleton)!.dye !== null;
  expect(isRed()).toBe(false);
  // Hits come every 0.25 s, sooner than the 0.3 s of red, so each has to restart the time. If the
  // first hit's time ran on, the colour would be gone at 0.3 s and the check at 0.5 s would fail.
  // After the last hit, 0.25 s is still red and 0.35 s is not.
  for (let hit = 0; hit < 5; hit++) {
    enemy.beingHit(1, false);
    fight.run(0.25);
    expect(isRed()).toBe(true);
  }
  fight.run(0.1);
  expect(isRed()).toBe(false);
});

describe('frame-animated enemies', () => {
  const clip = (name: string, duration: number, loop = false) =>
    Object.assign(new AnimationClip('creature', name), { duration, loop });

  // Builds an enemy around a FrameAnimation child instead of a skeleton. The clips, the controller
  // and the model are all in place before the node joins the scene, so the view finds them when it
  // starts.
  function mount<View extends CEnemyView>(type: new () => View, childName: string) {
    const node = new Node('m_frames');
    const child = new Node(childName);
    node.addChild(child);
    const animation = child.addComponent(FrameAnimation);
    animation.clips = { move: clip('move', 1, true), attack: clip('attack', 1.2) };
    child.addComponent(AnimationCtrl);
    const view = node.addComponent(type);
    const model = new CEnemyModel(1);
    model.init(100, 10, ExcelMMonster.Inst.getDataById('106_1')!);
    view.ctrl.setModel(model);
    Core.gui.ui.addChild(node);
    return view;
  }

  // The table holds functions because Vitest reads it before any test runs, when there is no open
  // game for mount to add its node to.
  it.each<[string, () => CEnemyView]>([
    ["from their prefab's clips", () => mount(CEnemySpineView, 'animation')],
    [
      'from supplied clips',
      () => {
        const view = mount(CEnemySFView, 'Animation');
        view.setAnimationClip([clip('orc_walk', 1, true), clip('orc_atk', 1.2)]);
        return view;
      },
    ],
  ])('strike 0.8 s into an attack and report its end, %s', async (_name, create) => {
    const { fight, hits } = await openArena();
    const view = create();
    const finish = vi.spyOn(view.ctrl, 'attackFinish');
    fight.frames(6);
    view.startAttack();
    // The attack clip lasts 1.2 s: the strike comes at 0.8 s and the end 0.4 s later. Each time
    // may be off by less than 0.05 s, and the final length check rules out a second strike.
    expect(fight.until(() => hits.length, 2)).toBeCloseTo(0.8, 1);
    expect(fight.until(() => finish.mock.calls.length, 2)).toBeCloseTo(0.4, 1);
    expect(hits).toHaveLength(1);
  });
});

describe('the monster icon', () => {
  it.each([
    ['215_1', true, 'equipmentBg_5'],
    ['210_1', true, 'equipmentBg_4'],
    ['501_1', false, 'equipmentBg_6'],
  ])('frames %s by its rank, and opens its card if clickable (%s)', async (id, clickable, frame) => {
    const { fight } = await openArena();
    // The stub keeps the card from opening, so the test sees just the request and its content.
    const open = vi.spyOn(Dialog, 'openEnemyInfoDialog').mockImplementation(() => {});
    const parent = new Node();
    Core.gui.ui.addChild(parent);
    const icon = new SpineIconCtrl();
    icon.setNodeParent(parent);
    icon.setSpineData('creature', `prefab/enemies/${ExcelMMonster.Inst.getDataById(id)!.image}`);
    icon.setBeClickedInfo(id, clickable);
    icon.doShowSelf();
    fight.frames(2);
    expect(parent.getComponentInChildren(Sprite)!.frame!.name).toBe(frame);
    expect(parent.getComponentInChildren(Skeleton)!.playing).toBe('run');
    tap(parent.children[0]);
    expect(open.mock.calls).toEqual(clickable ? [[{ content: id }]] : []);
    open.mockRestore();
    icon.doDestroy();
    expect(parent.getComponentInChildren(Skeleton)).toBeNull();
  });

  it('is gone if its list closes while it loads', () => {
    // The stub swallows the request, which leaves the icon waiting. The test then hands over the
    // node itself through the callback, the third argument, after the icon has been destroyed. A
    // node that arrives so late must be destroyed too, or nobody would own it.
    const getNode = vi.spyOn(PoolSystem.Inst, 'getNode').mockImplementationOnce(() => {});
    const icon = new SpineIconCtrl();
    icon.setNodeParent(new Node());
    icon.doShowSelf();
    icon.doDestroy();
    const node = new Node();
    getNode.mock.lastCall![2]!(null, node);
    expect(node.isValid).toBe(false);
  });
});
