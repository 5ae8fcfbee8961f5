import { defineConfig } from 'vite';
import { recordSwitches } from './tools/buildSwitches.ts';
import { fontCuts } from './tools/fontCuts.ts';
import { iconDrawings } from './tools/iconDrawings.ts';

export default defineConfig({
  base: './',
  plugins: [iconDrawings(), fontCuts(), recordSwitches()],
  build: {
    // The oldest browsers that the README names. They have all of ES2023, which tsconfig.json allows.
    target: ['chrome111', 'safari16.4', 'firefox121'],
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      // Listeners are removed by function name and event groups are named by class.
      output: { keepNames: true },
    },
  },
});
