/**
 * Plain methods of the older template's stores, as tables instead of code. The compiler knows every name.
 *
 *     class Fields {
 *       m_honor = { m_iLevel: 0, m_iExp: 0 };
 *     }
 *
 *     export default class HonorData extends withAnswers(
 *       withAccessors(Fields, (store) => store.m_honor, {
 *         m_iLevel: 'getLevel setLevel',
 *         m_iExp: 'getExp',
 *       }),
 *       [nothing, 'init setTitle'],
 *       [always(0), 'getScore getTitleCount'],
 *     ) {
 *       // the methods that do more
 *     }
 */
import { always } from '#main/core/older/always';

type Store<T> = new () => T;
type Words<S> = S extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : S;
type Setter = `${'s' | 'S'}${string}`;

type Accessors<R, M> = {
  [F in keyof M as Exclude<Words<M[F]>, Setter> & string]: () => R[F & keyof R];
} & {
  [F in keyof M as Extract<Words<M[F]>, Setter> & string]: (value: R[F & keyof R]) => void;
};
type Checked<R, M, Result> = [Exclude<keyof M, keyof R>] extends [never]
  ? Result
  : `no field ${Exclude<keyof M, keyof R> & string}`;

type Row = readonly [answer: () => unknown, ...names: string[]];
type Answers<Rows extends readonly Row[]> = {
  [R in Rows[number] as Words<Extract<R[number], string>>]: (..._asked: unknown[]) => ReturnType<R[0]>;
};

/** For methods that keep nothing and return nothing. */
export const nothing = always<void>(undefined);

/**
 * Adds the getters and setters listed for each field of a record. Names that begin with "s" are setters.
 * Getters return undefined while the record is missing.
 */
export function withAccessors<T extends object, R extends object, const M extends Record<string, string>>(
  Fields: Store<T>,
  record: (store: T) => R | undefined,
  methods: M,
): Checked<R, M, Store<T & Accessors<R, M>>> {
  for (const [field, names] of Object.entries(methods) as [keyof R, string][]) {
    const getter = function (this: T) {
      return record(this)?.[field];
    };
    const setter = function (this: T, value: R[keyof R]) {
      record(this)![field] = value;
    };
    for (const name of names.split(' ')) addMethod(Fields, name, /^s/i.test(name) ? setter : getter);
  }
  return Fields as never;
}

/** Adds methods that ignore their arguments. Each row has the function that answers, and their names. */
export function withAnswers<T extends object, const Rows extends readonly Row[]>(
  Fields: Store<T>,
  ...rows: Rows
): Store<T & Answers<Rows>> {
  for (const [answer, ...names] of rows) {
    for (const name of names.join(' ').split(' ')) addMethod(Fields, name, () => answer());
  }
  return Fields as never;
}

function addMethod(Fields: Store<object>, name: string, value: (...args: never[]) => unknown): void {
  Object.defineProperty(Fields.prototype, name, { value, writable: true, configurable: true });
}
