import type { MonsterFigure } from '#bundles/creature/MonsterFigure';

const modules = import.meta.glob<MonsterFigure>('./{monsters,bosses}/*.ts', {
  eager: true,
  import: 'default',
});

/** The figures in "monsters" and "bosses", keyed by the tables' "image" column. */
export const roster: ReadonlyMap<string, MonsterFigure> = new Map(
  Object.values(modules).map((figure) => [figure.name, figure]),
);
