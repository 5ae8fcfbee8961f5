/** Accessor names without their "get" or "set", and the fields they belong to. */
type Names<F> = Readonly<Record<string, keyof F>>;

type Getters<F, N extends Names<F>> = { [K in keyof N & string as `get${K}`]: () => F[N[K]] };
type Setters<F, N extends Names<F>> = { [K in keyof N & string as `set${K}`]: (value: F[N[K]]) => void };

/** Derives a base class whose fields also have getter methods and, those in `open`, setter methods. */
export function withAccessors<F extends object, N extends Names<F>, O extends Names<F>>(
  Fields: new () => F,
  readable: N,
  open: O,
): new () => F & Getters<F, N & O> & Setters<F, O> {
  const Base = class extends (Fields as new () => object) {};
  const methods = Base.prototype as Record<string, unknown>;
  for (const [name, field] of Object.entries({ ...readable, ...open })) {
    methods[`get${name}`] = function (this: F) {
      return this[field];
    };
  }
  for (const [name, field] of Object.entries(open)) {
    methods[`set${name}`] = function (this: F, value: F[keyof F]) {
      this[field] = value;
    };
  }
  return Base as ReturnType<typeof withAccessors<F, N, O>>;
}
