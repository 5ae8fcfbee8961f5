import type { Picture } from '#engine/Picture';

/** Pictures by their path in "MorvBundle". Each is drawn when it is first needed. */
export type Pictures = Readonly<Record<string, () => Picture>>;

const modules = import.meta.glob<{ pictures?: Pictures }>('./*/**/*.ts', { eager: true });

/** The battle's art: the `pictures` export of every module in a subfolder. */
export const battlePictures = new Map(
  Object.values(modules).flatMap(({ pictures = {} }) => Object.entries(pictures)),
);
