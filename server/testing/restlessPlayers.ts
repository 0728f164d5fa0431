/*
 * Drives a table with random actions until the ledger has counted enough hands. Each round moves
 * the clock, mostly lets one guest do something, and passes what the onlooker heard to the game's
 * own checks. All chance comes from the given `random`, and the onlooker and guests must have
 * entered before the run starts.
 */
import { expect } from 'vitest';
import type { Packet } from '../../src/protocol';
import type { ManualClock } from '../../src/shared/clock';
import { pick, type Random, randomInt } from '../../src/shared/random';
import type { TableProtocol } from '../tables/tableProtocol';
import type { TableGuest } from './TableGuest';

interface Restless<Protocol extends TableProtocol> {
  protocol: Protocol;
  clock: ManualClock;
  random: Random;
  onlooker: TableGuest<Protocol>;
  guests: readonly TableGuest<Protocol>[];
  ledger: { readonly hands: number };
  hear(command: number, body: Uint8Array): void;
  /** What players mostly do: play. */
  play(guest: TableGuest<Protocol>): void;
  /** What else this game lets them do. */
  whims: readonly ((guest: TableGuest<Protocol>) => void)[];
}

/** Lets players sit, play, get lost, come back and send nonsense for so many hands. None may hang. */
export function playRestlessly<Protocol extends TableProtocol>(hands: number, game: Restless<Protocol>): void {
  const { protocol, clock, random, onlooker, guests, ledger } = game;
  const nonsense = (guest: TableGuest<Protocol>) => {
    const { command } = pick(Object.values(protocol) as Packet[], random);
    // A command the protocol knows, but with a short body of random bytes; this `write` ignores
    // the record it is given.
    const write = () => Uint8Array.from({ length: randomInt(0, 12, random) }, () => randomInt(0, 255, random));
    guest.say({ command, write } as unknown as Packet, {});
  };
  // Repeated entries serve as weights: with no whims of the game and no standing up, play has 30
  // chances in 37 and nonsense 4.
  const whims = [
    ...Array(30).fill(game.play),
    ...Array(4).fill(nonsense),
    ...game.whims,
    (guest) => guest.enter(),
    (guest) => guest.line.socket.drop(),
    (guest) => {
      guest.say(protocol.EVT_CLI_LOGOUT as Packet, {});
      guest.enter();
    },
  ] as ((guest: TableGuest<Protocol>) => void)[];
  // Not every protocol has this packet, so standing up joins the whims only where it exists.
  const { EVT_CLI_STAND_UP: standUp } = protocol;
  if (standUp) whims.push((guest) => guest.say(standUp as Packet, {}));

  for (let quiet = 0; ledger.hands < hands; quiet++) {
    const before = ledger.hands;
    clock.advance(randomInt(200, 3000, random));
    if (random() < 0.7) pick(whims, random)(pick(guests, random));
    // Comes before the hands are compared, so that a hand the ledger closes on hearing this news
    // counts in the same round.
    for (const { command, body } of onlooker.news()) game.hear(command, body);
    if (ledger.hands > before) quiet = 0;
    // A table where no hand ends any more fails here instead of keeping the loop running for ever.
    expect(quiet).toBeLessThan(200);
  }
}
