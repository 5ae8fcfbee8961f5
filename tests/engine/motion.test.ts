/*
 * Plays skeleton motions and frame animations on a headless stage and checks when their events
 * arrive. Time moves only through run, so each test steps to just before or just after a moment
 * and compares a log of what was heard. Nodes have to be on the stage for this.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { AnimationClip, SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Skeleton } from '#engine/motion/Skeleton';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { clearStage, run } from '#tests/engine/headless';
import { stickFigure } from '#tests/engine/stickFigure';

afterEach(clearStage);

describe('a figure', () => {
  it('starts a motion inside the call and completes it on time, once or every round', () => {
    const node = new Node('monster');
    stage.root.addChild(node);
    const figure = node.addComponent(Skeleton);
    figure.figure = stickFigure({ attack: 0.5, run: 0.2 });
    const log: string[] = [];
    for (const event of ['start', 'complete'] as const)
      figure.on(event, (name: string) => log.push(`${event} ${name}`));
    // The start event has to arrive inside play itself, before any time passes. The attack lasts
    // 0.5, so nothing completes at 0.45 and one completion is there at 0.55.
    figure.play('attack');
    expect(log).toEqual(['start attack']);
    run(0.45);
    expect(log).toHaveLength(1);
    run(0.1);
    expect(log).toEqual(['start attack', 'complete attack']);
    // Double speed cuts a round of 0.2 to 0.1, so 0.35 holds three whole rounds, each with its own
    // completion. The unknown name afterwards is ignored and leaves the running motion alone.
    figure.timeScale = 2;
    figure.play('run', true);
    run(0.35, 0.05);
    expect(log.slice(2)).toEqual(['start run', 'complete run', 'complete run', 'complete run']);
    figure.play('dance');
    expect(figure.playing).toBe('run');
  });
});

describe('a frame animation', () => {
  function clip(name: string, values: Partial<AnimationClip>): AnimationClip {
    return Object.assign(new AnimationClip('ui', name), values);
  }

  it('shows its pictures, moves its node and calls the methods that the clip names', () => {
    class Box extends Component {
      readonly got: unknown[] = [];
      onOpen(...args: unknown[]): void {
        this.got.push(...args);
      }
    }
    const node = new Node('box');
    stage.root.addChild(node);
    const [sprite, box] = [node.addComponent(Sprite), node.addComponent(Box)];
    const animation = node.addComponent(FrameAnimation);
    const frames = ['1', '2'].map((path) => new SpriteFrame('ui', path));
    const keys = [
      [0, 0],
      [1, 100],
    ] as const;
    animation.addClip(
      clip('open', {
        duration: 1,
        frames,
        motion: [{ field: 'y', keys }],
        events: [{ time: 0.5, method: 'onOpen', args: ['now'] }],
      }),
    );
    const ended: string[] = [];
    animation.on('finished', (state) => ended.push(state.name));
    animation.play('open');
    // Two pictures share a duration of 1, so the second one appears at 0.5, together with the
    // event. At 0.7 the keys give y = 70. At 1.1 y stops at its last key, and the event must not
    // have fired again.
    run(0.4);
    expect([sprite.frame, box.got]).toEqual([frames[0], []]);
    run(0.3);
    expect(sprite.frame).toBe(frames[1]);
    expect(node.y).toBeCloseTo(70);
    expect(box.got).toEqual(['now']);
    run(0.4);
    expect([node.y, ended, box.got]).toEqual([100, ['open'], ['now']]);
  });

  it('is silent once its own call has taken it away', () => {
    class Digits extends Component {
      onEnd(): void {
        this.node.destroy();
      }
    }
    const node = new Node();
    node.addComponent(Digits);
    const animation = node.addComponent(FrameAnimation);
    // The event falls on the very end of the clip, the moment at which the last-frame and finished
    // events are due. Its method destroys the node, so neither may follow.
    animation.addClip(clip('rise', { duration: 0.2, events: [{ time: 0.2, method: 'onEnd', args: [] }] }));
    const heard: string[] = [];
    for (const event of ['last-frame', 'finished'] as const) animation.on(event, () => heard.push(event));
    stage.root.addChild(node);
    animation.play('rise');
    run(0.3);
    expect([node.isValid, heard]).toEqual([false, []]);
  });

  it('stands still while its node is hidden', () => {
    const node = new Node();
    stage.root.addChild(node);
    const animation = node.addComponent(FrameAnimation);
    animation.addClip(clip('wait', { duration: 0.5 }));
    let ended = 0;
    animation.on('finished', () => ended++);
    animation.play('wait');
    // Hidden time must not count: a whole second is twice the clip's length, yet it ends only
    // after the node is shown again.
    node.active = false;
    run(1);
    expect(ended).toBe(0);
    node.active = true;
    run(0.6);
    expect(ended).toBe(1);
  });
});
