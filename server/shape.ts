/**
 * Checks for what arrives from outside. Each takes a value and its name, and gives the clean value or says
 * what is wrong with it. Clients send numbers and ids as text or number alike; here both become one form.
 */
export type Check<T> = (value: unknown, name: string) => T;

export type Fields = Record<string, Check<unknown>>;

export type Data<F extends Fields> = { [K in keyof F]: ReturnType<F[K]> };

export class Malformed extends Error {}

const wrong = (name: string, wanted: string): never => {
  throw new Malformed(`${name} must be ${wanted}`);
};

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text =
  (most = 200): Check<string> =>
  (value, name) =>
    typeof value === 'string' && value.length <= most
      ? value
      : wrong(name, `a text of at most ${most} letters`);

/** The text of a field that holds one, else "". */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Records are plain objects, so the names that every object has can't be keys. */
const isKey = (text: string, form: RegExp): boolean => form.test(text) && !(text in Object.prototype);

export const isAccount = (text: string): boolean => isKey(text, /^[^\p{Cc}]{1,64}$/u);

/** A key of tables and records. */
export const id: Check<string> = (value, name) =>
  isKey(textOf(value), /^[\w.:-]{1,100}$/) ? textOf(value) : wrong(name, 'an id');

/** A player's account, by which others know them. */
export const accountId: Check<string> = (value, name) =>
  isAccount(textOf(value)) ? textOf(value) : wrong(name, 'an account');

/** What the check wants, or "" for none. */
export const orNone =
  (check: Check<string>): Check<string> =>
  (value, name) =>
    value === '' || value === null || value === undefined ? '' : check(value, name);

export const idOrNone = orNone(id);

export const whole =
  (least = 0, most = Number.MAX_SAFE_INTEGER): Check<number> =>
  (value, name) => {
    const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
    return Number.isInteger(number) && (number as number) >= least && (number as number) <= most
      ? (number as number)
      : wrong(name, `a whole number from ${least} to ${most}`);
  };

/** An amount that battles work out; what is left after the point does not count. */
export const amount: Check<number> = (value, name) => {
  const number = textOf(value) === '' ? Number.NaN : Number(value);
  return Number.isFinite(number) && number >= 0 ? Math.floor(number) : wrong(name, 'an amount');
};

export const flag: Check<boolean> = (value, name) =>
  typeof value === 'boolean' ? value : wrong(name, 'true or false');

export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, name) =>
    value === undefined || value === null ? undefined : check(value, name);

export const listOf =
  <T>(check: Check<T>, most = 1000): Check<T[]> =>
  (value, name) =>
    Array.isArray(value) && value.length <= most
      ? value.map((entry, i) => check(entry, `${name}[${i}]`))
      : wrong(name, `a list of at most ${most}`);

/** Fields that are not named are dropped. */
export const record =
  <F extends Fields>(fields: F): Check<Data<F>> =>
  (value, name) => {
    const source = isRecord(value) ? value : wrong(name, 'a record');
    const clean: Record<string, unknown> = {};
    for (const [field, check] of Object.entries(fields))
      clean[field] = check(source[field], `${name}.${field}`);
    return clean as Data<F>;
  };
