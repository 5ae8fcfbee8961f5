/** The events the game reports. */
export enum TDTrackEvent {
  game_show = 'game_show',
  game_hide = 'game_hide',
  game_login = 'game_login',
  game_logout = 'game_logout',
  register = 'register',
  create_character = 'create character',
  pay_order = 'pay_order',
  /** Never sent: a payment only updates the player's profile. */
  pay_success = 'pay_success',
  pay_fail = 'pay_fail',
  ad_show = 'ad_show',
  ad_click = 'ad_click',
  ad_complete = 'ad_complete',
  ad_fail = 'ad_fail',
  diamond_cost = 'diamond_cost',
  diamond_add = 'diamond_add',
  gold_cost = 'gold_cost',
  gold_add = 'gold_add',
  channel_attach = 'channel_attach',
  channel_reattach = 'channel_reattach',
}
