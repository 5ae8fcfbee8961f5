/**
 * Loads the registration of every feature: each `feature.ts` under this folder, at any depth.
 * This module is a late chunk, so nothing that the login needs may import it or a `feature.ts`.
 */
import.meta.glob('./**/feature.ts', { eager: true });
