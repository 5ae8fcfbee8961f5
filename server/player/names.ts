import { REFUSED_WORD } from '#main/net/http/replyCodes';
import { refusedWords } from '#server/content/refusedWords';
import { demand } from '#server/Refusal';

/** Names are shown to other players and inserted into rich text, so markup is refused. */
export function checkName(name: string): void {
  const plain = name.toLowerCase();
  const isFree = !/[<>\p{Cc}]/u.test(name) && !refusedWords.some((word) => plain.includes(word));
  demand(isFree, REFUSED_WORD, 'This name is not allowed');
}
