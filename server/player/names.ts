import { REFUSED_WORD } from '#main/net/http/replyCodes';
import { hasRefusedWord, isLegible } from '#server/content/wordCheck';
import { demand } from '#server/Refusal';

/** Names are shown to other players and inserted into rich text, so markup is refused. */
export function checkName(name: string): void {
  const isFree = !/[<>\p{Cc}]/u.test(name) && isLegible(name) && !hasRefusedWord(name);
  demand(isFree, REFUSED_WORD, 'This name is not allowed');
}
