// Builds the client when its sources are newer than the last build, and serves the game.
import { register } from 'tsx/esm/api';

register();
const { BUILT, ensureBuilt } = await import('./ensureBuilt.ts');
const { turnOnDeveloperSwitches } = await import('./buildSwitches.ts');
const { serve } = await import('./serve.ts');
const isDeveloper = process.argv.includes('--developer');
if (isDeveloper) turnOnDeveloperSwitches();
// Another game may be running from the same checkout. Its players keep its client: a start that is refused builds
// nothing, and the developers' client has a folder of its own.
const folder = isDeveloper ? `${BUILT}-developer` : BUILT;
await serve(folder, { prepare: () => ensureBuilt(folder) });
