import type { SchemaPart } from '#main/net/sproto/joinSchemas';

/** Records that several features use, and the requests of the connection itself. */
export default {
  records: `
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
  `,
  requests: `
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
      gained 5 : *item(id)
    }

    verify_token 1 {
      request { token 0 : string  account 1 : string  sid 2 : integer }
      response result
    }
    heartbeat 2 { response result }
  `,
} satisfies SchemaPart;
