import { type Features, provide } from '#main/core/features';

type Command = Parameters<Features['commandSocket']['send']>;

/** The legacy layer, once a command has needed its socket. */
let layer: typeof import('#game/legacy/allModules') | undefined;
let isLoading = false;
/** Commands that wait for the layer. */
const waiting: Command[] = [];

provide('commandSocket', {
  send(...command) {
    if (layer) {
      layer.sendCommand(...command);
      return;
    }
    waiting.push(command);
    if (!isLoading) load();
  },
});

provide('templateHub', {
  get items() {
    return layer?.hub.Items;
  },
  get hero() {
    return layer?.hub.Heros.getHero();
  },
});

/** After a failure the commands keep waiting, and the next one tries again. */
async function load(): Promise<void> {
  isLoading = true;
  try {
    layer = await import('#game/legacy/allModules');
  } catch (error) {
    console.error('The legacy layer could not be loaded', error);
    return;
  } finally {
    isLoading = false;
  }
  for (const command of waiting.splice(0)) layer.sendCommand(...command);
}
