import { formatBigInt } from '../../src/shared/amounts';
import type { Clock } from '../../src/shared/clock';
import { pick, type Random, randomInt } from '../../src/shared/random';
import type { Accounts } from '../accounts/Accounts';
import type { Regulars } from '../accounts/Regulars';
import type { PushService } from '../contract';
import { speakToWorld, tellWorld } from './worldLines';

interface Needs {
  clock: Clock;
  random: Random;
  accounts: Accounts;
  regulars: Regulars;
  pushes: PushService;
}

/** Milliseconds from one line to the next. */
const PAUSE = [70_000, 200_000] as const;
const WORTH_TELLING = 5_000_000;

const LINES = [
  'Halo semuanya! Salam dari Surabaya.',
  'Siapa mau main Ludra bareng? Aku tunggu di meja.',
  'Akhirnya menang juga, dapat kartu bagus terus!',
  'Ada yang mau jadi teman? Kirim chip tiap hari ya.',
  'Jangan lupa ambil bonus harian, lumayan banget.',
  'Meja Korrin lagi ramai, ayo gabung!',
  'Terima kasih hadiahnya tadi, baik sekali!',
  'Semoga beruntung semuanya!',
  'Baru naik level, senangnya!',
  'Yang jago Orvel, ajarin aku dong.',
];

/** Keeps the world chat from being mute: now and then a regular buys a loudspeaker, or news of a big win goes round. */
export class WorldTalk {
  private bestWin?: { name: string; won: number };

  constructor(private readonly needs: Needs) {}

  begin(): void {
    this.needs.accounts.watchHands(({ name }, { won }) => {
      if (won >= (this.bestWin?.won ?? WORTH_TELLING)) this.bestWin = { name, won };
    });
    this.wait();
  }

  private wait(): void {
    const { clock, random } = this.needs;
    clock.after(randomInt(...PAUSE, random), () => {
      this.talk();
      this.wait();
    });
  }

  private talk(): void {
    const { pushes, regulars, random } = this.needs;
    if (this.bestWin) {
      const { name, won } = this.bestWin;
      this.bestWin = undefined;
      tellWorld(pushes, `Selamat! ${name} baru saja menang ${formatBigInt(won)} chip dalam satu set.`);
    } else {
      speakToWorld(pushes, pick(regulars.all, random).player, pick(LINES, random));
    }
  }
}
