import type { SchemaPart } from '#main/net/sproto/joinSchemas';

/** Chat messages and the list of blocked players. */
export default {
  records: `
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
      isRead 12 : boolean
    }
  `,
  requests: `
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
    global_chat_read 13 { request person  response result }
  `,
  pushes: `
    sync_chat 40 { request message }
  `,
} satisfies SchemaPart;
