/*
 * Runs a minified build of the sample, whose two results depend on function and class names.
 */
import { expect, it } from 'vitest';
import { withBuilt } from '#tests/build/withBuilt';

it('a shrunk build still tells functions and classes apart by name', () =>
  withBuilt<typeof import('#tests/build/sample')>('sample', ({ useNames }) => {
    expect(useNames()).toEqual({ heard: 1, group: 'SampleMgr_undefined' });
  }));
