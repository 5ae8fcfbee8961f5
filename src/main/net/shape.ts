/**
 * Validates an untrusted value: returns it normalised as `T`, or throws `Malformed`. Clients may send numbers
 * and ids as strings or numbers; `Sent` is the accepted input type.
 */
export interface Check<T, Sent = T> {
  (value: unknown, name: string): T;
  /** A valid example value. Tests build their requests from it. */
  readonly example: Sent;
}

export type Fields = Record<string, Check<unknown>>;

/** The fields as a handler receives them. */
export type Data<F extends Fields> = { [K in keyof F]: ReturnType<F[K]> };

type OptionalKeys<F extends Fields> = {
  [K in keyof F]: undefined extends F[K]['example'] ? K : never;
}[keyof F];

/** Flattens a type so that the compiler prints its fields rather than its derivation. */
type Spelled<T> = { [K in keyof T]: T[K] } & {};

/** The fields as a client sends them. */
export type Sent<F extends Fields> = [keyof F] extends [never]
  ? Record<string, never>
  : Spelled<
      { [K in Exclude<keyof F, OptionalKeys<F>>]: F[K]['example'] } & {
        [K in OptionalKeys<F>]?: F[K]['example'];
      }
    >;

export class Malformed extends Error {}

export const check = <T, S = T>(example: S, run: (value: unknown, name: string) => T): Check<T, S> =>
  Object.assign(run, { example });

export function wrong(name: string, wanted: string): never {
  throw new Malformed(`${name} must be ${wanted}`);
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Converts a string or number to a string; returns "" for anything else. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Converts a number or numeric string to a number; returns NaN for anything else. */
const numberOf = (value: unknown): number => (textOf(value).trim() === '' ? Number.NaN : Number(value));

/** Records are plain objects, so names on `Object.prototype` are rejected as keys. */
const isKey = (text: string, form: RegExp): boolean => form.test(text) && !(text in Object.prototype);

/** Control characters and lone surrogates don't survive storage. */
export const isAccount = (text: string): boolean => isKey(text, /^[^\p{Cc}\p{Cs}]{1,64}$/u);

export const text = (most = 200) =>
  check<string>('a', (value, name) =>
    typeof value === 'string' && value.length <= most
      ? value
      : wrong(name, `a text of at most ${most} letters`),
  );

/** A key of tables and records. */
export const id = check<string, string | number>('1', (value, name) =>
  isKey(textOf(value), /^[\w.:-]{1,100}$/) ? textOf(value) : wrong(name, 'an id'),
);

/** A player's public account id. */
export const accountId = check<string>('bob', (value, name) =>
  isAccount(textOf(value)) ? textOf(value) : wrong(name, 'an account'),
);

/** Accepts what `inner` accepts, or "" for none. */
export const orNone = <T, S>(inner: Check<T, S>) =>
  check<T | '', S | '' | null | undefined>(inner.example, (value, name) =>
    value === '' || value === null || value === undefined ? '' : inner(value, name),
  );

export const idOrNone = orNone(id);

export const whole = (least = 0, most = Number.MAX_SAFE_INTEGER) =>
  check<number, number | string>(least, (value, name) => {
    const number = numberOf(value);
    return Number.isInteger(number) && number >= least && number <= most
      ? number
      : wrong(name, `a whole number from ${least} to ${most}`);
  });

/** An amount computed in battle. The fraction is dropped. */
export const amount = check<number, number | string>(1, (value, name) => {
  const number = Math.floor(numberOf(value));
  return Number.isSafeInteger(number) && number >= 0 ? number : wrong(name, 'an amount');
});

export const flag = check<boolean>(true, (value, name) =>
  typeof value === 'boolean' ? value : wrong(name, 'true or false'),
);

export const optional = <T, S>(inner: Check<T, S>) =>
  check<T | undefined, S | undefined>(inner.example, (value, name) =>
    value === undefined || value === null ? undefined : inner(value, name),
  );

/** A field that clients send and the server ignores. */
export const ignored = check<undefined, unknown>(undefined, () => undefined);

export const listOf = <T, S>(inner: Check<T, S>, most = 1000) =>
  check<T[], readonly S[]>([inner.example], (value, name) =>
    Array.isArray(value) && value.length <= most
      ? value.map((entry, i) => inner(entry, `${name}[${i}]`))
      : wrong(name, `a list of at most ${most}`),
  );

/** A record whose keys are ids. */
export const keyedBy = <T, S>(inner: Check<T, S>, most = 1000) =>
  check<Record<string, T>, Readonly<Record<string, S>>>({ [id.example]: inner.example }, (value, name) => {
    if (!isRecord(value) || Object.keys(value).length > most) wrong(name, `a record of at most ${most}`);
    return Object.fromEntries(
      Object.entries(value).map(([key, entry]) => [
        id(key, `a key of ${name}`),
        inner(entry, `${name}.${key}`),
      ]),
    );
  });

/** Undeclared fields are dropped. */
export function record<F extends Fields>(fields: F): Check<Data<F>, Sent<F>> {
  const each = (read: (inner: Check<unknown>, field: string) => unknown) =>
    Object.fromEntries(Object.entries(fields).map(([field, inner]) => [field, read(inner, field)]));
  return check(each((inner) => inner.example) as Sent<F>, (value, name) => {
    const source = isRecord(value) ? value : wrong(name, 'a record');
    return each((inner, field) => inner(source[field], `${name}.${field}`)) as Data<F>;
  });
}
