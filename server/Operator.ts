/*
 * Builds the services once, around one clock, one source of randomness and one set of accounts,
 * and hands them to the web routes and the network. A web request goes in through request, which
 * passes it by way of unsealing to the WebServer and returns the reply. A socket goes in through
 * connect, which gives it a ProxyClient of its own over the shared network. Both ways work on the
 * same accounts, tables and pushes.
 */
import type { Clock } from '../src/shared/clock';
import type { GameConfig } from '../src/shared/config';
import type { Random } from '../src/shared/random';
import { Accounts } from './accounts/Accounts';
import { Friends } from './accounts/Friends';
import { GiftBags } from './accounts/GiftBags';
import { Invitations } from './accounts/Invitations';
import { Mails } from './accounts/Mails';
import { Period } from './accounts/Period';
import { Presence } from './accounts/Presence';
import { Regulars } from './accounts/Regulars';
import { Relief } from './accounts/Relief';
import { Safes } from './accounts/Safes';
import { Visits } from './accounts/Visits';
import { BroadcastService } from './broadcast/BroadcastService';
import { Pushes } from './broadcast/Pushes';
import { WorldTalk } from './broadcast/WorldTalk';
import { findContent } from './content/content';
import { Uploads } from './content/Uploads';
import type { GameServiceFactory, World } from './contract';
import { weekOf } from './days';
import { createRoutes } from './features';
import { gameServices } from './games';
import { Network } from './Network';
import { Orders } from './payments/Orders';
import { PhoneStores } from './payments/PhoneStores';
import { paymentPage } from './payments/paymentPage';
import { type ClientSocket, ProxyClient, type SocketReceiver } from './proxy/ProxyClient';
import { Tables } from './Tables';
import type { WebReply, WebRequest } from './web/messages';
import { unsealing } from './web/sealed';
import { WebServer } from './web/WebServer';

export interface OperatorOptions {
  config: GameConfig;
  clock: Clock;
  random: Random;
  /**
   * Without a list, everything in gameServices is opened.
   */
  games?: readonly GameServiceFactory[];
  /** Lines for the developer. */
  log?: (line: string) => void;
}

/**
 * The whole other side of the game without a single socket: web requests and frames go in, answers come out at once.
 * main.ts wraps it into real servers; tests talk to it in memory.
 */
export class Operator {
  readonly world: World;
  /** Answers a web request. */
  readonly request: (request: WebRequest) => WebReply;
  /** Everything the web API answers to. */
  readonly paths: readonly string[];
  /**
   * The routes aren't given this one, so whoever holds the Operator reaches it here.
   */
  readonly worldTalk: WorldTalk;
  private readonly network: Network;

  constructor({ config, clock, random, games = Object.values(gameServices), log = console.warn }: OperatorOptions) {
    // The order follows who needs whom: accounts take pushes, relief takes accounts, safes and
    // tables, and friends take regulars and mails.
    const pushes = new Pushes(clock);
    const accounts = new Accounts({ random, pushes });
    // Still empty when relief and presence receive it; the games join further down, once the world
    // they are made with exists.
    const tables = new Tables();
    const mails = new Mails(clock, pushes);
    const visits = new Visits(clock);
    const safes = new Safes(clock);
    const relief = new Relief({ accounts, safes, tables, pushes, clock });
    const regulars = new Regulars(accounts, clock, random);
    this.worldTalk = new WorldTalk({ clock, random, accounts, regulars, pushes });
    const friends = new Friends(regulars, mails);
    const presence = new Presence({ clock, pushes, tables });
    const orders = new Orders({ accounts, pushes, clock, random });
    this.world = { clock, random, accounts, tables, pushes, visits, relief };
    // Each factory gets the finished world, so this has to come after it is put together. Tables
    // keeps games by gameType, and a second one of the same type would take the place of the
    // first.
    for (const create of games) tables.add(create(this.world));
    this.network = new Network(new BroadcastService(accounts, pushes, this.world), tables);
    const uploads = new Uploads();
    const { network } = this;
    const routes = createRoutes({
      ...this.world,
      accounts,
      visits,
      mails,
      friends,
      giftBags: new GiftBags(clock),
      invitations: new Invitations(accounts),
      regulars,
      presence,
      relief,
      safes,
      contacts: new Period(
        clock,
        () => weekOf(clock),
        () => new Map(),
      ),
      orders,
      phoneStores: new PhoneStores({ orders, random }),
      uploads,
      network,
      config,
    });
    this.paths = Object.keys(routes);
    const web = new WebServer({
      routes,
      paymentPage: paymentPage(orders),
      // findContent goes first; an upload is looked up only where that has nothing for the path.
      content: (path) => findContent(path) ?? uploads.find(path),
      signedIn: (uid, loginKey) => accounts.signedIn(uid, loginKey),
      log,
    });
    // The arrow function keeps web as the receiver; the bare method would lose its this.
    this.request = unsealing((request) => web.answer(request), config.client.reviewKey);
  }

  /** A client's socket to the proxy. */
  connect(socket: ClientSocket): SocketReceiver {
    return new ProxyClient(socket, this.network, this.world.clock);
  }
}
