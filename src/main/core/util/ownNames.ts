/** Builds an object that maps each name to itself. */
export function ownNames<N extends string>(...names: N[]): { readonly [K in N]: K } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [K in N]: K };
}
