// Builds the client when its sources are newer than the last build, then serves the game.
import { register } from 'tsx/esm/api';

register();
const { BUILT, ensureBuilt } = await import('./ensureBuilt.ts');
const { turnOnDeveloperSwitches } = await import('./buildSwitches.ts');
if (process.argv.includes('--developer')) turnOnDeveloperSwitches();
ensureBuilt();
const { serve } = await import('./serve.ts');
await serve(BUILT);
