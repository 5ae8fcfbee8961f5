/**
 * Imports every `feature.ts` under this folder, at any depth. This module is a lazily loaded chunk, so code
 * needed for login must not import it or any `feature.ts`.
 */
import.meta.glob('./**/feature.ts', { eager: true });
