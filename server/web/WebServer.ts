/*
 * Sorts requests by path: those under /api/ go to a named route and come back as JSON, others are
 * offered to the payment pages, then to the content files, and end in a 404. An API reply has
 * status 200 even when it fails, and `ret` tells the outcome. Requests of a signed-in player that
 * carry a `wishId` pass through DoneWishes, so that repeating one doesn't carry it out again.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Account } from '../contract';
import { DoneWishes } from './DoneWishes';
import { text } from './fields';
import type { WebReply, WebRequest } from './messages';
import { type Answer, Refusal, type Route, type Routes, route } from './route';

const API = '/api/';
const CONTENT = '/content/';
const JSON_TYPE = 'application/json; charset=utf-8';

interface Needs {
  routes: Routes;
  /** Files by their path on the content server. */
  content: (path: string) => WebReply | undefined;
  paymentPage: (request: WebRequest) => WebReply | undefined;
  signedIn: (uid: number, loginKey: string) => Account | undefined;
  log: (line: string) => void;
}

/** Answers the web API under /api/, its pictures and catalogues under /content/, and the pages where players pay. */
export class WebServer {
  private readonly wishes = new DoneWishes();
  private readonly routes: Routes;

  constructor(private readonly needs: Needs) {
    const outcome = route({ wish: text }, (player, { wish }) => {
      const answer = this.wishes.outcomeOf(player, wish);
      // The inner `ret` speaks of the wish, the outer one of this question. An empty reply means
      // the wish never arrived, and it is barred from now on.
      return answer ? { answer: succeed(answer) } : {};
    });
    // Stands last, so it wins over a given route of the same name.
    this.routes = { ...needs.routes, 'users/wishOutcome': outcome };
  }

  answer(request: WebRequest): WebReply {
    if (!request.path.startsWith(API)) return this.needs.paymentPage(request) ?? this.findFile(request.path);
    // Slashes at both ends don't matter: "/api//users/login/" gives "users/login".
    const name = request.path.slice(API.length).replace(/^\/+|\/+$/g, '');
    return { status: 200, type: JSON_TYPE, body: JSON.stringify(this.call(name, request)) };
  }

  private findFile(path: string): WebReply {
    const file = path.startsWith(CONTENT) ? this.needs.content(path.slice(CONTENT.length)) : undefined;
    return file ?? { status: 404, type: 'text/plain', body: 'Not found' };
  }

  private call(name: string, request: WebRequest): Record<string, unknown> {
    // Looks at own entries only; otherwise a name like "constructor" would find something every
    // object inherits.
    const route = Object.hasOwn(this.routes, name) ? this.routes[name] : undefined;
    if (!route) {
      // Names the fields without their values, among which login keys travel.
      this.needs.log(`The web API has no path "${name}"; fields: ${Object.keys(request.form ?? {}).join(', ')}`);
      return { ret: ErrorCode.ERR_NOT_SUPPORT, error: `no path "${name}"` };
    }
    try {
      // `succeed` stays inside the try because an answer may be a function that throws, as the one
      // for a wish that came too late does.
      return succeed(this.carryOut(route, request));
    } catch (error) {
      if (error instanceof Refusal) return { ret: error.code, ...error.details };
      this.needs.log(`${name} failed: ${error instanceof Error ? error.stack : error}`);
      return { ret: ErrorCode.ERR_INNER };
    }
  }

  private carryOut(route: Route, request: WebRequest): Answer {
    // Settled before anything is carried out. A wish that throws leaves no answer behind, so the
    // same number can be tried again.
    const player = this.playerOf(route, request);
    const answer = () => route.answer(request, player);
    const wishId = request.form?.['wishId'];
    return player && wishId ? this.wishes.once(player, wishId, answer) : answer();
  }

  private playerOf(route: Route, { form = {} }: WebRequest): Account | undefined {
    // Also tried on open routes, where a failed sign-in merely leaves the player undefined.
    const player = this.needs.signedIn(Number(form['uid']), form['loginKey'] ?? '');
    if (route.needsSignIn && !player) throw new Refusal(ErrorCode.ERR_NOT_LOGIN);
    return player;
  }
}

function succeed(answer: Answer): Record<string, unknown> {
  // A `ret` in the reply itself replaces the success code.
  return { ret: ErrorCode.SUCC, ...(typeof answer === 'function' ? answer() : answer) };
}
