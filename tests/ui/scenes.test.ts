/*
 * Checks two backgrounds on a headless stage: whether two copies of the night scene show the same
 * moment of their animation, and whether the city is hidden and shown along with the picture
 * behind it. The stage is cleared after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { bundles } from '#bundles/bundles';
import Background from '#bundles/MorvBundle/Main/Background';
import { nightWatch } from '#bundles/scenes/nightWatch';
import { assets } from '#engine/assets';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { BackgroundView } from '#game/city/BackgroundView';
import { clearStage, find, isShown, run } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';

afterEach(clearStage);

/**
 * Collects position, angle, opacity and skeleton phase of the whole tree as nested arrays, so one
 * comparison covers every node.
 */
const momentOf = (node: Node): unknown[] => [
  [node.x, node.y, node.angle, node.opacity, node.getComponent(Skeleton)?.phase],
  ...node.children.map(momentOf),
];

it('the login takes the scene over from the loading screen without a jump', () => {
  const [loading, login] = [nightWatch.create(), nightWatch.create()];
  stage.root.addChild(loading);
  const first = momentOf(loading);
  run(1.3);
  stage.root.addChild(login);
  // Proves that the scene has moved within the 1.3 seconds; two still scenes would match for no
  // reason.
  expect(momentOf(loading)).not.toEqual(first);
  expect(momentOf(login)).toEqual(momentOf(loading));
});

it('the city leaves the screen for a battle and comes back', async () => {
  assets.install(bundles);
  const node = Background.create();
  const { ctrl } = node.addComponent(BackgroundView);
  stage.root.addChild(node);
  await new Promise((resolve) => assets.loadBundle('MorvBundle', resolve));
  const picture = () => node.getComponent(Sprite)!.frame?.name;

  // The order matters: the last step can only bring the city back because the one before took it
  // away.
  for (const [change, name, hasCity] of [
    [() => ctrl.showMainUIBackground(), 'mainui', true],
    [() => ctrl.showPhantomBackground(2), 'bg2', false],
    [() => ctrl.switchBackground2Main(), 'mainui', true],
  ] as const) {
    change();
    // The picture changes some time after the call, so the city is looked at only once the new
    // frame is there.
    await playUntil(() => picture() === name);
    expect(isShown(find('City'))).toBe(hasCity);
  }
});
