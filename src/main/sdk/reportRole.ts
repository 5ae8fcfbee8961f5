import { LoginInfo } from '#main/net/LoginInfo';
import { SPlayer } from '#main/player/SPlayer';
import type { RoleInfoKind } from '#main/sdk/ISDK';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Sends the player's character, as it is now, to the channel's SDK. */
export function reportRole(kind: RoleInfoKind): void {
  const player = SPlayer.Inst;
  SDKMgr.Inst.updateRoleInfo(kind, {
    roleId: String(LoginInfo.roleId),
    serverId: String(LoginInfo.server?.id),
    roleName: player.name.value,
    createAt: player.create * 1000,
    serverName: LoginInfo.server?.name ?? '',
    roleLevel: player.level.value || 1,
    vipLevel: 0,
  });
}
