import type { SchemaPart } from '#main/net/sproto/joinSchemas';

/** Rooms of team raids and elite battles. */
export default {
  requests: `
    # A team raid's room: its owner's fields begin with "invite", its member's with "beInvite".
    .room {
      buffId 1 : string
      isStarted 2 : boolean
      uid 3 : string
      levelId 4 : integer
      monster1Id 5 : integer
      monster2Id 6 : integer
      monster3Id 7 : integer
      boss1Id 8 : integer
      boss2Id 9 : integer
      boss3Id 10 : integer
      inviteAccount 11 : string
      inviteSid 12 : integer
      inviteName 13 : string
      inviteAtk 14 : integer
      inviteSkinId 15 : string
      inviteAvatar 16 : string
      inviteFrame 17 : string
      beInviteAccount 18 : string
      beInviteSid 19 : integer
      beInviteName 20 : string
      beInviteAtk 21 : integer
      beInviteSkinId 22 : string
      beInviteAvatar 23 : string
      beInviteFrame 24 : string
      beInviteFight 25 : string
      beInviteFinish 26 : integer
      beInviteIsOnline 27 : integer
    }
    .seat { r 0 : integer  msg 1 : string  identity 2 : integer  TeamRaidInfo 3 : room }
    .room_id { uid 0 : string }
    .raid_level { levelId 0 : integer }
    .fight { uid 0 : string  fight 1 : string }

    pvp_elite_send_invite 40 {
      request { sidAccount 0 : *person  levelId 1 : integer }
      response result
    }
    pvp_elite_send_chat 41 { request raid_level  response result }
    pvp_create_elite_room 42 { request raid_level  response result }

    pvp_teamRaidCreateRoom 50 { request raid_level  response seat }
    pvp_teamRaidRoomInfo 51 { request room_id  response seat }
    pvp_teamRaidJoinRoom 52 { request room_id  response seat }
    pvp_teamRaidQuickJoinRoom 53 { request raid_level  response seat }
    pvp_teamRaidLeave 54 { request room_id  response result }
    pvp_teamRaidKick 55 { request room_id  response result }
    pvp_teamRaidStart 56 { request room_id  response rewards }
    pvp_teamRaidSyncData 57 { request fight  response result }
    pvp_teamRaidOver 58 { request fight  response rewards }
    pvp_teamRaidSendInvite 59 { request { sidAccount 0 : *person  uid 1 : string }  response result }
    pvp_teamRaidPermitInvite 60 { request room_id  response seat }
    pvp_teamRaidDenyInvite 61 { request room_id  response result }
    pvp_teamRaidInviteList 62 {
      request raid_level
      response {
        r 0 : integer
        msg 1 : string
        recommendList 2 : *player
        friendList 3 : *player
        guildList 4 : *player
      }
    }
  `,
  pushes: `
    .elite { status 0 : integer  character 1 : player  levelId 2 : integer  uid 3 : string  endTime 4 : integer }

    sync_elite_invite 30 { request elite }
    sync_elite_data 31 { request elite }
    sync_elite_start 32 { request elite }
    sync_elite_chat 33 { request elite }
    sync_team_raid_notice 50 {
      request {
        status 0 : integer
        character 1 : player
        endTime 2 : integer
        levelId 3 : integer
        uid 4 : string
        fight 5 : string
      }
    }
  `,
} satisfies SchemaPart;
