/** Chinese words of the game that no dictionary knows. A line never breaks within them. */
export const coinedWords = [
  '奥术飞弹',
  '冰锥术',
  '冰霜新星',
  '闪电链',
  '闪电球',
  '龙卷风',
  '电磁网',
  '电磁场',
  '审判之雷',
  '雷击',
  '雷矢',
  '爆开',
  '持续时间',
  '下一个',
];
