import { CountDown, daysHoursMinutes, minutesAndSeconds, twoDigits } from '../core/helpers/CountDown';
import { Component, type Label, Node, type NodeOptions } from '../engine';
import { COLOR, frame, type TextOptions, text, title } from '../kit';

const UNITS = {
  days: { words: ['Hari', 'Jam', 'Menit'], split: (seconds: number) => daysHoursMinutes(seconds).map(twoDigits) },
  minutes: { words: ['Menit', 'Detik'], split: (seconds: number) => minutesAndSeconds(seconds).split(':') },
};

/** Shows how long something still runs; counts down by itself if asked to. */
export class TimeLeft extends Component {
  /** A second after it has shown 0. */
  over?: () => void;
  private readonly countDown = new CountDown(
    (seconds) => this.show(seconds),
    () => this.over?.(),
  );

  constructor(
    private readonly plates: readonly Label[],
    private readonly split: (seconds: number) => string[],
  ) {
    super();
  }

  countFrom(seconds: number): void {
    this.countDown.start(seconds);
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  show(seconds: number): void {
    const parts = this.split(seconds);
    for (const [i, plate] of this.plates.entries()) plate.text = parts[i]!;
  }
}

interface TimeLeftOptions extends NodeOptions {
  units: keyof typeof UNITS;
  /** Height of the digits. */
  size?: number;
  /** How the units' names are written, where they don't stand on paper. */
  words?: TextOptions;
}

/** A plate for each unit, its name under it. All count-downs in windows look like this. */
export function timeLeft({ units, size = 28, words = { color: COLOR.inkSoft }, ...place }: TimeLeftOptions): TimeLeft {
  const { words: names, split } = UNITS[units];
  const [width, height, gap] = [size * 1.75, size * 1.35, size * 0.5];
  // empty until somebody knows: it isn't over yet
  const plates = names.map(() => title('', { size, color: COLOR.pill, maxWidth: width - 8 }));
  const children = names.map((name, i) => {
    const colon = title(':', { x: -(width + gap) / 2, size, color: COLOR.tabOn, ...words });
    return new Node({
      x: (i - (names.length - 1) / 2) * (width + gap),
      children: [
        ...(i ? [colon] : []),
        frame('pill', width, height),
        plates[i]!,
        text(name, { y: -height / 2 - 11, size: 17, ...words }),
      ],
    });
  });
  const time = new TimeLeft(plates, split);
  new Node({ name: 'time_left', ...place, components: [time], children });
  return time;
}
