import { join } from 'node:path';
import { staticData } from '#bundles/excel/staticData';
import { BadSetting } from '#server/BadSetting';
import { GameServer } from '#server/GameServer';
import type { ServerSettings } from '#server/ServerSettings';
import settings from '../package.json';

const DEFAULT_PORT = 8180;

const variables = { host: 'GAME_HOST', port: 'GAME_PORT', dataFolder: 'GAME_DATA' } as const;

interface Plan {
  developer?: boolean;
  /** Called once the port and the records are this server's own, before anybody is answered. */
  prepare?(): void | Promise<void>;
}

/** Starts the game server with settings from the environment, and prints its links. */
export async function serve(
  client: ServerSettings['client'],
  { developer = process.argv.includes('--developer'), prepare }: Plan = {},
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
    await prepare?.();
    for (const link of server.links)
      console.log(`\n  Play in Chinese  ${link}\n  Play in English  ${link}?en\n`);
    closeOnSignals(server);
    return server;
  } catch (error) {
    if (!(error instanceof BadSetting)) throw error;
    const choose = error.remedy ? `${error.remedy}, or choose` : 'Choose';
    console.error(`${error.message}. ${choose} another ${variables[error.setting]}.`);
    process.exit(1);
  }
}

/** A server that is just killed loses nothing, but leaves its latest records in a log beside their file. */
function closeOnSignals(server: GameServer): void {
  let isClosing = false;
  const close = async () => {
    if (isClosing) return; // npm passes Ctrl+C on, so it comes twice.
    isClosing = true;
    await server.close();
    process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, close);
}

function portOf(text: string): number {
  if (/^\d+$/.test(text) && Number(text) <= 65_535) return Number(text);
  throw new BadSetting('port', `"${text}" is not a port from 0 to 65535`);
}
