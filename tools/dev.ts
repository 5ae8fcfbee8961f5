// Serves the client from its sources and reloads it on change.
import { createServer } from 'vite';
import { isLoopback, LOOPBACK } from '#server/http/addresses';
import { turnOnDeveloperSwitches } from './buildSwitches';
import { serve } from './serve';

turnOnDeveloperSwitches();
const vite = await createServer({
  appType: 'spa',
  // Without a host, the hot reload socket would listen on all interfaces.
  server: { middlewareMode: true, hmr: { host: '127.0.0.1' } },
});
// Developer mode is for this machine only.
const developer = isLoopback(process.env.GAME_HOST || LOOPBACK);
await serve((request, response) => vite.middlewares(request, response), developer);
