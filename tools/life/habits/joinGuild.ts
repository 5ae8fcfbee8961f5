/*
 * Moves through the guild screens one step per call. An empty name on the charter is filled in
 * first, and a later call finds it filled and goes on to the charter's button.
 */
import { EditBox } from '#engine/widgets/EditBox';
import { canPay, diamonds } from '#game/city/items/purse';
import { GuildNotCmpt } from '#game/social/guild/join/GuildNotCmpt';
import { guildSystemConfigs } from '#main/tables/initConfig';
import { shown } from '../Person';
import type { Habit } from './Habit';

const GUILD_NAME = 'Night Watch';

/** Joins a guild while guilds are on show, or founds one if there is none. */
export const joinGuild: Habit = {
  async act(player) {
    const charter = shown('guildCreate');
    const name = charter?.find('guildNameEdit')?.getComponent(EditBox);
    if (name && !name.string) {
      name.type(GUILD_NAME);
      return true;
    }
    const isRich = canPay(diamonds(guildSystemConfigs.Guild_Establish));
    const screen = charter ?? shown('guildNot');
    const isAlone = screen?.getComponent(GuildNotCmpt)?.emptyNode.isLive;
    // Without a charter, joining comes before founding. An empty guild list drops the first and
    // too few diamonds the second, so nothing may be left to press.
    const buttons = charter
      ? ['onTap']
      : [...(isAlone ? [] : ['onTapQuick']), ...(isRich ? ['onTapCreate'] : [])];
    for (const button of buttons) {
      const node = screen && shown(button, screen);
      if (node && player.isWorthTrying(node)) return player.tryOut(node);
    }
    return false;
  },
};
