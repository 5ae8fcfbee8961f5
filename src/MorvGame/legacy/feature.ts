import { type Features, provide } from '#main/core/features';

type Command = Parameters<Features['commandSocket']['send']>;

const RETRY_MS = 5000;

/** The legacy layer, once a command has needed its socket. */
let layer: typeof import('#game/legacy/allModules') | undefined;
/** Commands that wait for the layer. The first one loads it. */
const waiting: Command[] = [];

provide('commandSocket', {
  send(...command) {
    if (layer) {
      layer.sendCommand(...command);
      return;
    }
    waiting.push(command);
    if (waiting.length === 1) load();
  },
});

// The layer fills it when it loads.
provide('templateHub', {});

/** Retries until it succeeds, so that no command is lost. */
async function load(): Promise<void> {
  try {
    layer = await import('#game/legacy/allModules');
  } catch (error) {
    console.error('The legacy layer could not be loaded', error);
    setTimeout(load, RETRY_MS);
    return;
  }
  for (const command of waiting.splice(0)) layer.sendCommand(...command);
}
