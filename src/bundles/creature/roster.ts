import type { MonsterFigure } from '#bundles/creature/MonsterFigure';

const modules = import.meta.glob<MonsterFigure>('./{monsters,bosses}/*.ts', {
  eager: true,
  import: 'default',
});

/** The figures of "monsters" and "bosses", by the name that the tables give as "image". */
export const roster: ReadonlyMap<string, MonsterFigure> = new Map(
  Object.values(modules).map((figure) => [figure.name, figure]),
);
