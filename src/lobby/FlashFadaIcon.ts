import { g } from '../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { CountDown, minutesAndSeconds } from '../core/helpers/CountDown';
import { Component, Label, type Node } from '../engine';
import { pill } from '../kit';
import { noteFlashTime, refreshFlashTime } from '../payments/offers/offerRequests';

/** Counts down on the icon of the offer. Whoever holds the icon hides it when the offer is over. */
export class FlashFadaIcon extends Component {
  private readonly countDown = new CountDown(
    (seconds) => {
      this.time.text = minutesAndSeconds(seconds);
    },
    () => noteFlashTime(0),
  );

  constructor(private readonly time: Label) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [TableBeanEvent.EVT_FLASH_FADA_SHOW]: () => this.count(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => g.user.limitPaySetLeftTime && refreshFlashTime(),
    });
    this.count();
    refreshFlashTime();
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  private count(): void {
    this.countDown.start(g.user.limitPaySetLeftTime);
  }
}

/** Makes any icon the offer's. */
export function addFlashTimer(icon: Node, y: number): void {
  const time = pill({ name: 'flash_fada_time', width: 62, height: 21, size: 15, y });
  icon.addChild(time);
  icon.addComponent(new FlashFadaIcon(time.get('label').component(Label)));
}
