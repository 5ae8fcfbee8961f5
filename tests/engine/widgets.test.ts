/*
 * Checks single widgets for what they show and which handlers they call: text wrapping, progress,
 * toggles, text input and the mapping from window to world. Most tests put named nodes on the
 * shared stage, change a property or tap a node by its name, and then read sizes or a log kept by
 * a small component. The stage is cleared after each test, but static and screen settings are not
 * part of that and are put back by the tests that change them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { EditBox } from '#engine/widgets/EditBox';
import { Handler } from '#engine/widgets/Handler';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { clearStage, tap } from '#tests/engine/headless';

afterEach(clearStage);

function add(name: string, parent = stage.root): Node {
  const node = new Node(name);
  node.setPosition(500, 500);
  parent.addChild(node);
  return node;
}

describe('a label', () => {
  it('gives its node the size of the text, or wraps at a fixed width', () => {
    const label = add('label').addComponent(Label);
    label.bold = false;
    label.fontSize = 20;
    // Ten characters of 20 make one line of 200 by 25. At a width of 90 only four fit, which gives
    // three lines and a height of 75.
    label.string = '一二三四五六七八九十';
    expect([label.node.width, label.node.height]).toEqual([200, 25]);
    label.overflow = 'resize-height';
    label.node.width = 90;
    expect([label.node.width, label.node.height]).toEqual([90, 75]);
    expect(label.lines).toEqual(['一二三四', '五六七八', '九十']);
  });

  it('keeps words whole and closing marks with their character', () => {
    const label = add('label').addComponent(Label);
    label.overflow = 'resize-height';
    label.bold = false;
    label.fontSize = 20;
    label.node.width = 90;
    label.string = 'Strike the wall';
    expect(label.lines).toEqual(['Strike', 'the wall']);
    // A single word wider than the node has to be broken after all, but no character may get lost.
    label.string = 'Aaaaaaaaaaaaaaaaaa!';
    expect(label.lines.join('')).toBe(label.string);
    expect(label.lines.length).toBeGreaterThan(1);
    // Left alignment fills each line as far as it goes. Four characters would fit here, yet the
    // fourth moves down because the comma may not start a line.
    label.align = 'left';
    label.string = '守住城墙，快';
    expect(label.lines).toEqual(['守住城', '墙，快']);
  });

  // Five characters need 100 of the 90 available. Centred text splits them 2 and 3 rather than
  // leaving one alone, while left alignment keeps 4 and 1.
  it('evens out its lines when it is centred', () => {
    const label = add('label').addComponent(Label);
    label.overflow = 'resize-height';
    label.fontSize = 20;
    label.node.width = 90;
    label.string = '守住城墙吧';
    expect(label.lines).toEqual(['守住', '城墙吧']);
    label.align = 'left';
    expect(label.lines).toEqual(['守住城墙', '吧']);
  });

  // Each row gives the text, the node's width and the expected lines. At size 20 a width of 70
  // holds three characters, so the six of the last row fit into two lines only if a phrase is
  // split.
  it.each([
    ['每轮多发射1枚飞弹', 160, ['每轮多发射', '1枚飞弹']],
    ['使敌人减速30%', 110, ['使敌人', '减速30%']],
    ['到城堡里去，让自己变得更强！', 200, ['到城堡里去，', '让自己变得更强！']],
    // Whole phrases would need a third line.
    ['冰晶命中敌人', 70, ['冰晶命', '中敌人']],
  ])('breaks %s between phrases when it is centred', (text, width, lines) => {
    const label = add('label').addComponent(Label);
    label.overflow = 'resize-height';
    label.fontSize = 20;
    label.node.width = width;
    label.string = text;
    expect(label.lines).toEqual(lines);
  });

  it('shrinks before it would break a word', () => {
    const label = add('label').addComponent(Label);
    label.overflow = 'shrink';
    label.fontSize = 34;
    label.node.setSize(110, 80);
    label.string = '999.9K/30';
    // The box has height to spare, but a second line would cut the value in two, so the font has
    // to give way instead.
    expect(label.fitted.lines).toEqual(['999.9K/30']);
  });
});

describe('a progress bar', () => {
  it('holds its share between 0 and 1 and shows it by length or by cut', () => {
    const bar = add('bar').addComponent(ProgressBar);
    bar.bar = add('fill', bar.node).addComponent(Sprite);
    bar.bar.node.width = 300;
    // The fill's width of 300 counts as the whole, so a half shows 150.
    bar.progress = 0.5;
    expect(bar.bar.node.width).toBe(150);
    // Clamping with minimum and maximum alone would let NaN through, so it needs a case of its own
    // that ends at 0.
    bar.progress = Number.NaN;
    expect([bar.progress, bar.bar.node.width]).toEqual([0, 0]);
    bar.bar.type = 'filled';
    bar.progress = 7;
    expect(bar.bar.fillRange).toBe(1);
  });
});

describe('a toggle', () => {
  class Tabs extends Component {
    readonly log: string[] = [];
    onTap(_touch: unknown, data: string): void {
      this.log.push(`tap ${data}`);
    }
    onCheck(toggle: Toggle, data: string): void {
      this.log.push(`${data} ${toggle.isChecked}`);
    }
    /**
     * Changes the toggle from within its own check handler. The log holds a single refusal, so
     * this inner change must not call the handler again.
     */
    onRefuse(toggle: Toggle): void {
      this.log.push('refused');
      toggle.isChecked = false;
    }
  }

  // Builds toggles under one owner that logs their calls, with each name passed along as handler
  // data. They stand 200 apart so that a tap meets just one of them.
  function tabs(names: readonly string[]) {
    const owner = add('tabs').addComponent(Tabs);
    const toggles = names.map((name, i) => {
      const toggle = add(name, owner.node).addComponent(Toggle);
      toggle.node.x = i * 200;
      toggle.clicks = [Handler.of(owner, 'onTap', name)];
      toggle.checks = [Handler.of(owner, 'onCheck', name)];
      return toggle;
    });
    return { owner, toggles };
  }

  it('tells of a tap before it changes and of the change after it, whoever made it', () => {
    const { owner, toggles } = tabs(['a']);
    tap('a');
    // The tap has already checked it, so setting true again is no change and logs nothing. Setting
    // false is reported although code did it, and the silent setter is not.
    toggles[0].isChecked = true;
    toggles[0].isChecked = false;
    toggles[0].setSilently(true);
    expect(owner.log).toEqual(['tap a', 'a true', 'a false']);
    toggles[0].checks = [Handler.of(owner, 'onRefuse')];
    toggles[0].setSilently(false);
    tap('a');
    expect(owner.log.slice(3)).toEqual(['tap a', 'refused']);
    expect(toggles[0].isChecked).toBe(false);
  });

  it('is alone in its group, which only hears of the one that was checked', () => {
    const { owner, toggles } = tabs(['a', 'b']);
    // Adding the group checks the first toggle without a report. A tap on b then unchecks a
    // silently, and a second tap on b logs the tap but cannot uncheck it.
    owner.addComponent(ToggleGroup);
    expect(toggles.map((toggle) => toggle.isChecked)).toEqual([true, false]);
    tap('b');
    tap('b');
    expect(owner.log).toEqual(['tap b', 'b true', 'tap b']);
    expect(toggles.map((toggle) => toggle.isChecked)).toEqual([false, true]);
  });
});

