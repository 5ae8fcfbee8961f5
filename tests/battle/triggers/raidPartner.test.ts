/*
 * Checks which hero in a raid gains from a source, by playing its scene with nobody, the player or
 * the partner holding it. The raid helper returns the figures of the three runs. The rightful
 * holder's run must beat the empty one through expectPromiseKept; where the source must not reach,
 * the figures must equal the empty run's, which needs scenes that repeat exactly.
 */
import { describe, expect, it } from 'vitest';
import { gemScenes } from '#tests/battle/triggers/gemScenes';
import { STURDIER, scenes } from '#tests/battle/triggers/scenes';
import { only } from '#tests/battle/triggers/sources';
import { expectPromiseKept, play, type Raid } from '#tests/battle/triggers/trial';

const [HOST, GUEST] = [1, 2] as const;

/** Plays a source's scene: without the source, with the player holding it, and with the partner holding it. */
async function raid(
  name: string,
  caster: Raid['caster'],
  identity: Raid['identity'] = HOST,
  scene = (gemScenes.get(name) ?? scenes.get(name))!,
) {
  // Both builds go through only, which strips the hero first, so a run differs from the empty one
  // by the named source alone.
  const holding = (own: string[], partner: string[]) =>
    play(scene, only(...own), { partner: only(...partner), identity, caster });
  // The runs must follow one another: play resets the mocks and works on the global Combat.
  return {
    scene,
    nobody: await holding([], []),
    own: await holding([name], []),
    partner: await holding([], [name]),
  };
}

describe('a raid partner', () => {
  it.each([
    'gem 6005',
    'gem 5002',
    'gem 5009',
    'gem 6026',
    'gem 6060',
    'rune FW1010',
    'glyph 3',
    'circle level 3',
    'circle level 7',
    'special attribute 1',
    'stat line 2',
  ])('has the effect of their own %s, and not of the player’s', async (name) => {
    const { scene, nobody, own, partner } = await raid(name, 'partner');
    expectPromiseKept(scene, nobody, partner);
    expect(own).toEqual(nobody);
  });

  it.each(['gem 6005', 'gem 5002', 'stat line 23'])('does not lend the player their %s', async (name) => {
    const { scene, nobody, own, partner } = await raid(name, 'own');
    expectPromiseKept(scene, nobody, own);
    expect(partner).toEqual(nobody);
  });

  it.each(['gem 6048', 'gem 6050', 'gem 6052'])('defends the shared wall with their %s', async (name) => {
    const { scene, nobody, partner } = await raid(name, 'own');
    expectPromiseKept(scene, nobody, partner);
  });

  // Only the host's client casts for the wall, so the guest sees no more of the skin than its defence.
  it.each([
    ['gem 6045', undefined],
    ['wall skin wallskin6', STURDIER],
  ])('rules the wall with their %s only as the host', async (name, scene) => {
    const asGuest = await raid(name, 'own', GUEST, scene);
    expectPromiseKept(asGuest.scene, asGuest.nobody, asGuest.partner);
    expect(asGuest.own).toEqual(asGuest.nobody);
    // Without a scene argument the skin plays its full siege. The partner is now the guest, so
    // their copy must change nothing.
    const asHost = await raid(name, 'own', HOST);
    expect(asHost.partner).toEqual(asHost.nobody);
  });
});
