import { join } from 'node:path';
import { staticData } from '#bundles/excel/staticData';
import { BadSetting } from '#server/BadSetting';
import { GameServer } from '#server/GameServer';
import type { ServerSettings } from '#server/ServerSettings';
import settings from '../package.json';

const DEFAULT_PORT = 8180;

const variables = { host: 'GAME_HOST', port: 'GAME_PORT', dataFolder: 'GAME_DATA' } as const;

/** Starts the game server with settings from the environment, and prints its links. */
export async function serve(
  client: ServerSettings['client'],
  developer = process.argv.includes('--developer'),
): Promise<GameServer> {
  const { GAME_HOST, GAME_PORT, GAME_DATA, GAME_INTEGRITY_KEY } = process.env;
  try {
    const server = await GameServer.start({
      host: GAME_HOST || undefined,
      port: GAME_PORT ? portOf(GAME_PORT) : DEFAULT_PORT,
      dataFolder: GAME_DATA || join(process.cwd(), 'data'),
      tables: staticData(),
      version: settings.version,
      integrityKey: GAME_INTEGRITY_KEY || undefined,
      developer,
      client,
    });
    for (const link of server.links)
      console.log(`\n  Play in Chinese  ${link}\n  Play in English  ${link}?en\n`);
    return server;
  } catch (error) {
    if (!(error instanceof BadSetting)) throw error;
    console.error(`${error.message}. Choose another ${variables[error.setting]}.`);
    process.exit(1);
  }
}

function portOf(text: string): number {
  if (/^\d+$/.test(text) && Number(text) <= 65_535) return Number(text);
  throw new BadSetting('port', `"${text}" is not a port from 0 to 65535`);
}
