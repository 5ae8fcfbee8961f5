import { join } from 'node:path';
import { staticData } from '#bundles/excel/staticData';
import { FolderInUse } from '#server/claimFolder';
import { GameServer } from '#server/GameServer';
import type { ServerSettings } from '#server/ServerSettings';
import settings from '../package.json';

const DEFAULT_PORT = 8180;

/** Starts the game's server for this machine with the settings of the environment, and prints where to play. */
export async function serve(client: ServerSettings['client']): Promise<GameServer> {
  const { GAME_PORT, GAME_DATA, GAME_INTEGRITY_KEY } = process.env;
  const port = Number(GAME_PORT || DEFAULT_PORT);
  try {
    const server = await GameServer.start({
      port,
      dataFolder: GAME_DATA || join(process.cwd(), 'data'),
      tables: staticData(),
      version: settings.version,
      integrityKey: GAME_INTEGRITY_KEY || undefined,
      developer: process.argv.includes('--developer'),
      client,
    });
    console.log(`\n  Play at ${server.url}\n`);
    return server;
  } catch (error) {
    const advice = adviceOn(error);
    if (!advice) throw error;
    console.error(advice);
    process.exit(1);
  }
}

/** What the player can do about a server that doesn't start. */
function adviceOn(error: unknown): string | undefined {
  if (error instanceof FolderInUse) {
    return `${error.message}. Is the game running already? Choose another folder with GAME_DATA.`;
  }
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  return isTaken ? 'The port is taken. Choose another with GAME_PORT.' : undefined;
}
