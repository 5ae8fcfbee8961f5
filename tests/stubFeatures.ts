import { type Features, features } from '#main/core/features';

type Stubs = { [K in keyof Features]?: Partial<Features[K]> };

/** Stubs slots of `features` with what a test needs. Returns a function that restores them. */
export function stubFeatures(stubs: Stubs): () => void {
  const before = Object.keys(stubs).map((name) => [name, features[name as keyof Features]]);
  Object.assign(features, stubs);
  return () => void Object.assign(features, Object.fromEntries(before));
}
