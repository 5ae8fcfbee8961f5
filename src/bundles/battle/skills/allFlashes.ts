import type { Flashes, Look } from '#bundles/battle/skills/pieces';

const modules = import.meta.glob<{ flashes?: Flashes }>('./looks/*.ts', { eager: true });

/** Collects one kind of flash from the `flashes` export of every skill's looks. */
export const allFlashes = (kind: 'muzzle' | 'collision'): Record<string, Look> =>
  Object.fromEntries(
    Object.values(modules).flatMap(({ flashes = {} }) =>
      Object.entries(flashes).map(([name, looks]) => [name, looks[kind]]),
    ),
  );
