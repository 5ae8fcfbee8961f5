/*
 * Holds the socket protocol as schema text and parses it into two separate schemas, one for
 * requests with their answers and one for pushes. The shared records are put in front of both, so
 * a change to `player` or `message` affects both directions, while the answer records are known to
 * requests alone. Each call parses the text again and returns new objects. Because the schemas are
 * separate, tags may repeat between them: 20 is `friend_refresh_all` as a request and
 * `sync_friend_full` as a push.
 */
import { parseSchema } from '#main/net/sproto/parseSchema';
import type { Schema } from '#main/net/sproto/Schema';

/** Records that travel both ways. */
const records = `
  .person { sid 0 : integer  account 1 : string }

  # A player as lists show them; the last three tell of the day's gifts between friends.
  .player {
    id 0 : integer
    account 1 : string
    sid 2 : integer
    name 3 : string
    level 4 : integer
    avatar 5 : string
    frame 6 : string
    login 7 : integer
    atk 8 : integer
    skinId 9 : string
    levelId 10 : integer
    isSend 11 : integer
    isGet 12 : integer
    isPick 13 : integer
  }

  .message {
    tag 0 : integer
    typ 1 : integer
    content 2 : string
    levelId 3 : integer
    uid 4 : string
    channel 5 : integer
    chatCharacter 6 : player
    crossGroup 7 : string
    sendAccount 8 : string
    sendSid 9 : integer
    sendToAccount 10 : string
    time 11 : integer
  }
`;

/**
 * Records for the responses below, which all carry `r` at tag 0 and `msg` at tag 1. The brackets
 * decide the shape in code: `*item(id)` is an object keyed by each item's `id`, while
 * `*attribute_entry()` is an object whose entries travel as `key` and `value` pairs, so that
 * record must keep those two names. Unset fields are cheap: a room with only `r` 0 and a `uid` at
 * tag 3 has the words 2, 3 and 0, the middle one skipping tags 1 and 2.
 */
const answers = `
  .item { id 0 : string  count 1 : integer }

  .result { r 0 : integer  msg 1 : string }

  .attribute { id 0 : string  count 1 : integer  is_extra 2 : integer }
  .attribute_entry { key 0 : string  value 1 : attribute }
  .special_attribute { id 0 : string  count 1 : integer  isLock 2 : integer }
  .equipment {
    id 0 : string
    uid 1 : string
    count 2 : integer
    isLock 3 : integer
    attributes 4 : *attribute_entry()
    specialAttribute 5 : special_attribute
  }
  .gem {
    id 0 : string
    uid 1 : string
    count 2 : integer
    isLock 3 : integer
    type 4 : integer
    quality 5 : integer
  }
  .rewards {
    r 0 : integer
    msg 1 : string
    items 2 : *item(id)
    equipmentList 3 : *equipment(uid)
    gemList 4 : *gem(uid)
  }

  .gifts { r 0 : integer  msg 1 : string  friendSendCount 2 : integer }

  # A team raid's room: its owner's fields begin with "invite", its member's with "beInvite".
  .room {
    r 0 : integer
    msg 1 : string
    identity 2 : integer
    uid 3 : string
    levelId 4 : integer
    monster1Id 5 : string
    monster2Id 6 : string
    monster3Id 7 : string
    boss1Id 8 : string
    boss2Id 9 : string
    boss3Id 10 : string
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
`;

/**
 * These words are parsed together with the shared and answer records, so a record name may be
 * defined just once across the three texts, including the names made for inline bodies, such as
 * `global_chat_request`. Protocol names and tags must be unique here too, or parsing throws. A
 * protocol without a request part, such as `heartbeat`, sends a header and no body. `*person` has
 * no brackets, so `sidAccount` is a plain array: [{ sid: 1, account: 'x' }] stays a list on both
 * sides.
 */
const requests = `
  .people { sidAccount 0 : *person }
  .room_id { uid 0 : string }
  .raid_level { levelId 0 : integer }
  .fight { uid 0 : string  fight 1 : string }

  verify_token 1 {
    request { token 0 : string  account 1 : string  sid 2 : integer }
    response result
  }
  heartbeat 2 { response result }

  global_chat 10 {
    request {
      tag 0 : integer
      typ 1 : integer
      content 2 : string
      levelId 3 : integer
      uid 4 : string
      toSid 5 : integer
      toAccount 6 : string
      channel 7 : integer
    }
    response result
  }
  global_chat_history 11 {
    request { tag 0 : integer  typ 1 : integer  toSid 2 : integer  toAccount 3 : string  channel 4 : integer }
    response { r 0 : integer  msg 1 : string  histories 2 : *message }
  }
  global_chat_blacklist 12 {
    request { type 0 : integer  sid 1 : integer  account 2 : string }
    response { r 0 : integer  msg 1 : string  blacklist 2 : *player }
  }

  friend_refresh_all 20 { response result }
  friend_recommendList 21 { response { r 0 : integer  msg 1 : string  recommendList 2 : *player } }
  friend_request_friend 22 { request people  response result }
  friend_permit_request 23 { request people  response result }
  friend_deny_request 24 { request people  response result }
  friend_remove_friend 25 { request person  response result }
  friend_sendPower 26 { request person  response gifts }
  friend_sendQuickPower 27 { response gifts }
  friend_pickPower 28 { request person  response rewards }
  friend_pickAllPower 29 { response rewards }

  pvp_elite_send_invite 40 {
    request { sidAccount 0 : *person  levelId 1 : integer }
    response result
  }
  pvp_elite_send_chat 41 { request raid_level  response result }
  pvp_create_elite_room 42 { request raid_level  response room }

  pvp_teamRaidCreateRoom 50 { request raid_level  response room }
  pvp_teamRaidRoomInfo 51 { request room_id  response room }
  pvp_teamRaidJoinRoom 52 { request room_id  response room }
  pvp_teamRaidQuickJoinRoom 53 { request raid_level  response room }
  pvp_teamRaidLeave 54 { request room_id  response result }
  pvp_teamRaidKick 55 { request room_id  response result }
  pvp_teamRaidStart 56 { request room_id  response rewards }
  pvp_teamRaidSyncData 57 { request fight  response result }
  pvp_teamRaidOver 58 { request fight  response rewards }
  pvp_teamRaidSendInvite 59 { request { sidAccount 0 : *person  uid 1 : string }  response result }
  pvp_teamRaidPermitInvite 60 { request room_id  response room }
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
`;

/**
 * A push declares its body as `request`, since SprotoHost looks up that part when it decodes one,
 * and has no response. Records from the answers, such as `result`, cannot be used here, because
 * this text is joined with the shared records alone. Field names do not travel, only tags, so
 * similar bodies are not interchangeable: tag 2 is `levelId` in `elite` but `endTime` in
 * `sync_team_raid_notice`. A new field needs a tag of its own; decoders that don't know it skip
 * it.
 */
const pushes = `
  .elite { status 0 : integer  character 1 : player  levelId 2 : integer  uid 3 : string  endTime 4 : integer }

  sync_friend_full 20 { request { friends 0 : *player  requests 1 : *player } }
  sync_permit_friend 21 { request { status 0 : integer  friend 1 : player } }
  sync_elite_invite 30 { request elite }
  sync_elite_data 31 { request elite }
  sync_elite_start 32 { request elite }
  sync_elite_chat 33 { request elite }
  sync_chat 40 { request message }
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
`;

/** What the client asks, and the answers. */
export const requestSchema = (): Schema => parseSchema(records + answers + requests);

/** What the server sends unasked. */
export const pushSchema = (): Schema => parseSchema(records + pushes);
