import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { StorageKeys } from '../../core/files/storageKeys';
import { Component } from '../../engine';
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';

const SHOWN = 3;

/** True once a day. */
export function isSlotHintDue(): boolean {
  const key = StorageKeys.SlotHintShowDay + g.user.uid;
  const today = String(new Date(clock.now()).getDate());
  const isDue = host.storage.getItem(key) !== today;
  host.storage.setItem(key, today);
  return isDue;
}

/** Points at the folded slot machine for a moment, unless the own turn comes. */
export class SlotHint extends Component {
  override onLoad(): void {
    this.scheduleOnce(() => this.node.destroy(), SHOWN);
    hear(this, {
      [TableBeanEvent.EVT_CLOSE_SLOT_HINT]: () => this.node.destroy(),
      [TableBeanEvent.EVT_TABLE_SLOT_FOLD]: () => this.node.destroy(),
    });
  }
}
