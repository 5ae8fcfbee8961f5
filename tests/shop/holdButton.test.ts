/*
 * Checks that skipDoubleTap disables a button at once and later gives back the interactable value
 * it had before, so a button that was already disabled does not come out enabled.
 */
import { expect, it } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { skipDoubleTap } from '#game/shop/holdButton';
import { run } from '#tests/engine/headless';

it.each([true, false])(
  'a button that skips a double tap is afterwards as it was: interactable %s',
  (before) => {
    const button = new Node('button').addComponent(Button);
    stage.root.addChild(button.node);
    button.interactable = before;
    skipDoubleTap(button);
    expect(button.interactable).toBe(false);
    run(1);
    expect(button.interactable).toBe(before);
  },
);
