/** Lower case. Prevents players from impersonating staff. */
export const refusedWords: readonly string[] = [
  'admin',
  'moderator',
  'gamemaster',
  '官方',
  '客服',
  '管理员',
  '系统',
];
