import { defineConfig } from 'vite';
import { recordSwitches } from './tools/buildSwitches.ts';
import { fontCuts } from './tools/fontCuts.ts';
import { iconDrawings } from './tools/iconDrawings.ts';

/** Most of the code with which a battle runs. */
const BATTLE = /\/MorvGame\/(battle|battle_ui|rules|skills)\//;

/**
 * A browser compiles a function when it is first called, so the first blow on the wall would hold up the fight. With
 * this comment, Chromium compiles a whole file while it loads.
 */
function compileEarly({ moduleIds }: { moduleIds: string[] }): string {
  const ofBattle = moduleIds.filter((id) => BATTLE.test(id));
  return ofBattle.length > moduleIds.length / 2 ? '//# allFunctionsCalledOnLoad' : '';
}

export default defineConfig({
  base: './',
  plugins: [iconDrawings(), fontCuts(), recordSwitches()],
  build: {
    // The oldest browsers that the README names. They have all of ES2023, which tsconfig.json allows.
    target: ['chrome111', 'safari16.4', 'firefox121'],
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      // Listeners are removed by function name and event groups are named by class.
      output: { keepNames: true, postBanner: compileEarly },
    },
  },
});
