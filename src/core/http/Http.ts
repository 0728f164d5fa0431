import { type HttpCall, type HttpReply, type HttpRequest, host } from '../../platform/host';
import { decryptFromBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';
import { urlDecode, urlEncode, writeFormText } from '../../shared/urlText';
import { g } from '../context';
import { LostQuestions } from './LostQuestions';

declare module '../context' {
  interface Context {
    http: Http;
  }
}

/** What is undefined isn't sent. */
export type FormFields = Record<string, string | number | undefined>;
type OnReply = (text: string) => void;
/** Hears the status; without an answer that is no HTTP status. */
type OnFailed = (status: number) => void;

const TIME_OUT = 5000;
const FORM_TYPE = 'application/x-www-form-urlencoded;';

/**
 * Sends texts to the operator's web server and brings back texts. Features describe their requests with `ApiRequest`
 * and don't come here. In a review build paths, bodies and replies travel sealed.
 */
export class Http {
  baseUrl = '';
  readonly lost = new LostQuestions();

  init(): void {
    this.baseUrl = g.baseUrl;
  }

  /** A signed-in player's id and key go along. Exactly one of the callbacks is called, once, unless it is aborted. */
  post(
    path: string,
    fields: FormFields = {},
    onReply?: OnReply,
    onFailed?: OnFailed,
    base = this.baseUrl,
    timeoutMs = TIME_OUT,
  ): HttpCall {
    const { uid, loginKey } = g.user;
    const form = toForm(uid ? { ...fields, uid, loginKey } : fields);
    const request = g.isReviewEnv ? sealed(base, path, form) : { url: base + path, ...bodyOf(form) };
    const open: OnReply = (text) => {
      // a page is somebody else's answer: that of a hotel where he hasn't signed in yet
      if (text.trimStart().startsWith('<')) onFailed?.(0);
      else onReply?.(g.isReviewEnv ? unseal(text) : text);
    };
    return this.send({ method: 'POST', timeoutMs, ...request }, open, onFailed);
  }

  /** Fetches a file, by its full address or below the base. */
  get(
    path: string,
    query: FormFields = {},
    onReply?: OnReply,
    onFailed?: OnFailed,
    base = this.baseUrl,
    timeoutMs = TIME_OUT,
  ): HttpCall {
    const address = path.startsWith('http') ? path : base + path;
    const pairs = Object.entries(toForm(query)).map(([name, value]) => `&${name}=${value}`);
    const url = (g.isReviewEnv ? this.encryptGetUri(address) : address) + encodeURI(pairs.join(''));
    return this.send({ method: 'GET', url, timeoutMs }, onReply, onFailed);
  }

  encryptUri(path: string): string {
    return path ? urlEncode(seal(path.replace(/^\//, '').replace(/\/$/, ''))) : '';
  }

  encryptGetUri(address: string): string {
    const [, server, path] = /^(https?:\/\/[^/]*)\/?(.*)$/s.exec(address) ?? ['', '', address];
    return `${server}/$*${this.encryptUri(path!)}`;
  }

  private send(request: HttpRequest, onReply?: OnReply, onFailed?: OnFailed): HttpCall {
    return host.http(request, ({ status, text }: HttpReply) => {
      if (status >= 200 && status < 300) return onReply?.(text);
      g.log(`[Http] ${request.url} ended with status ${status}`);
      onFailed?.(status);
    });
  }
}

function toForm(fields: FormFields): Record<string, string> {
  const filled = Object.entries(fields).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(filled.map(([name, value]) => [name, String(value)]));
}

/** Phones send form text, browsers a multipart form. */
function bodyOf(form: Record<string, string>): Pick<HttpRequest, 'body' | 'headers'> {
  if (host.system === 'web') return { body: form };
  return { body: writeFormText(form), headers: { 'Content-Type': FORM_TYPE } };
}

function sealed(base: string, path: string, form: Record<string, string>) {
  const pairs = Object.entries(form).map(([name, value]) => `${name}=${value}`);
  return { url: base + g.http.encryptUri(path), ...bodyOf({ pk: seal(pairs.join('&')) }) };
}

function seal(text: string): string {
  return encryptToBase64(text, config.reviewKey);
}

function unseal(text: string): string {
  return urlDecode(decryptFromBase64(text, config.reviewKey));
}
