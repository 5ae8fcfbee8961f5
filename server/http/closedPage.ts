/** In Chinese and in English, since nobody knows who is reading. */
type Reason = readonly [cn: string, en: string];

/**
 * Shown by `Gate` when it has a key, which means that the server listens beyond loopback. Opening
 * the link once is enough because `welcome` stores the key in a cookie. Each start draws a new
 * key, so guests then need the new link.
 */
export const NEEDS_KEY: Reason = [
  '这台服务器只接待拿到入口链接的客人。请向服务器管理者索取链接，用这个浏览器打开一次，再回到这里。',
  'This server only lets in guests who have its entry link. Ask whoever runs it for that link, open it once in this browser, and come back to this page.',
];
/**
 * Shown when the server listens on loopback only and there is no key to ask for. `closedPage` puts
 * both texts into the HTML unescaped, so they must not contain markup characters such as < or &.
 */
export const NEEDS_HOST: Reason = [
  '这台服务器只能在它自己的电脑上游玩。要让别人加入，服务器管理者需要设置 GAME_HOST。',
  'This game can only be played on the computer that runs it. To let others in, its owner has to set GAME_HOST.',
];

/** What a browser sees that may not play here. */
export const closedPage = ([cn, en]: Reason): string => `<!doctype html>
<html lang="zh">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>守城 · Wall Guard</title>
    <link rel="icon" href="data:," />
    <style>
      body {
        display: grid;
        place-content: center;
        min-height: 100vh;
        margin: 0;
        font: 18px / 1.6 sans-serif;
        color: #fff;
        background: linear-gradient(#211d4a, #43389a 40%, #a85c86 75%, #f29a6d) fixed;
      }
      main {
        width: min(32em, 100vw - 48px);
        text-align: center;
      }
      h1 {
        margin: 0;
        font-size: 64px;
        color: #ffd23f;
        paint-order: stroke;
        -webkit-text-stroke: 12px #1b1730;
      }
    </style>
  </head>
  <body>
    <main>
      <h1>守城</h1>
      <p>${cn}</p>
      <p lang="en">${en}</p>
    </main>
  </body>
</html>
`;
