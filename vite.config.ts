import { defineConfig } from 'vite';
import { iconDrawings } from './tools/iconDrawings.ts';

export default defineConfig({
  base: './',
  plugins: [iconDrawings()],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      // Listeners are removed by function name and event groups are named by class.
      output: { keepNames: true },
    },
  },
});
