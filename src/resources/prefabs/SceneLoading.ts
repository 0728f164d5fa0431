import { Node, type Prefab, Skeleton } from '../../engine';
import { button, COLOR, text } from '../../kit';
import { Darkness } from '../../shell/Darkness';
import { SceneLoading } from '../../shell/loading/SceneLoading';

const prefab: Prefab = {
  create() {
    const cover = new Node({ name: 'cover', components: [new Darkness(0.82)] });
    const labelTips = text('', { name: 'label_tips', y: -74, size: 24, color: COLOR.light });
    const labelCancel = text('', { name: 'label_cancel', y: -120, size: 18, color: COLOR.name });
    const labelRetry = text('', { name: 'label_retry', y: -120, size: 18, color: COLOR.name });
    const close = button({ name: 'btn_close', label: 'Batalkan', tone: 'plum', y: -172 });
    const retry = button({ name: 'btn_retry', label: 'Coba lagi', tone: 'amber', y: -172 });
    const pieces = new Skeleton();
    const loading = new SceneLoading({
      cover,
      pieces,
      labelTips,
      labelRetry,
      labelCancel,
      btnClose: close.node,
      btnRetry: retry.node,
    });
    close.onClick(() => loading.onCloseClick());
    retry.onClick(() => loading.onRetryClick());
    const anim = new Node({ name: 'loading_anim', y: 30, components: [pieces] });
    return new Node({
      name: 'SceneLoading',
      components: [loading],
      children: [cover, anim, labelTips, labelCancel, labelRetry, close, retry],
    });
  },
};
export default prefab;
