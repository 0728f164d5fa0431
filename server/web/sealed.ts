import { decryptFromBase64, encryptToBase64 } from '../../src/shared/CrytoUtil';
import { urlDecode, urlEncode } from '../../src/shared/urlText';
import type { WebReply, WebRequest } from './messages';

const API = '/api/';
const FILE = '/$*';

type Answer = (request: WebRequest) => WebReply;

/** Builds for a store's review seal paths, forms and replies, of files only the path; all others are answered as usual. */
export function unsealing(answer: Answer, key: string): Answer {
  return (request) => {
    const file = openPath(request, FILE, key);
    if (file) return answer({ ...request, path: `/${file}` });
    const path = openPath(request, API, key);
    if (!path) return answer(request);
    const reply = answer({ ...request, path: API + path, form: readPairs(open(request.form?.['pk'] ?? '', key)) });
    return { ...reply, body: encryptToBase64(urlEncode(String(reply.body)), key) };
  };
}

const openPath = ({ path }: WebRequest, start: string, key: string) =>
  path.startsWith(start) && open(urlDecode(path.slice(start.length)), key);

const open = (sealed: string, key: string) => decryptFromBase64(sealed, key);

/** "name=value" pairs as they are, without any encoding. */
function readPairs(text: string): Record<string, string> {
  const pairs = text.split('&').filter((pair) => pair.includes('='));
  return Object.fromEntries(pairs.map((pair) => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)]));
}
