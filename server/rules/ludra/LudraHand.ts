import { hasPips, type LaidTile, pipsOf, type Tile, waysToLay } from '../../../src/shared/domino';
import { BLOCKED_ODDS, endOddsOf, openEnds } from './chain';

export const TILES_EACH = 7;

export interface LudraPlayer {
  tiles: Tile[];
  passes: number;
  /** Numbers he has passed on. */
  passedOn: number[];
  /** Laid his last own tile at this turn of the hand; -1 before. */
  lastLaid: number;
}

export interface HandEnd {
  winner: LudraPlayer;
  endOdds: number;
}

/**
 * One hand of dominoes, without money and time. The banker leads with any tile; then everybody in turn lays a tile that
 * fits an open end, or passes. It ends when somebody has laid all his tiles, or when nobody can lay: then the fewest
 * pips win, and of equal hands that of the player who laid last.
 */
export class LudraHand {
  readonly chain: LaidTile[] = [];
  readonly players: LudraPlayer[];
  end?: HandEnd;
  private turn = 0;
  private turnCount = 0;

  /** The banker is the first player. */
  constructor(playerCount: number, shuffledTiles: readonly Tile[]) {
    this.players = Array.from({ length: playerCount }, (_, i) => ({
      tiles: shuffledTiles.slice(i * TILES_EACH, (i + 1) * TILES_EACH),
      passes: 0,
      passedOn: [],
      lastLaid: -1,
    }));
  }

  get speaker(): LudraPlayer {
    return this.players[this.turn]!;
  }

  get tilesLeft(): number {
    return 28 - this.players.length * TILES_EACH;
  }

  /** The player whose tile was laid last: a pass is paid to him. */
  get lastToLay(): LudraPlayer | undefined {
    const latest = [...this.players].sort((a, b) => b.lastLaid - a.lastLaid)[0]!;
    return latest.lastLaid < 0 ? undefined : latest;
  }

  playableTiles(player: LudraPlayer = this.speaker): Tile[] {
    return player.tiles.filter((tile) => this.waysToLay(tile).length > 0);
  }

  waysToLay(tile: Tile): LaidTile[] {
    return waysToLay(tile, openEnds(this.chain));
  }

  /** False, and nothing changes, for a tile that the speaker doesn't hold or that doesn't fit there. */
  lay(tile: Tile, pos: number): boolean {
    const player = this.speaker;
    const ways = this.waysToLay(tile);
    const laid = ways.find((way) => way.pos === pos);
    if (this.end || !player.tiles.includes(tile) || !laid) return false;
    this.chain.push(laid);
    player.tiles = player.tiles.filter((own) => own !== tile);
    player.lastLaid = this.turnCount;
    if (player.tiles.length === 0) this.end = { winner: player, endOdds: endOddsOf(ways.length, tile) };
    else if (this.isBlocked) this.end = { winner: this.lightest(), endOdds: BLOCKED_ODDS };
    this.next();
    return true;
  }

  /** Only who can't lay may pass. */
  pass(): boolean {
    const player = this.speaker;
    if (this.end || this.playableTiles().length > 0) return false;
    const { head, tail } = openEnds(this.chain)!;
    player.passes++;
    player.passedOn = [...new Set([...player.passedOn, head, tail])];
    this.next();
    return true;
  }

  /** How many tiles with each number somebody knows of: those on the table and his own. */
  seenBy(player?: LudraPlayer): { cardTaem: number; cardCount: number }[] {
    const tiles = [...this.chain.map(({ card }) => card), ...(player?.tiles ?? [])];
    return Array.from({ length: 7 }, (_, cardTaem) => ({
      cardTaem,
      cardCount: tiles.filter((tile) => hasPips(tile, cardTaem)).length,
    }));
  }

  private get isBlocked(): boolean {
    return this.players.every((player) => this.playableTiles(player).length === 0);
  }

  private lightest(): LudraPlayer {
    const weight = ({ tiles }: LudraPlayer) => tiles.reduce((sum, tile) => sum + pipsOf(tile), 0);
    return [...this.players].sort((a, b) => weight(a) - weight(b) || b.lastLaid - a.lastLaid)[0]!;
  }

  private next(): void {
    this.turnCount++;
    this.turn = (this.turn + 1) % this.players.length;
  }
}