describe('an edit box', () => {
  it('tells of typing, cuts it to length, and is silent when code sets the text', () => {
    class Form extends Component {
      readonly log: string[] = [];
      onEdit(box: EditBox, data: string): void {
        this.log.push(`${data} ${box.string}`);
      }
    }
    const form = add('form').addComponent(Form);
    const box = add('box').addComponent(EditBox);
    box.maxLength = 3;
    box.changed = [Handler.of(form, 'onEdit', 'changed')];
    box.ended = [Handler.of(form, 'onEdit', 'ended')];
    const keyboard = { open: vi.fn(), close: vi.fn() };
    EditBox.keyboard = keyboard;
    box.string = 'a';
    tap('box');
    expect(keyboard.open).toHaveBeenCalledWith(box);
    // Typing hands over the whole text, not the added characters. Both texts are cut to the same
    // three characters, so the second brings no further change event.
    box.type('城墙守卫');
    box.type('城墙守卫者');
    box.confirm();
    expect(form.log).toEqual(['changed 城墙守', 'ended 城墙守']);
    expect([keyboard.close.mock.calls.length, EditBox.current]).toEqual([1, null]);
    EditBox.keyboard = null;
  });
});

it('finds the point of the world under a pixel of the window, with bars beside it or without', () => {
  // The scale is the smaller ratio, 1600 / 2160, which makes the picture 800 wide and leaves bars
  // of 200 on both sides. Pixel 200 is therefore x = 0, and the window's bottom edge is y = 0, as
  // world y grows upwards.
  screen.setWindow(1200, 1600);
  screen.setDesign(1080, 2160, 'show-all');
  expect(screen.toWorld(600, 800)).toEqual({ x: 540, y: 1080 });
  expect(screen.toWorld(200, 1600)).toEqual({ x: 0, y: 0 });
  screen.setWindow(540, 1200);
  screen.setDesign(1080, 2400, 'fixed-width');
  expect(screen.toWorld(540, 0)).toEqual({ x: 1080, y: 2400 });
  // The screen is shared, so it is left with one world unit per pixel.
  screen.setWindow(1080, 2160);
  screen.setDesign(1080, 2160, 'show-all');
});
