/*
 * Runs an Operator inside the test process and speaks to it from the outside, by web requests and
 * by framed packets. A sign-in yields a TestPlayer holding the login reply, whose addresses and
 * login key serve for all that follows. He opens a TestSocket, and linking that to a service gives
 * a TestLine, which marks its packets with the link's number and picks its own out of what the
 * socket received. Time passes only when the manual clock is advanced.
 */
import { readConfig } from '../../config/readConfig';
import {
  CLI_CONNECT_BACKEND,
  CLI_HEART_BEAT,
  CLI_LOGIN_BROADCAST,
  framePacket,
  openFrame,
  type Packet,
  SVR_CONNECT_BACKEND_SUCCESS,
  SVR_SYSTEM_MULTICAST,
} from '../../src/protocol';
import { md5 } from '../../src/shared/CrytoUtil';
import { ManualClock, type TimerId } from '../../src/shared/clock';
import { seededRandom } from '../../src/shared/random';
import type { GameServiceFactory } from '../contract';
import { Operator } from '../Operator';

const HEARTBEAT = 5000;

type Reply = Record<string, unknown> & { ret: number };

/**
 * Read once when the module loads and shared by all operators started here; `simulatedLogin` is
 * set on a copy.
 */
export const config = readConfig();

/** An operator in memory, and players who speak to it as the app does. */
export function startOperator({
  games,
  simulatedLogin = false,
}: {
  games?: GameServiceFactory[];
  simulatedLogin?: boolean;
} = {}) {
  // With a clock moved by hand and a fixed seed below, the operator's times and random choices
  // repeat from run to run.
  const clock = new ManualClock();
  const log: string[] = [];
  const operator = new Operator({
    config: { ...config, server: { ...config.server, simulatedLogin } },
    clock,
    random: seededRandom(7),
    games,
    log: (line) => log.push(line),
  });
  return { clock, log, ...speakTo(operator) };
}

/** Other players may come to an operator that an app plays with. */
export function speakTo(operator: Operator) {
  // Hands the form straight to the operator, with every value turned into text as a web form would
  // carry it.
  const post = (path: string, form: Record<string, string | number> = {}): Reply => {
    const texts = Object.fromEntries(Object.entries(form).map(([name, value]) => [name, String(value)]));
    const { body } = operator.request({ method: 'POST', path: `/api/${path}`, form: texts });
    return JSON.parse(body as string);
  };
  // Whatever the login answers becomes the player's `user`; `ret` isn't looked at, so a refused
  // login shows only later.
  const signIn = (key: string) => new TestPlayer(operator, post, post('users/login', signInForm(key)));
  return { operator, post, signIn };
}

/**
 * The signature covers the hash key chosen by `hashId`, then `random`, then the key, in this
 * order. As `random` is fixed, the same arguments give the same form each time.
 */
export function signInForm(key: string, hashId = 2) {
  const random = 1_767_000_000_000;
  return { key, loginType: 'device', hashId, random, sig: md5(`${config.client.hashKeys[hashId]}${random}${key}`) };
}

type Post = (path: string, form?: Record<string, string | number>) => Reply;

export class TestPlayer {
  constructor(
    private readonly operator: Operator,
    private readonly send: Post,
    readonly user: Reply,
  ) {}

  get uid(): number {
    return this.user['uid'] as number;
  }

  get loginKey(): string {
    return this.user['loginKey'] as string;
  }

  post(path: string, form: Record<string, string | number> = {}): Reply {
    // His own uid and login key come last and so replace any in the form.
    return this.send(path, { ...form, uid: this.uid, loginKey: this.loginKey });
  }

  openSocket(): TestSocket {
    return new TestSocket(this.operator);
  }

  /** Listens for pushes, as the app does from the lobby on. */
  listen(processKey = 1): TestLine {
    const line = this.openSocket().link(this.user['broadcast'] as { ip: string; port: number });
    line.send(CLI_LOGIN_BROADCAST, { uid: this.uid, loginKey: this.loginKey, processKey });
    return line;
  }
}

export interface ReceivedPacket {
  command: number;
  link: number;
  gameId: number;
  body: Uint8Array;
}

export class TestSocket {
  readonly received: ReceivedPacket[] = [];
  isClosed = false;
  /**
   * The operator's end of the connection, to which this socket hands its bytes.
   */
  private readonly far;
  private beat?: TimerId;

  constructor(private readonly operator: Operator) {
    this.far = operator.connect({
      send: (bytes) => {
        // Takes each call as exactly one whole frame; bytes that don't open as one make it throw.
        const { head, body } = openFrame(bytes)!;
        this.received.push({ command: head.cmdCode, link: head.link, gameId: head.gameFlag, body });
      },
      close: () => {
        this.isClosed = true;
      },
    });
  }

  send<Written>(packet: Packet<unknown, Written>, record: Written, link = 0, gameId = 0): void {
    this.far.receive(framePacket({ command: packet.command, link, gameId }, packet.write(record)));
  }

  /**
   * Goes out without framing, so a test can send frames that are broken or incomplete.
   */
  sendBytes(bytes: Uint8Array): void {
    this.far.receive(bytes);
  }

  link({ ip, port }: { ip: string; port: number }, hash = 5): TestLine {
    this.send(CLI_CONNECT_BACKEND, { host: ip, port, hash });
    // The answer must have arrived by the time `send` returns. The last one counts, because
    // earlier links over this socket left theirs in the list.
    const answers = this.received.filter(({ command }) => command === SVR_CONNECT_BACKEND_SUCCESS.command);
    const { record } = SVR_CONNECT_BACKEND_SUCCESS.read(answers.at(-1)!.body);
    return new TestLine(this, record!.link);
  }

  /** Says now and then that somebody is there, as the app does, until it is lost. */
  stayAwake(): void {
    const { clock } = this.operator.world;
    // Beats on the operator's clock, so only while a test advances it. Only the latest timer is
    // remembered; call this once for each socket.
    this.beat = clock.every(HEARTBEAT, () => this.send(CLI_HEART_BEAT, { sequence: 0, time: clock.now() }));
  }

  /** The app has been stopped or has no line, and nobody says so. */
  fallSilent(): void {
    // Stops the timer alone: the operator gets no word of it and can tell only by the silence.
    this.operator.world.clock.clear(this.beat);
  }

  drop(): void {
    // The beat must end first, or it would go on sending over a connection reported as closed.
    this.fallSilent();
    this.far.closed();
  }
}

/** A link to one service. */
export class TestLine {
  constructor(
    readonly socket: TestSocket,
    readonly id: number,
  ) {}

  send<Written>(packet: Packet<unknown, Written>, record: Written, gameId = 0): void {
    this.socket.send(packet, record, this.id, gameId);
  }

  get received(): ReceivedPacket[] {
    // One socket may carry several links, so packets are told apart by the link number in their
    // head.
    return this.socket.received.filter(({ link }) => link === this.id);
  }

  /** What the records of one kind of packet said, in the order they came. */
  records<Read>(packet: Packet<Read, never>, receiver = 0): Read[] {
    return this.received
      .filter(({ command }) => command === packet.command)
      .map(({ body }) => packet.read(body, receiver).record as Read);
  }

  /** Everything that was pushed to this player alone. */
  get pushes(): Record<string, unknown>[] {
    return this.records(SVR_SYSTEM_MULTICAST).map(({ message }) => JSON.parse(message));
  }
}
