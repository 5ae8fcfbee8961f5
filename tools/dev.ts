// Serves the client from its sources and reloads it on change.
import { createServer } from 'vite';
import { serve } from './serve';

const vite = await createServer({ appType: 'spa', server: { middlewareMode: true } });
await serve((request, response) => vite.middlewares(request, response));
