import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { formatDate } from '../core/helpers/formatDate';
import { Component, type Label, type ProgressBar, type Sprite } from '../engine';
import { clock } from '../shared/clock';

export interface TableClockParts {
  time: Label;
  network: Sprite;
  battery?: ProgressBar;
}

const PERIOD = 20_000;
/** The longest way there and back, in milliseconds, for each picture from best to next to worst. */
const GOOD_ENOUGH = [299, 799, 2000];

/** Time of day, connection and battery: a player deep in a game shouldn't have to leave it for them. */
export class TableClock extends Component {
  constructor(private readonly parts: TableClockParts) {
    super();
  }

  override onLoad(): void {
    this.refresh();
    const timer = clock.every(PERIOD, () => this.refresh());
    this.onEnd(() => clock.clear(timer));
    hear(this, { [LobbyBeanEvent.UPDATA_NETWORK_DELAY]: (delay) => this.showDelay(delay) });
  }

  private refresh(): void {
    const { time, battery } = this.parts;
    time.text = formatDate('hh:mm', clock.now());
    if (!battery) return;
    battery.node.active = g.packageConf.isSupportPhonePower();
    const level = Number(g.native.getPhonePower());
    if (level) battery.progress = level / 100;
  }

  private showDelay(delay: number): void {
    const worse = GOOD_ENOUGH.filter((limit) => delay > limit).length;
    this.parts.network.setPicture(`table/network-${3 - worse}`);
  }
}
