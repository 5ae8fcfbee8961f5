import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Timers } from '#engine/Timers';

/** A system that runs once per frame, such as tweens, animations or contacts. */
export type FrameSystem = (dt: number) => void;

/** A frame is this much longer than a step before it is divided, so that uneven frames aren't. */
const TOLERANCE = 1.25;
/** A device that can't keep up would fall further behind with each step. */
const MOST_STEPS = 4;

/**
 * The root of all live nodes, and the game loop. An error in one component doesn't stop the others. Frame
 * order: pending starts, updates, component timers, tweens and animations, starts of newly enabled
 * components, layout, contacts, drawing. So every component has started before it collides or is drawn.
 */
class Stage {
  /** Assigned in Node.ts, to avoid a circular import. */
  root: Node;
  /** Multiplies every frame's delta time. */
  timeScale = 1;
  /**
   * Seconds of game time. A frame that covers more advances in several steps, and is still drawn once. By default
   * a frame is one step.
   */
  longestStep = Number.POSITIVE_INFINITY;
  /** Target frames per second. */
  frameRate = 60;
  /** Seconds of game time since the start. */
  time = 0;
  frame = 0;
  /** Counts the steps, of which a long frame may have several. */
  ticks = 0;
  paused = false;
  /** Duration of the last frame's work, in milliseconds. */
  workTime = 0;
  readonly timers = new Timers();
  /** Nodes whose layout is dirty. */
  readonly unsettled: Node[] = [];

  private starts: Component[] = [];
  private updates: (Component | undefined)[] = [];
  private holes = 0;
  private readonly motion: FrameSystem[] = [];
  private readonly layout: FrameSystem[] = [];
  private readonly contacts: FrameSystem[] = [];
  private readonly draw: FrameSystem[] = [];

  /** Registers a system for a phase of the frame. */
  addSystem(phase: 'motion' | 'layout' | 'contacts' | 'draw', system: FrameSystem): void {
    this[phase].push(system);
  }

  /** Advances the game by `seconds` of real time. Drawing continues while the game is paused. */
  step(seconds: number): void {
    const from = performance.now();
    if (this.paused) this.settle(0);
    else {
      this.frame++;
      const dt = seconds * this.timeScale;
      const steps = Math.min(Math.ceil(dt / this.longestStep / TOLERANCE) || 1, MOST_STEPS);
      for (let i = 0; i < steps && !this.paused; i++) this.advance(dt / steps);
    }
    for (const system of this.draw) system(seconds);
    this.workTime = performance.now() - from;
  }

  private advance(dt: number): void {
    this.time += dt;
    this.ticks++;
    this.runStarts();
    this.runUpdates(dt);
    this.timers.step(dt);
    for (const system of this.motion) system(dt);
    this.runStarts();
    this.settle(dt);
    for (const system of this.contacts) system(dt);
  }

  /** Runs all pending layout, so sizes and positions are up to date. */
  settle(dt = 0): void {
    for (const system of this.layout) system(dt);
    this.arrange();
  }

  private arrange(): void {
    for (let i = 0; i < this.unsettled.length; i++) {
      try {
        this.unsettled[i].settle();
      } catch (error) {
        console.error(error);
      }
    }
    this.unsettled.length = 0;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  queueStart(component: Component): void {
    this.starts.push(component);
  }

  addUpdate(component: Component): void {
    component.updateSlot = this.updates.length;
    this.updates.push(component);
  }

  removeUpdate(component: Component): void {
    if (component.updateSlot < 0) return;
    this.updates[component.updateSlot] = undefined;
    component.updateSlot = -1;
    this.holes++;
  }

  /** Starting one component may enable others; they start in the same frame. */
  private runStarts(): void {
    // `start` may read sizes assigned by a parent's `Flow`.
    if (this.starts.length) this.arrange();
    for (let i = 0; i < this.starts.length; i++) this.starts[i].engineStart();
    this.starts.length = 0;
  }

  private runUpdates(dt: number): void {
    const { updates } = this;
    const count = updates.length;
    for (let i = 0; i < count; i++) {
      const component = updates[i];
      if (!component?.isStarted) continue;
      try {
        component.update(dt);
      } catch (error) {
        console.error(error);
      }
    }
    if (this.holes > 32) this.compact();
  }

  private compact(): void {
    let to = 0;
    for (const component of this.updates) {
      if (!component) continue;
      component.updateSlot = to;
      this.updates[to++] = component;
    }
    this.updates.length = to;
    this.holes = 0;
  }
}

export const stage = new Stage();
