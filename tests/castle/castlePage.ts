// A player on the castle page, in the whole game on a fake clock.

import type { Node } from '#engine/Node';
import { BookList } from '#game/castle/book/BookList';
import { enterCity, type FightOptions } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

export interface Setup extends Pick<FightOptions, 'level' | 'build' | 'player' | 'items'> {
  /** Levels by skill id. */
  skills?: Record<number, number>;
}

export class CastlePage extends TappingPlayer {
  /** Logs in a player who has passed the levels before `level`, and taps the city's castle tab. */
  static async open({ level = 20, player, items, skills = {}, build }: Setup = {}): Promise<CastlePage> {
    const game = await enterCity({
      level,
      player,
      items,
      build(record, world) {
        for (const [id, level] of Object.entries(skills)) record.character.skills.list[id] = { id, level };
        build?.(record, world);
      },
    });
    const page = new CastlePage(game);
    await page.tap('ToggleCastle');
    return page;
  }

  get shelf(): BookList {
    return find('magicNode').getComponent(BookList)!;
  }

  /** Scrolls to a skill's book and returns it. */
  book(skillId: number): Node {
    const { list, infos } = this.shelf;
    const index = infos.findIndex(({ unlockSkills }) => unlockSkills === skillId);
    list.scrollToItem(index);
    return list.itemAt(index)!;
  }

  openDetails(skillId: number): Promise<void> {
    return this.tap(find('bgBtn', this.book(skillId)));
  }
}
