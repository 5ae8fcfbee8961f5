// Serves the client from its sources and reloads it on change. Only this machine may play, since Vite also serves the
// players' records, and opens files in the editor.
import { createServer, type ViteDevServer } from 'vite';
import { turnOnDeveloperSwitches } from './buildSwitches';
import { serve } from './serve';

turnOnDeveloperSwitches();
let vite: Promise<ViteDevServer>;
await serve(async (request, response) => (await vite).middlewares(request, response), {
  developer: true,
  async prepare() {
    vite = createServer({
      appType: 'spa',
      // Without a host, the hot reload socket would listen on all interfaces.
      server: { middlewareMode: true, hmr: { host: '127.0.0.1' } },
    });
    await vite;
  },
});
