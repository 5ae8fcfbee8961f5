/** In small letters. Nobody may pass for the people who run the game. */
export const refusedWords: readonly string[] = [
  'admin',
  'moderator',
  'gamemaster',
  '官方',
  '客服',
  '管理员',
  '系统',
];
