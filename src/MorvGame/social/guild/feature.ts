import { GuildMgr } from '#game/social/guild/GuildMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['GuildMgr.Init'] = () => GuildMgr.Instance.Init();
