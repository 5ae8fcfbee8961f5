import { Component } from '#engine/Component';
import { screen } from '#engine/screen';
import { Edges } from '#engine/widgets/Edges';

/** Keeps its node clear of notches and rounded corners. */
export class SafeArea extends Component {
  /** Opposite sides keep the same distance, so the middle stays in the middle. */
  symmetric = true;

  override onEnable(): void {
    screen.events.on('design-change', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  fit(): void {
    const { left, top, right, bottom } = screen.safeInsets;
    const sides = this.symmetric
      ? [Math.max(left, right), Math.max(top, bottom)]
      : [left, top, right, bottom];
    (this.getComponent(Edges) ?? this.addComponent(Edges)).stretch(
      ...sides.map((side) => side / screen.scale),
    );
  }
}
