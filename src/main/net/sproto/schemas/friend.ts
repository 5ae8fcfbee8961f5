import type { SchemaPart } from '#main/net/sproto/joinSchemas';

/** Friends and their daily gifts. */
export default {
  requests: `
    .people { sidAccount 0 : *person }
    .gifts { r 0 : integer  msg 1 : string  friendSendCount 2 : integer }
    .collected {
      r 0 : integer
      msg 1 : string
      items 2 : *item(id)
      friendPickCount 5 : integer
      gained 6 : *item(id)
    }

    friend_refresh_all 20 { response result }
    friend_recommendList 21 { response { r 0 : integer  msg 1 : string  recommendList 2 : *player } }
    friend_request_friend 22 { request people  response result }
    friend_permit_request 23 { request people  response result }
    friend_deny_request 24 { request people  response result }
    friend_remove_friend 25 { request person  response result }
    friend_sendPower 26 { request person  response gifts }
    friend_sendQuickPower 27 { response gifts }
    friend_pickPower 28 { request person  response collected }
    friend_pickAllPower 29 { response collected }
  `,
  pushes: `
    sync_friend_full 20 { request { friends 0 : *player  requests 1 : *player } }
    sync_permit_friend 21 { request { status 0 : integer  friend 1 : player } }
  `,
} satisfies SchemaPart;
