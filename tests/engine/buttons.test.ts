/*
 * Checks that setting a toggle in a group calls its handler once with the handler's own data, and
 * that a label gives its node a plausible width.
 */
import { expect, it } from 'vitest';
import { Component } from '#engine/Component';
import { Handler } from '#engine/Handler';
import { Label } from '#engine/Label';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/Toggle';
import { ToggleGroup } from '#engine/ToggleGroup';

class Screen extends Component {
  readonly log: string[] = [];
  onTab(toggle: Toggle, data: string): void {
    this.log.push(`${data} ${toggle.isChecked}`);
    // Sets the value the toggle already has. The single line in the log shows that this does not
    // call the handler a second time.
    toggle.isChecked = true;
  }
}

it('x', () => {
  const root = new Node('root');
  const screen = root.addComponent(Screen);
  const toggles = ['1', '2'].map((data) => {
    const node = new Node(data);
    root.addChild(node);
    const toggle = node.addComponent(Toggle);
    toggle.checks = [Handler.of(screen, 'onTab', data)];
    return toggle;
  });
  root.addComponent(ToggleGroup);
  stage.root.addChild(root);
  toggles[1].isChecked = true;
  expect(screen.log).toEqual(['2 true']);
  const label = root.addComponent(Label);
  label.string = 'abc';
  expect(root.width).toBeGreaterThan(20);
  expect(root.width).toBeLessThan(80);
});
