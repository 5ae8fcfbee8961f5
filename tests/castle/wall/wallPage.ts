import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import type { WallPart } from '#main/player/records';
import { CastlePage, type Setup } from '#tests/castle/castlePage';
import { find } from '#tests/engine/headless';

interface WallSetup extends Pick<Setup, 'items' | 'level'> {
  wall?: Partial<WallPart>;
  /** Levels by the number in the skill's id, besides the skill that every player starts with. */
  skills?: Record<number, number>;
}

/** Logs a player in and taps through to the wall's tab. */
export async function openWall({ wall, skills = {}, ...setup }: WallSetup = {}): Promise<CastlePage> {
  const page = await CastlePage.open({
    ...setup,
    build({ character }) {
      Object.assign(character.wall, wall);
      for (const [number, level] of Object.entries(skills)) {
        const id = `wallskill${number}`;
        character.wall.skillList[id] = { id, level };
      }
    },
  });
  await page.tap('btn_wallNew');
  return page;
}

export const onPage = (path: string): Node => find(path, find('WallUINew'));

/** Taps the close button of the topmost pop-up. */
export const closeTop = (page: CastlePage): Promise<void> =>
  page.tap(find('BtnClose', Core.gui.popup.children.at(-1)));

export const cell = (number: number): Node => find(`wallskill${number}`, find('WallUINew'));

export const choice = (number: number): Node => find(`wallskill${number}`, find('WallSelectUINew'));

export const serverWall = (page: CastlePage): WallPart => page.game.record.character.wall;

export const placed = (page: CastlePage) =>
  Object.values(serverWall(page).useSkill[1]).map(({ skillId }) => skillId);
