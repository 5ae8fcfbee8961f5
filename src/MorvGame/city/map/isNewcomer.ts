import { SPlayer } from '#main/player/SPlayer';

/** Whether this session opens with the story and the world map. A reload in the first battle resumes that instead. */
export function isNewcomer(): boolean {
  const { firstLogin, hGlobal } = SPlayer.Inst;
  return firstLogin && !hGlobal.fightLevel;
}
